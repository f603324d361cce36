namespace Gloamfield.Engine.Ui;

/// <summary>Fades its object with all below it, and decides whether any of it can be used.</summary>
public sealed class FadeGroup : UiPart, IFaded
{
    /// <summary>From 0, invisible, to 1.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Off: everything below shows itself as disabled, but still covers what lies behind it.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Pointers pass through to what lies behind, as for notices that come and go.</summary>
    public bool LetsThrough { get; set; }

    private protected override void OnSwitched() => Rect.FadeGroup = IsWorking ? this : null;
}
