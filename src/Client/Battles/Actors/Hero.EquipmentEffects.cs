/*
 * Connects moments of a battle with the effects of equipment, accessories and pets.
 * InitEquipEffect fills EquEff; after that each moment, such as a crit, a hit, a kill or a broken
 * shield, looks up effects by condition or type and triggers them, and a missing effect simply
 * does nothing. Effects tied to a health level are checked by UpdateEquipmentEffect1S and held
 * until Over. _answersBuff keeps buffs given in answer to a buff from setting off further answers.
 */
using Gloamfield.Client.Battles.Equipment;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Time;

namespace Gloamfield.Client.Battles.Actors;

// The moments at which the hero's equipment, accessories and pets act.
public sealed partial class Hero
{
    /// <summary>
    /// Unlocked flags by weapon id; a weapon without an entry has unlocked nothing.
    /// </summary>
    private readonly Dictionary<int, bool[]> _weaponSpecialEffDatas = [];
    /// <summary>
    /// One slot is enough, as the query has to tell only whether any enemy is near.
    /// </summary>
    private readonly Collider[] _around = new Collider[1];
    private List<EquipmengEffData> _movingDisEqulist = [];
    private List<EquipmengEffData> _movingEqulist = [];
    private EquipmengEff? _equipmentEff;
    /// <summary>
    /// Shared by GetInvincibleState and GetInspireBuff, so an answer in one also silences the
    /// other.
    /// </summary>
    private bool _answersBuff;

    public EquipmengEff EquEff => _equipmentEff ??= new EquipmengEff(this);

    // What effects do to the hero

    /// <summary>Shots hurt less by so many percent, until they have worn that off.</summary>
    public void SetBulletDmgEquipEff(float rate, float reduce) => BulletDmgEquipEff = (rate, reduce);

    /// <summary>A weapon can do more when it is next set up.</summary>
    public void UnLockWeaponSpecialEff(int weaponId, bool[] flags)
    {
        // The first call fixes the length of the array, so later flags for the same weapon must
        // not be longer. A new array is made so that the caller's own is not changed.
        if (!_weaponSpecialEffDatas.TryGetValue(weaponId, out var unlocked))
            _weaponSpecialEffDatas[weaponId] = unlocked = new bool[flags.Length];
        // Flags are only ever added: true, false followed by false, true leaves both true.
        for (var i = 0; i < flags.Length; i++)
            unlocked[i] |= flags[i];
    }

    public override bool[]? GetWeaponSpecialEff(int weaponId) => _weaponSpecialEffDatas.GetValueOrDefault(weaponId);

    // Moments in a fight

    /// <summary>Food was eaten.</summary>
    public void PickFood()
    {
        if (EquEff.GetData(EquipmentEffCondition.PickFood, EquipmentEffType.Buff) is { } cheering)
            buff.AddBuff(cheering.Table.BuffList, this);
        EquEff.GetData(EquipmentEffCondition.PickFood, EquipmentEffType.ShockWave)?.ShockWave();
    }

    /// <summary>
    /// The buff goes to the one that was hit, with the hero as its giver.
    /// </summary>
    public override void HappenCrit(ActorBase target)
    {
        if (EquEff.GetData(EquipmentEffCondition.Crit, EquipmentEffType.Buff) is { } effect)
            target.AddBuff(effect.Table.BuffList, this);
    }

    public override void BulletHurtEvent()
    {
        // Once the reduction has worn off to 0, bullets no longer set off the shock wave.
        if (BulletDmgEquipEff.Rate > 0)
            EquEff.GetData(EquipmentEffType.SuperShockWave)?.SuperShockWave();
    }

    /// <summary>
    /// Param1 is the step in percent of the enemy's health, Param2 the percent of damage added per
    /// step. Without the effect both are 0, which Enemy.TakeDamage takes as no bonus.
    /// </summary>
    public override float HitDmgUpByHpValue(out float perHp)
    {
        var row = EquEff.GetData(EquipmentEffType.HitDmgUp)?.Table;
        perHp = row?.Param1 ?? 0;
        return row?.Param2 ?? 0;
    }

    /// <summary>
    /// Param1 is the number of extra hits, cut to a whole number, and Param2 their share in
    /// percent. Enemy.TakeDamage uses them against enemies at full health.
    /// </summary>
    public override float AdditionalDamage(out int count)
    {
        var row = EquEff.GetData(EquipmentEffType.AdditionalDamage)?.Table;
        count = (int)(row?.Param1 ?? 0);
        return row?.Param2 ?? 0;
    }

    protected internal override void GetInvincibleState()
    {
        if (_answersBuff)
            return;
        _answersBuff = true; // what it gives may make invincible, too
        foreach (var effect in EquEff.Datas)
        {
            if (effect is { Confition: EquipmentEffCondition.Invincible, EffType: EquipmentEffType.Buff })
                buff.AddBuff(effect.Table.BuffList, this);
        }

        _answersBuff = false;
    }

    protected override void GetInspireBuff(DRBuff row)
    {
        if (_answersBuff || EquEff.GetData(EquipmentEffCondition.GetBuff, EquipmentEffType.Buff) is not { } effect)
            return;
        _answersBuff = true; // what it gives may cheer on, too
        AddBuff(effect.Table.BuffList, this);
        _answersBuff = false;
    }

    /// <summary>
    /// The three lookups are independent, so a broken shield can set off all of them.
    /// </summary>
    protected override void ShildDestory()
    {
        if (EquEff.GetData(EquipmentEffCondition.KillEnemyCount, EquipmentEffType.ShieldBuff) is { } earned)
            AddBuff(earned.Table.BuffList, this);
        if (EquEff.GetData(EquipmentEffCondition.KillEliteBoss, EquipmentEffType.ShieldBuff) is { } won)
            AddBuff(won.Table.BuffList, this);
        EquEff.GetData(EquipmentEffCondition.KillEliteBoss, EquipmentEffType.ShieldShockWave)?.ShockWave();
    }

    /// <summary>
    /// Passes the length of a physics step, so it has to be called once per step for the effects to
    /// count time rightly.
    /// </summary>
    protected override void MovingUpdate()
    {
        foreach (var effect in _movingEqulist)
            effect.UpdateMove(Clock.PhysicsStep);
    }

    private void InitEquipEffect(HeroModel model)
    {
        foreach (var id in StandaloneGame.Instance?.TestEquipEffID ?? [])
            EquEff.AddEquEff(id, AttriOriginType.Type.Equip);
        foreach (var id in model.equipmentEffs)
            EquEff.AddEquEff(id, AttriOriginType.Type.Equip);
        foreach (var id in model.accessoryEffs)
            EquEff.AddEquEff(id, AttriOriginType.Type.Accssory);
        foreach (var id in model.petEffs)
            EquEff.AddEquEff(id, AttriOriginType.Type.Pet);
        // Looked up after all the loops, so that effects from every source are in the lists.
        _movingDisEqulist = EquEff.GetDataByCondition(EquipmentEffCondition.MovingDis);
        _movingEqulist = EquEff.GetDataByCondition(EquipmentEffCondition.Moving);
    }

    /// <summary>Adds what a piece of equipment does.</summary>
    private void AddEquipmentEffects(int equipmentId)
    {
        // An id without a table row adds nothing.
        foreach (var id in Utils.Table.Load<DREquipment>(equipmentId)?.EquipmentEff ?? [])
            EquEff.AddEquEff(id, AttriOriginType.Type.Equip);
    }

    private void UpdateEquipmentEffect1S()
    {
        // The float keeps the division from being cut to whole numbers: 45 of 90 gives 50.
        var health = 100f * _hp / MaxHp;
        var healthy = EquEff.GetSingleDataByCondition(EquipmentEffCondition.HPGreater);
        var weak = EquEff.GetSingleDataByCondition(EquipmentEffCondition.HpLess);
        // Comparing with null is false, so a missing effect counts as not met. That is why the
        // calls of Hold below may rely on a value. With limits of 70 and 30, a health of 50 meets
        // neither.
        var (isHealthy, isWeak) = (health >= healthy?.Table.Param1, health <= weak?.Table.Param1);

        // What ends comes first: both may give the same buff, and the one must not take away what the other has just given.
        if (!isHealthy)
            healthy?.Over();
        if (!isWeak)
            weak?.Over();
        if (isHealthy)
            Hold(healthy!);
        if (isWeak)
            Hold(weak!);
        CheckAroundEnemy();
    }

    /// <summary>Has the buffs of an effect until it is over.</summary>
    private void Hold(EquipmengEffData effect)
    {
        // The check runs every second, but the buff is given once for each stretch in which the
        // condition holds.
        if (effect.InUse)
            return;
        effect.Trigger(effect.Table.BuffList);
        buff.AddBuff(effect.Table.BuffList, this);
    }

    /// <summary>Death takes all buffs: whatever held one gives it anew in the next life.</summary>
    private void EndHeldEffects()
    {
        // Without this an effect would still count as in use after a revive, and Hold would not
        // give its buff again.
        foreach (var effect in EquEff.Datas)
            effect.Over();
    }

    private void CheckAroundEnemy()
    {
        // Param1 is the radius around the hero. The buff is given anew at each check while an
        // enemy is inside.
        if (EquEff.GetSingleDataByCondition(EquipmentEffCondition.EnemyAround) is { } pressed
            && Stage.Physics.OverlapCircle(WPosition, pressed.Table.Param1, Const.Layer.EnemyLayerMask, _around) > 0)
            buff.AddBuff(pressed.Table.BuffList, this);
    }

    /// <summary>A hit has come, even if a shield took it.</summary>
    private void BeHurt(int dealt)
    {
        // Hurt effects answer even when dealt is 0; the amount matters to HpLose alone.
        foreach (var effect in EquEff.Datas)
        {
            if (effect.Confition == EquipmentEffCondition.Hurt)
                effect.Hurt();
            else if (effect is { Confition: EquipmentEffCondition.HpLose, EffType: EquipmentEffType.Attribute })
                effect.HpLose(dealt);
        }
    }

    /// <summary>
    /// Elites and bosses feed one group of effects and normal enemies another; a kill of any other
    /// type, such as a summoned enemy, sets off nothing.
    /// </summary>
    private void KillEnemyEquipEff(ActorType type, Vector2 position)
    {
        if (type is ActorType.EnemyElite or ActorType.EnemyEliteEx or ActorType.EnemyBoss)
        {
            foreach (var effect in EquEff.Datas)
            {
                if (effect.Confition == EquipmentEffCondition.KillEliteBoss)
                    effect.KillBossOrElite();
            }
        }
        else if (type == ActorType.EnemyNormal)
        {
            foreach (var effect in EquEff.Datas)
            {
                if (effect.Confition == EquipmentEffCondition.KillEnemyCount)
                    effect.UpdatekillEnemyCount();
            }

            EquEff.GetData(EquipmentEffCondition.KillEnemy, EquipmentEffType.RangeDmg)?.RangeDmg(position);
            // Unlike the damage and the buff around it, the field must be Valid first, and Trigger
            // is told Param3 before the field is laid at the place of the kill.
            if (EquEff.GetData(EquipmentEffCondition.KillEnemy, EquipmentEffType.MagicField) is { Valid: true } field)
            {
                field.Trigger(field.Table.Param3);
                field.MagicField(position, null);
            }

            if (EquEff.GetData(EquipmentEffCondition.KillEnemy, EquipmentEffType.Buff) is { } cheering)
                AddBuff(cheering.Table.BuffList, this);
        }
    }

    /// <summary>Equipment may bring the hero back, so often in a battle.</summary>
    private bool UseEquipmentRevive()
    {
        // The value is the number of revives allowed. With 1 and none used, 1 <= 0 is false and
        // the hero rises; next time 1 <= 1 ends it, as does a value of 0.
        if ((int)EquEff.GetValue(EquipmentEffType.Resurrection, out var healthRate) <= Battle.Instance.EquipResurrectionCount)
            return false;
        Battle.Instance.EquipResurrectionCount++;
        Battle.Instance.Resurrection(ResurrectionType.Equip, healthRate);
        // Tells OnDead to leave out the falling sound and the revive page.
        return true;
    }
}
