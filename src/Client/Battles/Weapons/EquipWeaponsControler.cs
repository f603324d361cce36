using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons;

/// <summary>
/// The hero's weapons and passives in this battle. This file makes them, levels them and lets them evolve; what may be offered, and
/// what chance brings, have their own.
/// </summary>
public sealed partial class EquipWeaponsControler : GameComponent
{
    private const int MostSlots = 6;

    /// <summary>Slots for weapons, and as many for passives. A level's rule takes one of each.</summary>
    public static int Slots => Battle.Instance.equipSlotReduce ? MostSlots - 1 : MostSlots;

    /// <summary>Every weapon that the hero got, also those that were put away.</summary>
    public List<BaseWeapon> equWeapons { get; } = [];

    public List<PassiveWeapon> PassiveWeapons { get; } = [];

    /// <summary>Gives a weapon that was chosen or found: a new one, a level more, or the evolved form.</summary>
    /// <param name="countLimit">Only if there is a slot for it.</param>
    /// <returns>Whether the hero has gained anything.</returns>
    public bool UpdateWeapon(DRWeapon? row, bool countLimit)
    {
        if (row == null)
        {
            Utils.Debugger.LogError("Table is null!");
            return false;
        }

        var isGranted = (WeaponGroupType)row.Type switch
        {
            WeaponGroupType.Super => Evolve(row, countLimit),
            _ when Find(row.Id) is { } owned => LevelUp(owned),
            WeaponGroupType.Normal => (!countLimit || GetNormalWeaponCount() < Slots) && EquipWeapon(row.Id) != null,
            WeaponGroupType.Passive => (!countLimit || GetPassiveWeaponCount() < Slots) && EquipPassiveWeapon(row) != null,
            _ => false,
        };
        if (isGranted)
            Battle.Instance.OnHeroGetWeaponEvent?.Invoke();
        return isGranted;
    }

    /// <summary>Gives the hero a weapon at its first level; none when there is no such weapon, or the hero has had it.</summary>
    /// <param name="coolDownCallback">Makes it the main weapon.</param>
    public BaseWeapon? EquipWeapon(int id, Action<float, float>? coolDownCallback = null)
    {
        if (Utils.Table.Load<DRWeapon>(id) is not { } row || Find(id) != null)
            return null;
        if (WeaponTemplates.Create(row, Object) is not { } created)
            return null;
        created.SetTableData(row, coolDownCallback);
        created.UpdateGMData(GetNormalWeaponCount());
        equWeapons.Add(created);
        return created;
    }

    public PassiveWeapon EquipPassiveWeapon(DRWeapon row)
    {
        var passive = new SceneObject(Stage, row.Name, Object).Add<PassiveWeapon>();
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

        BaseWeapon? weapon = (WeaponGroupType)row.Type == WeaponGroupType.Passive
            ? EquipPassiveWeapon(row)
            : EquipWeapon(id, coolDownCallback);
        weapon?.SetLevel(level);
    }

    /// <summary>Another weapon takes its place.</summary>
    public void UnEquipMainWeapon() => MainWeapon?.UnEquip();

    /// <summary>Puts away all weapons that this evolved one grows from.</summary>
    public void UnEquipWeapon(DRWeapon evolved) => equWeapons.BasesOf(evolved.Id).ForEach(static weapon => weapon.UnEquip());

    /// <summary>Puts a weapon away; if the hero doesn't carry it, those that would evolve together with it.</summary>
    public void UnEquipDesignWeapon(int id)
    {
        if (Find(id) is { IsEquip: true } weapon)
            weapon.UnEquip();
        else if (Utils.Table.Load<DRWeapon>(id) is { CompositeResults: [var next, ..] } && Utils.Table.Load<DRWeapon>(next) is { } row)
            UnEquipWeapon(row);
    }

    private static bool LevelUp(BaseWeapon weapon)
    {
        if (!weapon.Levelup())
            return false;
        if (weapon.mainWeapon)
            Battle.Instance.OnMainWeaponLevUpEvent?.Invoke(weapon.ID, weapon.Level);
        return true;
    }

    /// <summary>
    /// The evolved form takes over from the weapons that it grows from: their count of damage, and their place in the hero's hand.
    /// </summary>
    private bool Evolve(DRWeapon row, bool countLimit)
    {
        if (countLimit && GetNormalWeaponCount() > Slots) // one of them will go
            return false;
        var bases = equWeapons.BasesOf(row.Id);
        var main = bases.Find(static weapon => weapon.mainWeapon);
        if (EquipWeapon(row.Id, main?.CoolDownCallback) is not { } evolved)
            return false;

        if (main != null)
            Battle.Instance.controlHero?.InitAnimation(row.Id);
        foreach (var weapon in bases)
        {
            evolved.InheritNormalDamage(weapon.TotalDamage);
            weapon.UnEquip();
        }

        ActorEntity.SimplePlayEffect("Evolved", evolved.Owner);
        Utils.Sound.PlaySound(TableDefine.Audio.AudioIDType.EquipmentSynthesis);
        return true;
    }

    /// <summary>A weapon or passive that the hero has, or has had before it evolved.</summary>
    private BaseWeapon? Find(int id) => equWeapons.WithId(id) ?? (BaseWeapon?)PassiveWeapons.WithId(id);
}
