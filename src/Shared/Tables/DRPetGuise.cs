namespace Gloamfield.Shared.Tables;

/// <summary>A look for a pet.</summary>
public sealed class DRPetGuise : GameDataRowBase
{
    public string Name { get; private set; } = "";
    public string Icon { get; private set; } = "";
    public int Quality { get; private set; }

    /// <summary>Its skeleton.</summary>
    public string ModelId { get; private set; } = "";

    /// <summary>Attribute to what the look adds.</summary>
    public Dictionary<int, int> Attr { get; private set; } = [];

    /// <summary>What unlocks it, item id to count.</summary>
    public Dictionary<int, int> ActivateItem { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public int PetId { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        Icon = cell.Text();
        Quality = cell.Int();
        ModelId = cell.Text();
        Attr = cell.IntMap(nameof(Attr));
        ActivateItem = cell.IntMap(nameof(ActivateItem));
        PetId = cell.Int();
    }
}
