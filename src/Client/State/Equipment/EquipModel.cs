using Gloamfield.Client.Battle.Actors;
using Gloamfield.Client.Framework;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.State;

/// <summary>A piece of equipment.</summary>
public sealed class EquipModel(DREquipment table, int level = 1)
{
    public DREquipment Table => table;

    public int Level => level;

    public int Atk => isAtkPart ? Improved : 0;

    public int Hp => isAtkPart ? 0 : Improved;

    /// <summary>It gives attack; other parts give health.</summary>
    public bool isAtkPart => table.Part < (int)EquipPart.Armor;

    /// <summary>Ids of the effects that its quality has unlocked.</summary>
    public List<int> equipEffs { get; } = EquipmentEffects.Unlocked(table.Quality, table.QualitySkill, table.EquipmentEff);

    /// <summary>Its own worth with what the hero's talents make of it.</summary>
    private int Improved
    {
        get
        {
            var worth = table.AddValue + table.StepValue * (level - 1);
            var bonus = ClientEntry.Global.heroModel.GetData(ActorAttribute.EquipmentPercent_BaseValue);
            return bonus > 0 ? (int)((bonus + 1) * worth) : worth;
        }
    }
}
