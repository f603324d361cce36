namespace Gloamfield.Client.Battles.Weapons;

// Weapons from crates, turntables and the rules of a level.
public sealed partial class EquipWeaponsControler
{
    private const float Consolation = 0.2f; // share of the hero's health
    private const int FillerAmount = 8;

    private readonly List<WeaponTurntablePool> _turnTablePools = [];

    /// <summary>Takes a weapon out of a crate. What the hero can't use any more does him good instead.</summary>
    public bool AddPickWeapon(DRWeapon? row)
    {
        if (row == null)
            return false;
        if (UpdateWeapon(row, countLimit: true))
            return true;
        Heal();
        return false;
    }

    /// <summary>What the turntable shows: all that can still grow, or a filler. Valid until the next call.</summary>
    public List<WeaponTurntablePool> GetTurntablePools()
    {
        _turnTablePools.Clear();
        foreach (var weapon in equWeapons)
        {
            if (!weapon.IsEquip || weapon.GroupType != WeaponGroupType.Normal)
                continue;
            if (CheckSuperWeaponAdd(weapon.TableData) is { } evolved)
                Utils.Collections.ListAdd(_turnTablePools, new WeaponTurntablePool(evolved.Id, 1, super: true)); // once for two that merge
            else
                AddLevels(weapon);
        }

        foreach (var passive in PassiveWeapons)
            AddLevels(passive);

        if (_turnTablePools.Count > 0)
            return _turnTablePools;
        if (Battle.Instance.PaysLoot)
            _turnTablePools.Add(new WeaponTurntablePool((int)WeaponType.Gold, FillerAmount, super: false));
        _turnTablePools.Add(new WeaponTurntablePool((int)WeaponType.Drumstick, FillerAmount, super: false));
        return _turnTablePools;
    }

    /// <summary>Gives what the turntable has drawn. Gold is paid by the turntable itself.</summary>
    public void GetTurntableResults(List<int> ids)
    {
        foreach (var id in ids)
        {
            if (id == (int)WeaponType.Drumstick)
                Heal();
            else if (id != (int)WeaponType.Gold)
                UpdateWeapon(Utils.Table.Load<DRWeapon>(id), countLimit: false);
        }
    }

    /// <summary>Begins the battle with evolved weapons, each another one.</summary>
    public void EquipRandomSuperWeapon(int count)
    {
        var all = Utils.Table.LoadAll<DRWeapon>().Where(static row => (WeaponGroupType)row.Type == WeaponGroupType.Super).ToList();
        foreach (var row in Utils.NoRepeatRandom(all.Count, all))
        {
            if (count > 0 && UpdateWeapon(row, countLimit: false))
                count--;
        }
    }

    private void AddLevels(BaseWeapon weapon)
    {
        if (!weapon.LevMax)
            _turnTablePools.Add(new WeaponTurntablePool(weapon.ID, Const.MaxWeaponLevel - 1 - weapon.Level, super: false));
    }

    private static void Heal()
    {
        if (Battle.Instance.CheckHeroVaild)
            Battle.Instance.controlHero.RecoveryHp((int)MathF.Ceiling(Consolation * Battle.Instance.controlHero.MaxHp));
    }
}
