namespace Gloamfield.Client.State;

/// <summary>Something that gear or a charm does besides its number, from a quality on.</summary>
/// <param name="Vaild">The piece is good enough for it.</param>
public readonly record struct EquipEffState(Quality quality, int EquipEffID, bool Vaild)
{
    /// <summary>All the effects of a row, unlocked or not.</summary>
    /// <param name="needed">The quality that each of them asks for.</param>
    public static List<EquipEffState> Of(int quality, List<int> needed, List<int> effects)
    {
        if (needed.Count != effects.Count)
            Utils.Debugger.LogWarning($"装备特效类型和数据 数量不符合 .QualitySkill{needed.Count} EquipmentEff {effects.Count} (they differ in length)");
        return [.. needed.Zip(effects, (from, effect) => new EquipEffState((Quality)from, effect, quality >= from))];
    }
}
