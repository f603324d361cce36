/*
 * Ties one switch to one stored setting, picked by curtype. On start it reads the setting through
 * IsChosen and draws the icon; from then on a change redraws the icon and writes the new value
 * through Choose.
 */
using AudioType = Gloamfield.Shared.Tables.TableDefine.Audio.Type;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>One setting that is on or off. It takes effect at once, and lasts.</summary>
public sealed class SetupToggle : GameComponent
{
    public Toggle toggle = null!;

    /// <summary>Grey while it is off.</summary>
    public Image img = null!;

    public enum ToggleType { Sound, Music, Shake, Weakened, Rocker, DmgText }

    /// <summary>
    /// Must be set before OnStarted runs, which reads it; left alone it is Sound, the first value.
    /// </summary>
    public ToggleType curtype { get; set; }

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>
    /// A new ToggleType needs a case here and in Choose; without them it would show FightDamageText
    /// and store nothing.
    /// </summary>
    private bool IsChosen => curtype switch
    {
        ToggleType.Sound => !ClientEntry.LogicSound.GetGlobalMute(AudioType.Sound),
        ToggleType.Music => !ClientEntry.LogicSound.GetGlobalMute(AudioType.Music),
        ToggleType.Shake => Global.Vibrate,
        ToggleType.Weakened => Global.EffectFadeout,
        ToggleType.Rocker => Global.VirtualJoystick,
        _ => Global.FightDamageText,
    };

    protected override void OnStarted()
    {
        // The stored value goes in before the handlers are added, so starting writes nothing back,
        // and the first Draw is called by hand.
        toggle.SetSilently(IsChosen);
        Draw(toggle.IsOn);
        toggle.Changed += Draw;
        toggle.Changed += Choose;
    }

    private void Draw(bool isOn) => img.Grey = isOn ? 0 : 1;

    private void Choose(bool isOn)
    {
        switch (curtype)
        {
            case ToggleType.Sound:
                ClientEntry.LogicSound.SetGlobalMute(AudioType.Sound, !isOn);
                // Weapon sounds have no switch of their own and follow this one; IsChosen reads
                // only Sound.
                ClientEntry.LogicSound.SetGlobalMute(AudioType.WeaponSound, !isOn);
                break;
            case ToggleType.Music:
                ClientEntry.LogicSound.SetGlobalMute(AudioType.Music, !isOn);
                break;
            case ToggleType.Shake:
                Global.Vibrate = isOn;
                break;
            case ToggleType.Weakened:
                Global.EffectFadeout = isOn;
                break;
            case ToggleType.Rocker:
                Global.VirtualJoystick = isOn;
                break;
            case ToggleType.DmgText:
                Global.FightDamageText = isOn;
                break;
        }
    }
}
