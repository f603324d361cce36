using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Talents;

/// <summary>Two key talents make every so many enemies drop something that outlasts the battle.</summary>
public static class TalentFinds
{
    // The attributes that say how many
    private const int KillsForABag = 11;
    private const int KillsForADrawing = 14;

    /// <summary>As much of a battle's reported items as the player's talents can have found, id to count.</summary>
    public static Dictionary<int, int> Among(Player player, IDictionary<int, int> reported, int kills)
    {
        var (bags, drawings) = (Finds(player, KillsForABag, kills), Finds(player, KillsForADrawing, kills));
        var found = new Dictionary<int, int>();
        foreach (var (id, count) in reported.Where(item => item.Value > 0))
        {
            if (player.Tables.Find<DRItem>(id) is { Type: (int)ItemType.RandomEquip, Quality: (int)Quality.White } && bags > 0)
                bags -= found[id] = Math.Min(count, bags);
            else if (player.Tables.Find<DRItem>(id) is { Type: (int)ItemType.EquipmentDrawing } && drawings > 0)
                drawings -= found[id] = Math.Min(count, drawings);
        }

        return found;
    }

    private static int Finds(Player player, int attribute, int kills)
    {
        var every = (int)player.Tables.All<DREvolved>()
            .Where(row => TalentTree.IsLearned(row, isKey: true, player.Get<EvolveData>()))
            .Sum(row => player.Tables.Find<DRKeyEvolved>(row.KeyEVO)?.Attribute.GetValueOrDefault(attribute) ?? 0);
        return every > 0 ? kills / every : 0;
    }
}
