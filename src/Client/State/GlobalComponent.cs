using Gloamfield.Client.Framework;
using Gloamfield.Client.Util;

namespace Gloamfield.Client.State;

/// <summary>All that the game knows about its player, one file for each family. It lives for the whole run.</summary>
public sealed partial class GlobalComponent : IClientComponent
{
    // What the player has chosen

    public Const.GraphicsQuality graphicsQuality { get; set; } = Const.GraphicsQuality.High;

    /// <summary>Numbers rise from what is hit.</summary>
    public bool damageText { get; set; } = true;

    public bool vibrate { get; set; } = true;

    /// <summary>The hero's weapons are shown half transparent.</summary>
    public bool EffectFadeout { get; set; }
}
