using Gloamfield.Client.Framework;
using Gloamfield.Client.Util;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Battle.Weapons;

/// <summary>The hero's weapons and passives in this battle.</summary>
public sealed class EquipWeaponsControler : GameComponent
{
    /// <summary>Every weapon that the hero got, also those that were put away.</summary>
    public List<BaseWeapon> EquipWeapons { get; } = [];

    public List<PassiveWeapon> PassiveWeapons { get; } = [];

    /// <summary>Gives the hero a weapon at its first level.</summary>
    /// <param name="coolDownCallback">Makes it the main weapon.</param>
    public BaseWeapon? EquipWeapon(int id, Action<float, float>? coolDownCallback = null)
    {
        if (Utils.Table.Load<DRWeapon>(id) is not { } row || EquipWeapons.Exists(weapon => weapon.ID == id))
            return null;
        if (WeaponTemplates.Create(row, Object) is not { } created)
            return null;
        created.SetTableData(row, coolDownCallback);
        EquipWeapons.Add(created);
        return created;
    }

    public PassiveWeapon EquipPassiveWeapon(DRWeapon row)
    {
        var passive = new Gloamfield.Engine.Scenes.SceneObject(Stage, row.Name, Object).Add<PassiveWeapon>();
        passive.SetTableData(row);
        PassiveWeapons.Add(passive);
        return passive;
    }

    /// <summary>Gives back a weapon or a passive of a saved battle.</summary>
    public void SetEquipWeapon(int id, int level, Action<float, float>? coolDownCallback = null)
    {
        if (Utils.Table.Load<DRWeapon>(id) is not { } row)
        {
            Utils.Debugger.LogError("Table is null!");
            return;
        }

        BaseWeapon? weapon = (WeaponGroupType)row.Type == WeaponGroupType.Passive ? EquipPassiveWeapon(row) : EquipWeapon(id, coolDownCallback);
        weapon?.SetLevel(level);
    }

    /// <summary>Gives a weapon that was chosen or found: a new one, a level more, or the evolved form.</summary>
    public bool UpdateWeapon(DRWeapon? row, bool countLimit) => false;

    public bool AddPickWeapon(DRWeapon row) => UpdateWeapon(row, countLimit: true);

    public void EquipRandomSuperWeapon(int count)
    {
    }

    /// <summary>-1 for a weapon that the hero doesn't have.</summary>
    public int GetWeaponLevel(int id)
    {
        BaseWeapon? weapon = EquipWeapons.Find(weapon => weapon.ID == id);
        weapon ??= PassiveWeapons.Find(weapon => weapon.ID == id);
        return weapon?.Level ?? -1;
    }

    /// <summary>Another weapon takes its place.</summary>
    public void UnEquipMainWeapon() => EquipWeapons.Find(static weapon => weapon is { IsEquip: true, mainWeapon: true })?.UnEquip();

    /// <summary>0 when there is none.</summary>
    public int GetMainWeaponID() => EquipWeapons.Find(static weapon => weapon is { IsEquip: true, mainWeapon: true })?.ID ?? 0;
}
