namespace Gloamfield.Engine.Ui;

/// <summary>Nothing below its object is seen or touched outside the object's rectangle.</summary>
public sealed class Mask : UiPart
{
    private protected override void OnSwitched() => Rect.Mask = IsWorking ? this : null;
}
