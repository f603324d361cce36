namespace Gloamfield.Shared.Tables;

/// <summary>A step of a growth fund.</summary>
public sealed class DRFund : GameDataRowBase, ITieredStep
{
    /// <summary>Nothing reads it.</summary>
    public int Type { get; private set; }

    public Dictionary<int, int> FreePresents { get; private set; } = [];
    public Dictionary<int, int> T1Presents { get; private set; } = [];
    public Dictionary<int, int> T2Presents { get; private set; } = [];

    /// <summary>Player level.</summary>
    public int require { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public int RelateId { get; private set; }

    /// <summary><see cref="DRShop"/> that stands for the free track in the player's record.</summary>
    public int FreeShopId { get; private set; }

    /// <summary><see cref="DRShop"/> that opens the first track.</summary>
    public int T1ShopId { get; private set; }

    /// <summary><see cref="DRShop"/> that opens the second track.</summary>
    public int T2ShopId { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Type = cell.Int();
        FreePresents = cell.IntMap(nameof(FreePresents));
        T1Presents = cell.IntMap(nameof(T1Presents));
        T2Presents = cell.IntMap(nameof(T2Presents));
        require = cell.Int();
        RelateId = cell.Int();
        FreeShopId = cell.Int();
        T1ShopId = cell.Int();
        T2ShopId = cell.Int();
    }
}
