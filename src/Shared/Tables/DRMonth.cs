namespace Gloamfield.Shared.Tables;

/// <summary>A month card.</summary>
public sealed class DRMonth : GameDataRowBase
{
    /// <summary>1 is the small one, 2 the large one.</summary>
    public int Card { get; private set; }

    /// <summary>At once, id to count.</summary>
    public Dictionary<int, int> PurchaseReward { get; private set; } = [];

    /// <summary>Each day, id to count.</summary>
    public Dictionary<int, int> DailyReward { get; private set; } = [];

    /// <summary><see cref="TableDefine.PrivilegeType"/> to value.</summary>
    public Dictionary<int, int> NormalPrivilege { get; private set; } = [];

    /// <summary>Special privilege to value.</summary>
    public Dictionary<int, int> SpecialPrivilege { get; private set; } = [];

    public float Price { get; private set; }

    /// <summary>Product id in the store.</summary>
    public string GoolePayID { get; private set; } = "";

    /// <summary>Days.</summary>
    public int Duration { get; private set; }

    public int Renew { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Card = cell.Int();
        PurchaseReward = cell.IntMap(nameof(PurchaseReward));
        DailyReward = cell.IntMap(nameof(DailyReward));
        NormalPrivilege = cell.IntMap(nameof(NormalPrivilege));
        SpecialPrivilege = cell.IntMap(nameof(SpecialPrivilege));
        Price = cell.Float();
        GoolePayID = cell.Text();
        Duration = cell.Int();
        Renew = cell.Int();
    }
}
