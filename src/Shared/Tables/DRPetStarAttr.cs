namespace Gloamfield.Shared.Tables;

/// <summary>A pet at one of its stars.</summary>
public sealed class DRPetStarAttr : GameDataRowBase
{
    public int StarLv { get; private set; }

    /// <summary>Highest pet level at this star.</summary>
    public int MaxLv { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public int Group { get; private set; }

    /// <summary>Attribute to value at level 1.</summary>
    public Dictionary<int, int> BaseAttr { get; private set; } = [];

    /// <summary>Attribute to what each further level adds.</summary>
    public Dictionary<int, int> GrowAttr { get; private set; } = [];

    /// <summary><see cref="DREquipmentEff"/> that comes with the star.</summary>
    public int EffectId { get; private set; }

    /// <summary>Price of the next star, item id to count.</summary>
    public Dictionary<int, int> FragmentNum { get; private set; } = [];

    /// <summary>The <see cref="DRPet"/>.</summary>
    public int BelongPet { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        StarLv = cell.Int();
        MaxLv = cell.Int();
        Group = cell.Int();
        BaseAttr = cell.IntMap(nameof(BaseAttr));
        GrowAttr = cell.IntMap(nameof(GrowAttr));
        EffectId = cell.Int();
        FragmentNum = cell.IntMap(nameof(FragmentNum));
        BelongPet = cell.Int();
    }
}
