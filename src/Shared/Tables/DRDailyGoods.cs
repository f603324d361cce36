namespace Gloamfield.Shared.Tables;

/// <summary>Something that may lie in a slot of the daily shop. Only the server reads these.</summary>
public sealed class DRDailyGoods : GameDataRowBase
{
    /// <summary>A <see cref="DRDailyShop.Position"/>, which also says what it is paid in.</summary>
    public int Slot { get; private set; }

    public int Goods { get; private set; }

    public int Count { get; private set; }

    public int Price { get; private set; }

    /// <summary>Tenths of the price that are asked; one of them is picked.</summary>
    public List<int> Discount { get; private set; } = [];

    public int Weight { get; private set; }

    public int LeastPassed { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Slot = cell.Int();
        Goods = cell.Int();
        Count = cell.Int();
        Price = cell.Int();
        Discount = cell.IntList();
        Weight = cell.Int();
        LeastPassed = cell.Int();
    }
}
