namespace Gloamfield.Shared.Tables;

/// <summary>An offer, whatever shop, box, pack or fund it stands in.</summary>
public sealed class DRShop : GameDataRowBase
{
    public string Name { get; private set; } = "";

    /// <summary>Where it is listed: a <see cref="TableDefine.StoreType"/> or a <see cref="TableDefine.FundType"/>.</summary>
    public int Type { get; private set; }

    /// <summary>Empty shows the goods' own.</summary>
    public string Icon { get; private set; } = "";

    public string Desc { get; private set; } = "";

    /// <summary>Lines for <see cref="BoxGuarantee"/>, in the same order; {0} is the draws still needed.</summary>
    public List<string> GaranteeDesc { get; private set; } = [];

    public int Quality { get; private set; }

    /// <summary>The goods: an item or equipment id.</summary>
    public int Content { get; private set; }

    /// <summary>The goods of a chapter gift, id to count.</summary>
    public Dictionary<int, int> Content2 { get; private set; } = [];

    /// <summary><see cref="TableDefine.CurrencyType"/> numbers that are accepted.</summary>
    public List<int> CurrencyType { get; private set; } = [];

    /// <summary>What is spent when an item pays.</summary>
    public int ItemId { get; private set; }

    public float Price { get; private set; }

    /// <summary>Amount of the goods.</summary>
    public int ShopNum { get; private set; }

    /// <summary>Most a day.</summary>
    public int Num { get; private set; }

    /// <summary>Draws to the <see cref="DRDrop"/> that comes by then at the latest.</summary>
    public Dictionary<int, int> BoxGuarantee { get; private set; } = [];

    /// <summary>"1_percent", or empty.</summary>
    public string Discount { get; private set; } = "";

    /// <summary>Level progress from which a chapter gift is offered.</summary>
    public List<int> LevelLimit { get; private set; } = [];

    /// <summary>Place in the list, rising.</summary>
    public int Sort { get; private set; }

    /// <summary>1 lists it.</summary>
    public int IsShow { get; private set; }

    /// <summary>Product id in the store.</summary>
    public string GoogleId { get; private set; } = "";

    /// <summary>Nothing reads it.</summary>
    public int FunTier { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public string IOSId { get; private set; } = "";

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        Type = cell.Int();
        Icon = cell.Text();
        Desc = cell.Text();
        GaranteeDesc = cell.TextList();
        Quality = cell.Int();
        Content = cell.Int();
        Content2 = cell.IntMap(nameof(Content2));
        CurrencyType = cell.IntList();
        ItemId = cell.Int();
        Price = cell.Float();
        ShopNum = cell.Int();
        Num = cell.Int();
        BoxGuarantee = cell.IntMap(nameof(BoxGuarantee));
        Discount = cell.Text();
        LevelLimit = cell.IntList();
        Sort = cell.Int();
        IsShow = cell.Int();
        GoogleId = cell.Text();
        FunTier = cell.Int();
        IOSId = cell.Text();
    }
}
