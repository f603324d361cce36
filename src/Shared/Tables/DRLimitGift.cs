namespace Gloamfield.Shared.Tables;

/// <summary>An offer that is open for a while.</summary>
public sealed class DRLimitGift : GameDataRowBase
{
    public string Name { get; private set; } = "";
    public string Desc { get; private set; } = "";
    public string Icon { get; private set; } = "";
    public string Banner_Pic { get; private set; } = "";

    /// <summary><see cref="TableDefine.LimitGiftsType"/>.</summary>
    public int Type { get; private set; }

    /// <summary>The equipment part or <see cref="DRPet"/> that calls for it.</summary>
    public int EquipType { get; private set; }

    /// <summary>One gift of a group is listed.</summary>
    public int Group { get; private set; }

    public int Priority { get; private set; }

    /// <summary>How often it can be bought.</summary>
    public int Purchase_time { get; private set; }

    /// <summary>"id,count".</summary>
    public List<string> Content { get; private set; } = [];

    /// <summary>What an advertisement gives, id to count.</summary>
    public Dictionary<int, int> Content2 { get; private set; } = [];

    /// <summary>Layout; 2 and 3 show the old price and the discount.</summary>
    public int GiftUIType { get; private set; }

    public float OriginalPrice { get; private set; }

    /// <summary>As a fraction.</summary>
    public float Discounts { get; private set; }

    /// <summary>Level progress from which it is offered.</summary>
    public int UnlockLevel { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public int UnlockEquip { get; private set; }

    /// <summary>Seconds it stays open.</summary>
    public int LastTime { get; private set; }

    /// <summary><see cref="DRShop"/> with its price; 0 for none.</summary>
    public int ShopID { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public List<float> SumSection { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        Desc = cell.Text();
        Icon = cell.Text();
        Banner_Pic = cell.Text();
        Type = cell.Int();
        EquipType = cell.Int();
        Group = cell.Int();
        Priority = cell.Int();
        Purchase_time = cell.Int();
        Content = cell.TextList();
        Content2 = cell.IntMap(nameof(Content2));
        GiftUIType = cell.Int();
        OriginalPrice = cell.Float();
        Discounts = cell.Float();
        UnlockLevel = cell.Int();
        UnlockEquip = cell.Int();
        LastTime = cell.Int();
        ShopID = cell.Int();
        SumSection = cell.FloatList();
    }
}
