using Key = Gloamfield.Client.Util.Const.LocalSettingKey;

namespace Gloamfield.Client.State;

// What the player has chosen on this machine. Each is read once: the battle asks at every hit, and looking it up leaves garbage.
public sealed partial class GlobalComponent
{
    private const int HighFps = 60;
    private const int MiddleFps = 45;

    private bool? vibrate;
    private bool? damageText;
    private bool? effectFadeout;
    private Const.GraphicsQuality? graphicsQuality;

    /// <summary>The picture shakes when the hero is hit.</summary>
    public bool Vibrate
    {
        get => vibrate ??= Utils.Setting.GetBool(Key.Vibrate, otherwise: true);
        set => Choose(ref vibrate, Key.Vibrate, value);
    }

    /// <summary>Numbers rise from what is hit.</summary>
    public bool FightDamageText
    {
        get => damageText ??= Utils.Setting.GetBool(Key.DmgText, otherwise: true);
        set => Choose(ref damageText, Key.DmgText, value);
    }

    /// <summary>The hero's weapons are shown half transparent.</summary>
    public bool EffectFadeout
    {
        get => effectFadeout ??= Utils.Setting.GetBool(Key.EffectFadeout, otherwise: false);
        set => Choose(ref effectFadeout, Key.EffectFadeout, value);
    }

    /// <summary>The stick is drawn. It leads the hero either way.</summary>
    public bool VirtualJoystick
    {
        get => Utils.Setting.GetBool(Key.VirtualJoystick, otherwise: true);
        set => Utils.Setting.SetBool(Key.VirtualJoystick, value);
    }

    /// <summary>The lower one draws fewer pictures a second, and fewer numbers in a crowd.</summary>
    public Const.GraphicsQuality GraphicsQuality
    {
        get => graphicsQuality ??= (Const.GraphicsQuality)Utils.Setting.GetInt(Key.GraphicsQuality, (int)Const.GraphicsQuality.High);
        set
        {
            graphicsQuality = value;
            Utils.Setting.SetInt(Key.GraphicsQuality, (int)value);
            Utils.Setting.Save();
            UpdateGraphicsQuality();
        }
    }

    public void SetFps(bool highFps) => Stage.FrameRate = highFps ? HighFps : MiddleFps;

    private static void Choose(ref bool? setting, Key key, bool value)
    {
        setting = value;
        Utils.Setting.SetBool(key, value);
    }

    private void UpdateGraphicsQuality() => SetFps(highFps: GraphicsQuality != Const.GraphicsQuality.Middle);
}
