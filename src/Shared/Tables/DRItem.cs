namespace Gloamfield.Shared.Tables;

/// <summary>Anything that is counted: currencies, boxes, materials, pick-ups.</summary>
public sealed class DRItem : GameDataRowBase
{
    public string Name { get; private set; } = "";

    /// <summary>Plain name in analytics.</summary>
    public string ItemSdkName { get; private set; } = "";

    /// <summary><see cref="TableDefine.ItemType"/>.</summary>
    public int Type { get; private set; }

    /// <summary>For drawings and merging aids: the <see cref="TableDefine.EquipPart"/> they serve.</summary>
    public int Part { get; private set; }

    /// <summary>Flies to the hero by itself soon after it drops.</summary>
    public bool AutomaticGet { get; private set; }

    public string Icon { get; private set; } = "";

    /// <summary>Which of the four gem pictures an experience gem shows, from 0.</summary>
    public int ImgIndex { get; private set; }

    /// <summary>Picture on the battlefield; empty keeps that of the template.</summary>
    public string ResImg { get; private set; } = "";

    /// <summary><see cref="TableDefine.Quality"/>.</summary>
    public int Quality { get; private set; }

    /// <summary><see cref="TableDefine.QualityLevel"/>.</summary>
    public int QualityLevel { get; private set; }

    public string Desc { get; private set; } = "";

    /// <summary><see cref="DRDrop"/> id of what a box holds.</summary>
    public int DropId { get; private set; }

    /// <summary>What a pick-up is worth: experience, gold, percent of health; of a keepsake, the diamonds for a spare one.</summary>
    public int Value { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public int IsShow { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public int Overlay { get; private set; }

    /// <summary>Where to find more: <see cref="TableDefine.WayType"/> numbers.</summary>
    public List<string> GetWay { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public int UseLv { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public bool IsPassDue { get; private set; }

    /// <summary>An arrow points to it while it lies on the battlefield.</summary>
    public bool Arrow { get; private set; }

    /// <summary>Item that a pick-up counts as; 0 counts as itself.</summary>
    public int ItemPointing { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        ItemSdkName = cell.Text();
        Type = cell.Int();
        Part = cell.Int();
        AutomaticGet = cell.Bool();
        Icon = cell.Text();
        ImgIndex = cell.Int();
        ResImg = cell.Text();
        Quality = cell.Int();
        QualityLevel = cell.Int();
        Desc = cell.Text();
        DropId = cell.Int();
        Value = cell.Int();
        IsShow = cell.Int();
        Overlay = cell.Int();
        GetWay = cell.TextList();
        UseLv = cell.Int();
        IsPassDue = cell.Bool();
        Arrow = cell.Bool();
        ItemPointing = cell.Int();
    }
}
