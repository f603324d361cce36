using Gloamfield.Engine.Ui;

namespace Gloamfield.Client.Ui;

/// <summary>The toggles of a list's rows. It remembers the chosen row, which may be out of view, and so never chooses one by itself.</summary>
public sealed class UIToggleGroupEx : ToggleGroup
{
    public int selectIndex { get; set; }

    protected override void OnStarted() { }
}
