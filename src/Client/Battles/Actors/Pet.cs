using Gloamfield.Client.Battles.Weapons.Pets;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>
/// Walks beside the hero and fights with the hero's strength. Its weapon grows with the hero's. This file has what it can do; how it
/// moves has its own.
/// </summary>
public sealed partial class Pet : ActorBase
{
    public PetWeaponControler weaponControl = null!;

    /// <summary>The cool-down of its weapon.</summary>
    public Slider2D? ActionBar;

    private int _levUpAmount;
    private int _needStar = 1;

    public PetWeaponControler Weapon => weaponControl;

    public Hero? followHero { get; private set; }

    /// <summary>The player tries it for one battle.</summary>
    public bool TryPet { get; private set; }

    public DRPet PetTable { get; private set; } = null!;

    // It hits like its hero

    public override bool IsHero => true;

    public override float Speed => followHero?.Speed ?? 0;

    public override int Atk => followHero?.Atk ?? 0;

    public override float KnockBackRate => followHero?.KnockBackRate ?? 0;

    public override int CritProb => followHero?.CritProb ?? 0;

    public override float CritValuePlus => followHero?.CritValuePlus ?? 0;

    public override int SuperCritProb => followHero?.SuperCritProb ?? 0;

    public override int SeckillProb => followHero?.SeckillProb ?? 0;

    public override float ApFinalPercent => followHero?.ApFinalPercent ?? 0;

    public override float ApFinalPercent_BossElite => followHero?.ApFinalPercent_BossElite ?? 0;

    private bool IsFighter => PetTable.Type == (int)PetType.BattlePet;

    /// <summary>Joins its hero.</summary>
    public void SetOnwer(Hero hero, DRPet row, bool isTrial)
    {
        (followHero, PetTable, TryPet) = (hero, row, isTrial);
        SetPosition(hero.WPosition + Utils.RandomPosInRange(2, 1));
        _needStar = Math.Max(1, Const.GetTableConst(ConstType.PetLvUpNeedStar));
        weaponControl.EquipWeapon(row.WeaponID.Count > 0 ? row.WeaponID[0] : 0, level: 0, UpdateAction);
        if (IsFighter)
            Battle.Instance.OnHeroGetWeaponEvent += OnHeroGetWeapon;
    }

    /// <summary>Its weapon is again as far as it was when the battle was saved.</summary>
    public void SetSaveData(SaveFightData saved)
    {
        if (!IsFighter)
            return;
        _levUpAmount = saved.PetWeaponLevel;
        for (var i = _levUpAmount / _needStar; i > 0; i--)
            weaponControl.LevUp();
    }

    public void Save(SaveFightData save)
    {
        save.PetWeaponLevel = _levUpAmount;
        save.TryPetID = TryPet ? PetTable.Id : 0;
    }

    /// <summary>Another pet takes its place.</summary>
    public void Leave()
    {
        Battle.Instance.OnHeroGetWeaponEvent -= OnHeroGetWeapon;
        weaponControl.ClearEquipWeapon();
        SimplePlayEffect("Puff", WPosition);
        SetVisible(false);
    }

    /// <summary>The hero has gained a weapon or a level of one: every few of them the pet gains one, too.</summary>
    private void OnHeroGetWeapon()
    {
        if (++_levUpAmount % _needStar != 0 || !weaponControl.LevUp())
            return;
        SimplePlayEffect("PetLevUpEffect", this);
        if (weaponControl.equWeapons.Find(static weapon => weapon.IsEquip) is { } weapon)
            Battle.Instance.OnWeaponLevUpEvent?.Invoke(weapon.TableData, weapon.Level, false);
    }

    private void UpdateAction(float time, float cooldown) => ActionBar?.ShowCooldown(time, cooldown);
}
