using Gloamfield.Client.Util;

namespace Gloamfield.Client.State;

/// <summary>What equipment and accessories do besides their numbers: each effect needs a quality.</summary>
public static class EquipmentEffects
{
    /// <summary>The effects that work from this quality on.</summary>
    public static List<int> Unlocked(int quality, List<int> needed, List<int> effects)
    {
        if (needed.Count != effects.Count)
            Utils.Debugger.LogWarning($"装备特效类型和数据 数量不符合 .QualitySkill{needed.Count} EquipmentEff {effects.Count} ");
        var unlocked = new List<int>();
        for (var i = 0; i < Math.Min(needed.Count, effects.Count); i++)
        {
            if (quality >= needed[i])
                unlocked.Add(effects[i]);
        }

        return unlocked;
    }
}
