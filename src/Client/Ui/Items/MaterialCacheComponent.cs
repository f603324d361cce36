using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Ui;

/// <summary>Pictures that screens pick by a quality or a slot. Logic/Launch lists them.</summary>
public sealed class MaterialCacheComponent : IClientComponent
{
    /// <summary>By quality, from white.</summary>
    public Picture[] ItemQualityFrameList { get; set; } = [];

    /// <summary>The frames of equipment with a sub-level, from purple.</summary>
    public Picture[] EquipQualityFrameList { get; set; } = [];

    /// <summary>By slot, from the weapon.</summary>
    public Picture[] EquipPart { get; set; } = [];

    /// <summary>What lies behind a slot's picture, from white.</summary>
    public Picture[] EquipAndAccPartQuality { get; set; } = [];

    /// <summary>The badges of sub-levels, from purple.</summary>
    public Picture[] EquipLevQuality { get; set; } = [];

    /// <summary>See <see cref="Util.Utils.Game.GetAccessQualityIcon"/>.</summary>
    public Picture[] AccessoryQuality { get; set; } = [];

    public Picture[] AccessoryLevQuality { get; set; } = [];

    /// <summary>Attack, health.</summary>
    public Picture[] AccessoryPart { get; set; } = [];

    /// <summary>The faces of small buttons: claim, go, primary.</summary>
    public Picture[] CommonButton { get; set; } = [];
}
