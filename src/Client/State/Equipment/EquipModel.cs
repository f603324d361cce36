using Gloamfield.Client.Battles.Actors;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

/// <summary>A piece of gear.</summary>
/// <param name="save">What the server says of it; none for a piece that the player does not own.</param>
public sealed class EquipModel(DREquipment table, InventoryEquip? save = null)
    : PieceModel(save?.Uid ?? GetUID(), EquipEffState.Of(table.Quality, table.QualitySkill, table.EquipmentEff))
{
    private bool _isEquip = save is { Use: not 0 };

    public DREquipment Table => table;

    public int Level { get; private set; } = save?.Lvl ?? 1;

    public override bool IsEquip => _isEquip;

    public override int Atk => isAtkPart ? ValueAt(Level) : 0;

    public override int Hp => isAtkPart ? 0 : ValueAt(Level);

    /// <summary>It gives attack; other parts give health.</summary>
    public bool isAtkPart => table.Part < (int)EquipPart.Armor;

    /// <summary>Shows it as worn or not. What the hero wears is the server's to say.</summary>
    public void ChangeType(bool type) => _isEquip = type;

    public void UpdateLevel() => Level++;

    public void UpdateLevel(int level) => Level = level;

    /// <summary>Its own worth.</summary>
    public int GetValue() => WorthAt(Level);

    /// <summary>Its own worth at a level with what the hero's talents make of it.</summary>
    public int ValueAt(int level)
    {
        var worth = WorthAt(level);
        var bonus = ClientEntry.Global.heroModel.GetData(ActorAttribute.EquipmentPercent_BaseValue);
        return bonus > 0 ? (int)((bonus + 1) * worth) : worth;
    }

    /// <summary>Whether it should be worn in place of the other: for its colour, or as the special one of the same colour.</summary>
    public bool IsBetterThan(EquipModel? worn) =>
        worn == null || (table.Quality, table.Special).CompareTo((worn.Table.Quality, worn.Table.Special)) > 0;

    private int WorthAt(int level) => table.AddValue + table.StepValue * (level - 1);
}
