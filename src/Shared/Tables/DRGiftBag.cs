namespace Gloamfield.Shared.Tables;

/// <summary>A daily, weekly or monthly pack.</summary>
public sealed class DRGiftBag : GameDataRowBase
{
    /// <summary><see cref="TableDefine.GiftBagType"/>.</summary>
    public int Type { get; private set; }

    /// <summary>Fewest and most levels passed.</summary>
    public List<int> Chapter { get; private set; } = [];

    /// <summary>1 for an advertisement, 2 for money.</summary>
    public int PurchaseType { get; private set; }

    /// <summary>Most in a period.</summary>
    public int Num { get; private set; }

    public int Quality { get; private set; }

    /// <summary>Id to count.</summary>
    public Dictionary<int, int> Award { get; private set; } = [];

    /// <summary>"id_count".</summary>
    public List<string> AwardDisplay { get; private set; } = [];

    /// <summary>Percent; 0 shows none.</summary>
    public int Discount { get; private set; }

    /// <summary><see cref="DRShop"/> id; also the key of the purchase, so no two alike.</summary>
    public int Price { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Type = cell.Int();
        Chapter = cell.IntList();
        PurchaseType = cell.Int();
        Num = cell.Int();
        Quality = cell.Int();
        Award = cell.IntMap(nameof(Award));
        AwardDisplay = cell.TextList();
        Discount = cell.Int();
        Price = cell.Int();
    }
}
