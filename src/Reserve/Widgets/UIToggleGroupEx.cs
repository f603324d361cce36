namespace Gloamfield.Reserve.Widgets;

/// <summary>The toggles of a list's rows. It remembers the chosen row, which may be out of view.</summary>
public sealed class UIToggleGroupEx : ToggleGroup
{
    public int selectIndex { get; set; }

    public IEnumerable<UIToggleEx> ActiveToggles()
    {
        var toggles = new List<UIToggleEx>();
        Object.GetAllBelow(toggles);
        return toggles.Where(toggle => toggle.group == this && toggle.IsOn);
    }

    public bool AnyTogglesOn() => Chosen != null;

    /// <summary>Switches all others off.</summary>
    public void NotifyToggleOn(UIToggleEx toggle, bool sendCallback)
    {
        if (toggle.group != this)
            throw new ArgumentException($"Toggle {toggle} is not part of ToggleGroup {this}");
        SwitchOff(ActiveToggles().Where(other => other != toggle), sendCallback);
    }

    /// <summary>Even where one has to be on.</summary>
    public void SetAllTogglesOff(bool sendCallback) => SwitchOff(ActiveToggles(), sendCallback);

    private void SwitchOff(IEnumerable<UIToggleEx> toggles, bool sendCallback)
    {
        var allowedNone = AllowsNone;
        AllowsNone = true;
        foreach (var toggle in toggles)
            toggle.Set(false, sendCallback);
        AllowsNone = allowedNone;
    }
}
