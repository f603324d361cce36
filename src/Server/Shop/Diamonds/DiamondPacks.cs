namespace Gloamfield.Server.Shop.Diamonds;

/// <summary>The packs of diamonds taken today, by their row.</summary>
public sealed class DiamondPacks : DailyCounts
{
    private sealed class Owner : State<DiamondPacks>
    {
        protected override void NewDay(Player player, DiamondPacks packs, Turn turn) => packs.Today.Clear();
    }
}
