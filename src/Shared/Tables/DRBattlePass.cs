namespace Gloamfield.Shared.Tables;

/// <summary>A step of a battle pass.</summary>
public sealed class DRBattlePass : GameDataRowBase, ITieredStep
{
    /// <summary>1 equipment, 2 pets, 3 accessories.</summary>
    public int Type { get; private set; }

    public Dictionary<int, int> FreePresents { get; private set; } = [];
    public Dictionary<int, int> T1Presents { get; private set; } = [];
    public Dictionary<int, int> T2Presents { get; private set; } = [];

    /// <summary>Levels passed.</summary>
    public int require { get; private set; }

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
        FreeShopId = cell.Int();
        T1ShopId = cell.Int();
        T2ShopId = cell.Int();
    }
}
