namespace Gloamfield.Shared.Tables;

/// <summary>A slot of the daily shop; what lies in it comes from the server.</summary>
public sealed class DRDailyShop : GameDataRowBase
{
    public int Position { get; private set; }

    /// <summary><see cref="TableDefine.CurrencyType"/>.</summary>
    public int Type { get; private set; }

    /// <summary>Level progress from which the slot is filled.</summary>
    public int Unlock { get; private set; }

    /// <summary>How often it can be bought.</summary>
    public int Chance { get; private set; }

    /// <summary>Free without an advertisement.</summary>
    public bool NoAd { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Position = cell.Int();
        Type = cell.Int();
        Unlock = cell.Int();
        Chance = cell.Int();
        NoAd = cell.Bool();
    }
}
