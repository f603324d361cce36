namespace Gloamfield.Reserve.Widgets;

/// <summary>Adds room between the letters of any label beside it.</summary>
public sealed class UITextSpacing : Component
{
    public float _textSpacing = 1;

    protected override void OnStarted()
    {
        if (Get<Label>() is { } label)
            label.Style = label.Style with { Spacing = label.Style.Spacing + _textSpacing };
        else
            Stage.Log.Error("Missing Text component");
    }
}
