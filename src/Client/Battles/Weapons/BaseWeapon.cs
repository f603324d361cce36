using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.View;

namespace Gloamfield.Client.Battles.Weapons;

/// <summary>
/// A weapon that somebody carries. It fires by itself: a kind of weapon overrides <see cref="GetData"/>, which reads its values for
/// the level, and <see cref="Emitter"/>, which says what happens when the cool-down is over. Stats and firing have their own files.
/// </summary>
public abstract partial class BaseWeapon : GameComponent
{
    // Set in the template

    public WeaponActorType weaponActor;

    /// <summary>How much the hero's passive for range helps this weapon.</summary>
    public float RangeRateModify = 1;

    /// <summary>How much the hero's passive for duration helps this weapon.</summary>
    public float DurationRateModify = 1;

    private ActorBase? _owner;
    private bool _isInit;

    /// <summary>Who carries it; for a pet's weapon its master, whose strength it borrows.</summary>
    public ActorBase Owner => _owner ??= FindOwner();

    public DRWeapon TableData { get; private set; } = null!;

    public int ID => TableData.Id;

    public WeaponGroupType GroupType => (WeaponGroupType)TableData.Type;

    /// <summary>What it throws.</summary>
    public virtual string ResName => TableData.WeaponRes;

    public virtual string ResOtherName => TableData.WeaponResOther;

    /// <summary>Its ground hurts a little, but often.</summary>
    public virtual bool HurtsOverTime => false;

    /// <summary>Its numbers for all levels; a passive has none.</summary>
    public BaseWeaponScriptableData? LevelData { get; private set; }

    /// <summary>0 to 4.</summary>
    public int Level { get; private set; }

    public bool LevMax => Level >= Const.MaxWeaponLevel - 1;

    public bool IsEquip { get; private set; }

    /// <summary>The owner's action bar shows its cool-down.</summary>
    public bool mainWeapon => CoolDownCallback != null;

    /// <summary>Takes the time since the last shot and the time between two.</summary>
    public Action<float, float>? CoolDownCallback { get; private set; }

    /// <summary>The hero's aim.</summary>
    public DirectionInstruct? direction => (Owner as Hero)?.direction;

    /// <summary>Where the hero aims, of length 1.</summary>
    public Vector2 Dir => direction is { } aim && aim.lastDir != Vector2.Zero ? Vector2.Normalize(aim.lastDir) : Direction;

    /// <summary>A fixed way to fire, from the table; zero for none.</summary>
    public Vector2 SkillDirection { get; private set; }

    public bool FixedDir => SkillDirection != Vector2.Zero;

    /// <summary>To which side the hero last walked: (1, 0) or (-1, 0).</summary>
    public Vector2 Direction { get; set; } = Vector2.UnitX;

    /// <summary>All damage done, for the meters.</summary>
    public ulong TotalDamage { get; private set; }

    /// <summary>Common enemies that it kills drop everything twice.</summary>
    public bool DoubleExp { get; protected set; }

    public abstract WeaponType GetWeaponType();

    /// <summary>Binds the weapon to its row and loads its first level.</summary>
    /// <param name="coolDownCallback">Makes it the main weapon.</param>
    public void SetTableData(DRWeapon row, Action<float, float>? coolDownCallback = null)
    {
        TableData = row;
        IsEquip = true;
        knockBack = row.Knockback;
        CoolDownCallback = coolDownCallback;
        if (row.SkillDirection.Count > 1)
            SkillDirection = new Vector2(row.SkillDirection[0], row.SkillDirection[1]);
        GetData();
        WeaponInit();
    }

    public void SetLevel(int level)
    {
        if (level >= Const.MaxWeaponLevel)
            Utils.Debugger.LogWarning("等级已满!逻辑错误 (it has its highest level already)");
        Level = Math.Clamp(level, 0, Const.MaxWeaponLevel - 1);
        GetData();
    }

    /// <returns>False at the top.</returns>
    public bool Levelup()
    {
        if (LevMax)
            return false;
        Level++;
        GetData();
        return true;
    }

    /// <summary>Puts it away for good: another form takes its place.</summary>
    public void UnEquip()
    {
        IsEquip = false;
        CoolDownCallback = null;
        Object.Active = false;
        StopContinueSound();
        ProcessUnEquip();
    }

    public void RecordDamage(int damage) => TotalDamage += (ulong)Math.Max(0, damage);

    /// <summary>Goes on with the count of the weapons that it has replaced.</summary>
    public void InheritNormalDamage(ulong total) => TotalDamage += total;

    /// <summary>Reads the weapon's own values for its level, and hands its asset to <see cref="InitBaseData"/>.</summary>
    protected abstract void GetData();

    /// <summary>Called once, when row and owner are known.</summary>
    protected virtual void WeaponInit() { }

    protected virtual void ProcessUnEquip() { }

    // Each is called once, before the values of the first level are used

    protected virtual void SpecialEffect1() { }

    protected virtual void SpecialEffect2() { }

    protected virtual void SpecialEffect3() { }

    protected void InitBaseData(BaseWeaponScriptableData? data)
    {
        if (data == null)
        {
            Utils.Debugger.LogError("武器数据为空 (it has no numbers)");
            return;
        }

        LevelData = data;
        _dmgParam = data.DmgParams[Level];
        _damage = ScaledAttack();
        _useTime = data.UseTime[Level];
        _cooldown = data.CoolDown[Level];
        _duration = data.Duration[Level];
        _range = data.Range[Level];
        _speed = data.Speed[Level];
        if (_isInit)
            return;
        _isInit = true;
        UpdateSpecialEffects(data);
        if (weaponActor == WeaponActorType.Hero)
            _curCooldown = RealCoolDown - FirstShotAfter;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopContinueSound();
    }

    private void UpdateSpecialEffects(BaseWeaponScriptableData data)
    {
        var unlocked = Owner.GetWeaponSpecialEff(ID);
        if (data.SpecialEffect1 || unlocked?[0] == true)
            SpecialEffect1();
        if (data.SpecialEffect2 || unlocked?[1] == true)
            SpecialEffect2();
        if (data.SpecialEffect3 || unlocked?[2] == true)
            SpecialEffect3();
    }

    private ActorBase FindOwner() => (weaponActor == WeaponActorType.Pet ? Battle.Instance.controlHero : Object.GetAbove<ActorBase>())
        ?? throw new InvalidOperationException($"{this} belongs to no {weaponActor}");
}
