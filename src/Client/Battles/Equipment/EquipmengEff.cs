using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Equipment;

/// <summary>What the hero's equipment, accessories and pets do in a battle, besides their plain numbers.</summary>
public sealed class EquipmengEff(Hero owner)
{
    private readonly List<int> _cacheIntList = [];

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
        if (Datas.Find(known => known.Table.Group == row.Group && known.Table.Id < id) is { } lesser)
            lesser.ChangeData(row);
        else
            Datas.Add(new EquipmengEffData(owner, row));
    }

    public EquipmengEffData? GetData(EquipmentEffType type)
    {
        foreach (var effect in Datas)
        {
            if (effect.EffType == type)
                return effect;
        }

        return null;
    }

    public EquipmengEffData? GetData(EquipmentEffCondition condition, EquipmentEffType type)
    {
        foreach (var effect in Datas)
        {
            if (effect.Confition == condition && effect.EffType == type)
                return effect;
        }

        return null;
    }

    public List<EquipmengEffData> GetDataByCondition(EquipmentEffCondition condition) =>
        Datas.FindAll(effect => effect.Confition == condition);

    public EquipmengEffData? GetSingleDataByCondition(EquipmentEffCondition condition)
    {
        foreach (var effect in Datas)
        {
            if (effect.Confition == condition)
                return effect;
        }

        return null;
    }

    /// <summary>What all effects of a type are worth together: for revives, how often the hero gets up again.</summary>
    /// <param name="last">The first number of the last of them; for revives, its percent of health.</param>
    public float GetValue(EquipmentEffType type, out float last)
    {
        var sum = last = 0;
        foreach (var effect in Datas)
        {
            if (effect.EffType != type)
                continue;
            sum += effect.paramValue;
            last = type == EquipmentEffType.Resurrection ? effect.Table.Param2 : effect.Table.Param1;
        }

        return sum;
    }

    /// <summary>Adds to the first effect of a type that is worth at least as much.</summary>
    /// <returns>Whether there was one.</returns>
    public bool ChangeValue(EquipmentEffType type, float value)
    {
        if (Datas.Find(effect => effect.EffType == type && effect.paramValue >= value) is not { } changed)
            return false;
        changed.paramValue += value;
        return true;
    }

    /// <summary>The buffs that a hero gets who is revived; valid until the next call.</summary>
    public List<int> ResurrectionBuff()
    {
        _cacheIntList.Clear();
        foreach (var effect in Datas)
        {
            if (effect is { Confition: EquipmentEffCondition.Resurrection, EffType: EquipmentEffType.Buff })
                _cacheIntList.AddRange(effect.Table.BuffList);
        }

        return _cacheIntList;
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
