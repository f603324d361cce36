using Gloamfield.Engine.Ui;

namespace Gloamfield.Client.Ui;

/// <summary>A toggle for the rows of a list: rows come and go, so each takes its state from its <see cref="group"/>'s choice.</summary>
public sealed class UIToggleEx : Toggle
{
    public UIToggleGroupEx? group => Object.GetAbove<UIToggleGroupEx>();

    /// <summary>Nobody hears of it, and the others of its group stay as they are.</summary>
    public void ForceSetWithoutNotify(bool value) => SetSilently(value);
}
