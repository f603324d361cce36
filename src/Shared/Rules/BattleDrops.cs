using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Shared.Rules;

/// <summary>What can be found in battles.</summary>
public static class BattleDrops
{
    private const int PlaceOfDrop = 4; // in a wave's entry for what lies on the field; other numbers there may be broken ones

    /// <summary>The rows of the drop table that fall there: from enemies, from the field itself, and out of crates that break.</summary>
    public static IEnumerable<int> Rows(IEnumerable<DREnemy> enemies, IEnumerable<DRWaves> waves, IEnumerable<DRItem> items)
    {
        var ofWaves = waves.SelectMany(static wave =>
            wave.NormalEnemyDrops.Concat(wave.EliteEnemyDrops).Concat(wave.BOSSDrops)
                .Concat(wave.NatureDrops.Select(static find => int.Parse(find.Split(',')[PlaceOfDrop]))));
        return enemies.SelectMany(static enemy => enemy.Drop).Concat(ofWaves)
            .Concat(items.Where(static item => item.Type == (int)ItemType.BoxItem).Select(static item => item.DropId))
            .Distinct();
    }
}
