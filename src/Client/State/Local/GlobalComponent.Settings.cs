using Gloamfield.Client.Util;

namespace Gloamfield.Client.State;

// What the player has chosen.
public sealed partial class GlobalComponent
{
    private bool? _vibrate; // asked at every hit, and looking it up leaves garbage

    public Const.GraphicsQuality graphicsQuality { get; set; } = Const.GraphicsQuality.High;

    /// <summary>Numbers rise from what is hit.</summary>
    public bool damageText { get; set; } = true;

    public bool Vibrate
    {
        get => _vibrate ??= Utils.Setting.GetBool(Const.LocalSettingKey.Vibrate, otherwise: true);
        set
        {
            _vibrate = value;
            Utils.Setting.SetBool(Const.LocalSettingKey.Vibrate, value);
        }
    }

    /// <summary>The hero's weapons are shown half transparent.</summary>
    public bool EffectFadeout { get; set; }
}
