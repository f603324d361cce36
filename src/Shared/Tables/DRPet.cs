namespace Gloamfield.Shared.Tables;

/// <summary>A companion.</summary>
public sealed class DRPet : GameDataRowBase
{
    public string Name { get; private set; } = "";

    /// <summary><see cref="TableDefine.PetType"/>.</summary>
    public int Type { get; private set; }

    public int Quality { get; private set; }
    public string Icon { get; private set; } = "";

    /// <summary><see cref="DRPetGuise"/> ids; the first is how it comes.</summary>
    public List<int> GuiseId { get; private set; } = [];

    /// <summary><see cref="DRPetStarAttr"/> of its first star; the others follow.</summary>
    public int AttrId { get; private set; }

    /// <summary><see cref="DRWeapon"/> ids; the first is used in battle.</summary>
    public List<int> WeaponID { get; private set; } = [];

    /// <summary>Pet level to the <see cref="DREquipmentEff"/> it has from then on, rising.</summary>
    public Dictionary<int, int> LevelEffect { get; private set; } = [];

    /// <summary>Ways to buy it: 1 to a <see cref="DRShop"/> id, any other key to a price in diamonds.</summary>
    public Dictionary<int, int> ActivateExpend { get; private set; } = [];

    /// <summary>Fragments that unlock it.</summary>
    public Dictionary<int, int> ActivateItem { get; private set; } = [];

    /// <summary>Marked as something special.</summary>
    public bool Special { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        Type = cell.Int();
        Quality = cell.Int();
        Icon = cell.Text();
        GuiseId = cell.IntList();
        AttrId = cell.Int();
        WeaponID = cell.IntList();
        LevelEffect = cell.IntMap(nameof(LevelEffect));
        ActivateExpend = cell.IntMap(nameof(ActivateExpend));
        ActivateItem = cell.IntMap(nameof(ActivateItem));
        Special = cell.Bool();
    }
}
