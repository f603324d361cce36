namespace Gloamfield.Shared.Tables;

/// <summary>A piggy bank.</summary>
public sealed class DRBank : GameDataRowBase
{
    /// <summary><see cref="DRShop"/> that breaks it open.</summary>
    public int ShopID { get; private set; }

    /// <summary>What counts as one; the bank shows how many times that it holds.</summary>
    public int Base { get; private set; }

    /// <summary>Where its bar begins.</summary>
    public int Start { get; private set; }

    /// <summary>Full, and ready to break.</summary>
    public int End { get; private set; }

    /// <summary>What a battle puts in.</summary>
    public int Earn { get; private set; }

    public int Refresh { get; private set; }
    public string Icon { get; private set; } = "";

    /// <summary>On top, id to count.</summary>
    public Dictionary<int, int> Bonus { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        ShopID = cell.Int();
        Base = cell.Int();
        Start = cell.Int();
        End = cell.Int();
        Earn = cell.Int();
        Refresh = cell.Int();
        Icon = cell.Text();
        Bonus = cell.IntMap(nameof(Bonus));
    }
}
