using Gloamfield.Client.Util;

namespace Gloamfield.Client.State;

// What the player has chosen.
public sealed partial class GlobalComponent
{
    public Const.GraphicsQuality graphicsQuality { get; set; } = Const.GraphicsQuality.High;

    /// <summary>Numbers rise from what is hit.</summary>
    public bool damageText { get; set; } = true;

    public bool Vibrate
    {
        get => Utils.Setting.GetBool(Const.LocalSettingKey.Vibrate, otherwise: true);
        set => Utils.Setting.SetBool(Const.LocalSettingKey.Vibrate, value);
    }

    /// <summary>The hero's weapons are shown half transparent.</summary>
    public bool EffectFadeout { get; set; }
}
