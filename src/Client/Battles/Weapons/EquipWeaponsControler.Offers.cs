namespace Gloamfield.Client.Battles.Weapons;

// What the hero has, and what may be offered next.
public sealed partial class EquipWeaponsControler
{
    private readonly List<BaseWeapon> _tmpWeapons = [];

    private BaseWeapon? MainWeapon => equWeapons.Find(static weapon => weapon is { IsEquip: true, mainWeapon: true });

    /// <summary>0 when there is none.</summary>
    public int GetMainWeaponID() => MainWeapon?.ID ?? 0;

    public int GetNormalWeaponCount() => equWeapons.Count(static weapon => weapon.IsEquip);

    public int GetPassiveWeaponCount() => PassiveWeapons.Count;

    /// <summary>-1 for a weapon that the hero doesn't have.</summary>
    public int GetWeaponLevel(int id) => Find(id)?.Level ?? -1;

    /// <summary>The level to be told after a gift: 1 for an evolved weapon, -1 for one that the hero doesn't carry.</summary>
    public int GetAfterLvWeapon(DRWeapon? row)
    {
        if (row == null || Find(row.Id) is not { IsEquip: true } weapon)
            return -1;
        return weapon.GroupType == WeaponGroupType.Super ? 1 : weapon.Level;
    }

    public bool IsNewWeapon(DRWeapon row) => Find(row.Id) == null;

    /// <summary>The hero has this plain weapon or passive, or has had it before it evolved.</summary>
    public bool HasWeapon(DRWeapon row) => Find(row.Id) is { GroupType: WeaponGroupType.Normal or WeaponGroupType.Passive };

    /// <summary>It has evolved, and never comes back.</summary>
    public bool isUnEquipWeapon(DRWeapon row) => Find(row.Id) is { IsEquip: false, GroupType: WeaponGroupType.Normal };

    /// <summary>The weapons that fill slots; valid until the next call.</summary>
    public List<BaseWeapon> GetVaildNormalWeapons()
    {
        _tmpWeapons.Clear();
        foreach (var weapon in equWeapons)
        {
            if (weapon.IsEquip && !GetWeaponeHasEvolution(weapon.TableData))
                _tmpWeapons.Add(weapon);
        }

        return _tmpWeapons;
    }

    /// <summary>Whether there is a slot for it, or the hero has it already.</summary>
    public bool CheckWeaponIfAddPool(DRWeapon row) => (WeaponGroupType)row.Type switch
    {
        WeaponGroupType.Passive => GetPassiveWeaponCount() < Slots || HasWeapon(row),
        WeaponGroupType.Normal => GetVaildNormalWeapons().Count < Slots || HasWeapon(row),
        _ => true,
    };

    // A weapon evolves at its top level, together with a partner

    /// <summary>What a weapon becomes now, if it can.</summary>
    public DRWeapon? CheckSuperWeaponAdd(DRWeapon row) =>
        WeaponCanEvolution(row, out var partner) && partner < row.CompositeResults.Count
            ? Utils.Table.Load<DRWeapon>(row.CompositeResults[partner])
            : null;

    /// <param name="index">The place of its partner in the row, and of what comes of both.</param>
    public bool WeaponCanEvolution(DRWeapon row, out int index)
    {
        index = 0;
        return Find(row.Id) is { GroupType: WeaponGroupType.Normal, IsEquip: true, LevMax: true } && HasEvolutionWeapon(row, out index);
    }

    /// <summary>Whether the hero has a partner for it: any passive will do, a weapon must be at its top level.</summary>
    public bool HasEvolutionWeapon(DRWeapon row, out int index)
    {
        index = 0;
        if (row.Compose.Count == 0)
            Utils.Debugger.LogError($"{row.Name} 武器需求的合成列表为空 (it names nothing to evolve with)");
        for (; index < row.Compose.Count; index++)
        {
            if (Find(row.Compose[index]) is { } partner)
                return partner.GroupType == WeaponGroupType.Passive || partner.LevMax;
        }

        index = 0;
        return false;
    }

    /// <summary>Its evolved form is there.</summary>
    public bool GetWeaponeHasEvolution(DRWeapon row)
    {
        if ((WeaponGroupType)row.Type != WeaponGroupType.Normal)
            return false;
        foreach (var id in row.CompositeResults)
        {
            if (Find(id) != null)
                return true;
        }

        return false;
    }
}
