using Gloamfield.Client.Battles.View;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>
/// The one that the player leads. This file sets it up; strength, levels, damage, weapons and the level's rules have their own.
/// </summary>
public sealed partial class Hero : ActorBase
{
    private const int BareHands = 1; // the weapon of a hero that wears none
    private const float EndangeredBelow = 0.35f; // of the health: the bar, the ring and the screen's edge turn red
    private const float LeastSeen = 0.08f; // of the bar, as long as the hero lives

    private static readonly Color Endangered = Color.Parse("#FF4A5E");

    // Set in the template

    public EquipWeaponsControler weaponControl = null!;
    public DirectionInstruct direction = null!;
    public HeroAnimation heroAnim = null!;
    public Slider2D? HpBar;
    public Picture? HealthyBar;
    public Picture? EndangeredBar;

    /// <summary>On the ground around the feet.</summary>
    public Sprite? Ring;

    /// <summary>The cool-down of the main weapon.</summary>
    public Slider2D? ActionBar;

    /// <summary>Little health is left.</summary>
    public bool IsEndangered => _hp < _maxHp * EndangeredBelow;

    /// <summary>The weapon that was worn when the battle began.</summary>
    public int EquipID { get; private set; } = BareHands;

    public EquipWeaponsControler Weapon => weaponControl;

    public override bool IsHero => true;

    /// <summary>Takes the hero's strength into the battle.</summary>
    public void InitData()
    {
        GetActorType = ActorType.Hero;
        lastMoveTime = Stage.Clock.GameTime; // he has just come
        InitHeroData(ClientEntry.Global.heroModel);
        SetShildValue(Const.GetTableConst(ConstType.HeroShild));
        InitLevelBuffData();
        InitEquipEffect(ClientEntry.Global.heroModel);
        EquipID = ClientEntry.Global.GetWearPartEquipData(EquipPart.Weapon)?.Table.WeaponID ?? BareHands;
        if (Battle.Instance.ContinueFight)
            return; // the saved weapons come with the saved state
        Equip(EquipID);
        if (_randomSuperWeapons > 0)
            weaponControl.EquipRandomSuperWeapon(_randomSuperWeapons);
    }

    /// <summary>Stands again as it was when the battle was saved.</summary>
    public void SetSaveData(SaveFightData saved)
    {
        SetLevel(saved.heroLevel, saved.heroExp);
        InitAnimation(saved.MainWeaponID);
        ResumeTrials(saved);
        foreach (var weapon in saved.getWeapons)
            weaponControl.SetEquipWeapon(weapon.id, weapon.value, weapon.id == saved.MainWeaponID ? UpdateAction : null);
        _hp = Math.Min(saved.heroHp, _maxHp); // last: passives for health have changed both
        UpdateHeadBar();
        if (ClientEntry.Global.saveDeadState)
            SchedulerTrigger(DiesAgainAfter, _ => HpClear(null));
    }

    public void Save(SaveFightData save)
    {
        (save.heroLevel, save.heroExp, save.heroHp) = (Level, Exp, _hp);
        save.heroExp += Battle.Instance.dropItemMng.GemsUnderWay.Sum(gem => ExpWorth(gem.Exp)); // he has picked them up
        SaveTrials(save);
        SaveWeapons(save);
    }

    public void SaveWeapons(SaveFightData save)
    {
        save.heroHp = Math.Max(save.heroHp, _hp); // a passive may have raised it
        save.MainWeaponID = weaponControl.GetMainWeaponID();
        save.getWeapons = [
            .. weaponControl.equWeapons.FindAll(static weapon => weapon.IsEquip).Select(Pair),
            .. weaponControl.PassiveWeapons.Select(Pair),
        ];

        static PairData Pair(BaseWeapon weapon) => new(weapon.ID, weapon.Level);
    }

    protected override void UpdateHeadBar()
    {
        if (HpBar == null)
            return;
        HpBar.SetState(_hp > 0 ? MathF.Max(_hp, _maxHp * LeastSeen) : 0, _maxHp);
        HpBar.fill.Picture = IsEndangered ? EndangeredBar : HealthyBar;
        if (Ring != null)
            Ring.Tint = IsEndangered ? Endangered : Color.White;
    }
}
