using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Ui;

/// <summary>Of all toggles below it, one is on: switching on another switches it off.</summary>
public class ToggleGroup : Component
{
    /// <summary>Raised when another toggle is on, or none any more.</summary>
    public event Action<Toggle?>? Changed;

    /// <summary>Whether the one that is on can be switched off.</summary>
    public bool AllowsNone { get; set; }

    public Toggle? Chosen => Toggles.Find(static toggle => toggle.IsOn);

    internal List<Toggle> Toggles { get; } = [];

    protected internal override void OnStarted()
    {
        if (!AllowsNone && Chosen == null && Toggles.Count > 0)
            Toggles[0].IsOn = true;
    }

    internal void Hear(Toggle changed)
    {
        if (changed.IsOn)
        {
            foreach (var toggle in Toggles)
            {
                if (toggle != changed)
                    toggle.SwitchOff();
            }
        }

        Changed?.Invoke(Chosen);
    }
}
