using Gloamfield.Client.Battle.Actors;
using Gloamfield.Client.Util;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Battle.Equipment;

/// <summary>What the hero's equipment, accessories and pets do in a battle, besides their plain numbers.</summary>
public sealed class EquipmengEff(Hero owner)
{
    /// <summary>Those that wait for their moment, in the order in which they came.</summary>
    public List<EquipmengEffData> Datas { get; } = [];

    /// <summary>Percent of a magic field's damage; 0 leaves it.</summary>
    public float MagicFieldDmgRate { get; private set; }

    /// <summary>Percent of a magic field's radius; 0 leaves it.</summary>
    public float MagicFieldRadiusRate { get; private set; }

    /// <summary>Lets an effect act if it always does, or else wait. It takes the place of a lesser one of its group.</summary>
    public void AddEquEff(int id, AttriOriginType.Type origin)
    {
        if (id < 1 || Utils.Table.Load<DREquipmentEff>(id) is not { } row)
            return;
        if (row.Condition == (int)EquipmentEffCondition.Always && ActAtOnce(row, origin))
            return;
        if (Datas.Find(known => known.Row.Group == row.Group && known.Row.Id < id) is { } lesser)
            lesser.Row = row;
        else
            Datas.Add(new EquipmengEffData(owner, row));
    }

    public EquipmengEffData? GetData(EquipmentEffType type)
    {
        foreach (var effect in Datas)
        {
            if (effect.Type == type)
                return effect;
        }

        return null;
    }

    public EquipmengEffData? GetData(EquipmentEffCondition condition, EquipmentEffType type)
    {
        foreach (var effect in Datas)
        {
            if (effect.Condition == condition && effect.Type == type)
                return effect;
        }

        return null;
    }

    public EquipmengEffData? GetSingleDataByCondition(EquipmentEffCondition condition)
    {
        foreach (var effect in Datas)
        {
            if (effect.Condition == condition)
                return effect;
        }

        return null;
    }

    /// <summary>How often the hero gets up again in a battle.</summary>
    /// <param name="healthRate">With so many percent of health.</param>
    public int Revives(out float healthRate)
    {
        var count = 0f;
        healthRate = 0;
        foreach (var effect in Datas)
        {
            if (effect.Type != EquipmentEffType.Resurrection)
                continue;
            count += effect.Row.Param1;
            healthRate = effect.Row.Param2;
        }

        return (int)count;
    }

    /// <returns>Whether there is nothing to wait for.</returns>
    private bool ActAtOnce(DREquipmentEff row, AttriOriginType.Type origin)
    {
        switch ((EquipmentEffType)row.Type)
        {
            case EquipmentEffType.Attribute:
                var attribute = (ActorAttribute)row.Param1;
                if (HeroModel.Includes(attribute))
                    break; // the hero came with these
                owner.UpdateData(attribute, origin, row.Param2);
                owner.UpdateHeroData(resetHp: false);
                break;
            case EquipmentEffType.RangeDmgReduction:
                owner.SetBulletDmgEquipEff(row.Param1, row.Param2);
                break;
            case EquipmentEffType.FollowMagicField:
                new EquipmengEffData(owner, row).MagicField(default, owner);
                break;
            case EquipmentEffType.MagicFieldDmgUp:
                MagicFieldDmgRate = row.Param1;
                break;
            case EquipmentEffType.MagicFieldRangeUp:
                MagicFieldRadiusRate = row.Param1;
                break;
            case EquipmentEffType.UnlockWeaponEffect:
                foreach (var weapon in row.WeaponList)
                    owner.UnLockWeaponSpecialEff(weapon, [row.Param1 > 0, row.Param2 > 0, row.Param3 > 0]);
                break;
            default:
                return false;
        }

        return true;
    }
}
