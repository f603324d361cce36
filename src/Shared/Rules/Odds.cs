using Gloamfield.Shared.Tables;

namespace Gloamfield.Shared.Rules;

/// <summary>What the player is told of a chest or a bag of chance: groups of things, and how often each group comes.</summary>
/// <param name="Groups">The ids in each group, by its number from 1.</param>
/// <param name="Shares">Of 1, in the order of the groups; cut to tenths of a percent, so that none promises too much.</param>
public sealed record Odds(Dictionary<int, List<int>> Groups, List<float> Shares)
{
    private const int Steps = 1000;

    /// <summary>Each row that the drop row names is a group. One that names only things is a single group.</summary>
    public static Odds Of(DRDrop row, Drops drops)
    {
        var named = row.DropIDWeight.Count > 0 ? row.DropIDWeight.ConvertAll(EntryText.ReadBracketed) : [[row.Id, 1]];
        var total = named.Sum(entry => entry[1]);
        var odds = new Odds([], []);
        foreach (var entry in named)
        {
            odds.Groups[odds.Groups.Count + 1] = [.. drops.Yields(entry[0]).Select(thing => thing.type).Distinct()];
            odds.Shares.Add((float)(Steps * (long)entry[1] / total) / Steps);
        }

        return odds;
    }
}
