namespace Gloamfield.Client.Battles.Weapons.Pets;

/// <summary>What a pet fights with. It grows with the hero's own weapons, and evolves.</summary>
public sealed class PetWeaponControler : GameComponent
{
    private readonly List<BaseWeapon> _tmpWeapons = [];
    private double _busyUntil;

    /// <summary>In the order in which they came, also those that have evolved.</summary>
    public List<BaseWeapon> equWeapons { get; } = [];

    /// <summary>A weapon that was fired by hand is still at it.</summary>
    public bool UseWeaponing => Stage.Clock.GameTime < _busyUntil;

    /// <summary>Gives the pet a weapon; none when there is no such weapon.</summary>
    public BaseWeapon? EquipWeapon(int id, int level, Action<float, float>? coolDownCallback)
    {
        if (Utils.Table.Load<DRWeapon>(id) is not { } row || WeaponTemplates.Create(row, Object) is not { } created)
            return null;
        created.SetTableData(row, coolDownCallback);
        equWeapons.Add(created);
        if (level > 0)
            created.SetLevel(level);
        return created;
    }

    /// <summary>Brings its first plain weapon one level on, or lets it evolve.</summary>
    /// <returns>Whether there was one.</returns>
    public bool LevUp()
    {
        foreach (var weapon in equWeapons)
        {
            if (weapon is not { IsEquip: true, GroupType: WeaponGroupType.PetNormal }
                || (weapon.LevMax && GetWeaponeHasEvolution(weapon.TableData)))
                continue;
            if (weapon.LevMax && weapon.TableData.CompositeResults is [var evolved, ..])
                return Evolve(weapon, evolved);
            weapon.Levelup();
            return true;
        }

        return false;
    }

    /// <summary>The pet already has what this weapon becomes.</summary>
    public bool GetWeaponeHasEvolution(DRWeapon row) =>
        row.Type == (int)WeaponGroupType.PetNormal && equWeapons.Exists(weapon => row.CompositeResults.Contains(weapon.ID));

    /// <summary>The weapons that count; valid until the next call.</summary>
    public List<BaseWeapon> GetVaildNormalWeapons()
    {
        _tmpWeapons.Clear();
        foreach (var weapon in equWeapons)
        {
            if (!GetWeaponeHasEvolution(weapon.TableData))
                _tmpWeapons.Add(weapon);
        }

        return _tmpWeapons;
    }

    /// <summary>Fires a weapon now, whatever its cool-down says.</summary>
    public void ManualEmitter(BaseWeapon weapon)
    {
        weapon.CustomEmitter();
        _busyUntil = Stage.Clock.GameTime + weapon.useDurationTime;
    }

    public void ClearEquipWeapon()
    {
        foreach (var weapon in equWeapons)
            weapon.Object.Destroy();
        equWeapons.Clear();
    }

    /// <summary>The evolved form goes on with the count of damage. Only when it is there does the old one go.</summary>
    private bool Evolve(BaseWeapon weapon, int evolvedId)
    {
        var bases = equWeapons.BasesOf(evolvedId);
        if (EquipWeapon(evolvedId, level: 0, weapon.CoolDownCallback) is not { } evolved)
            return false;
        foreach (var old in bases)
            evolved.InheritNormalDamage(old.TotalDamage);
        weapon.UnEquip();
        return true;
    }
}
