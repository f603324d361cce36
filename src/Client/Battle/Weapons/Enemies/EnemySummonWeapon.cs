/*
 * Emitter winds the enemy up and adds to a count of waiting summons; OnLateUpdated works that
 * count off, one a step, while MayStrike holds. Each summon first shows an effect at its place,
 * and the enemy appears there only at the effect's hit event.
 */
using System.Numerics;
using Gloamfield.Client.Battle.Actors;
using Gloamfield.Client.Util;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Battle.Weapons.Enemies;

/// <summary>Calls others to the field, one in each step; each is announced where it will appear.</summary>
public sealed class EnemySummonWeapon : EnemyBaseWeapon<EnemySummonData>
{
    private int _waiting;

    public override WeaponType GetWeaponType() => WeaponType.EnemySummon;

    protected override void Emitter()
    {
        if (data == null)
            return;
        WindUp(slowFor: data.UseTime[0]);
        ReleaseAfter(data.UseTime[0]);
        // Added, not set: 3 more while 2 still wait make 5.
        _waiting += data.SummonAmount;
    }

    protected override void OnLateUpdated(float seconds)
    {
        if (_waiting == 0 || !MayStrike)
            return;
        // Taken off before the checks, so a missing row, name, place or effect costs this summon
        // instead of holding up the next.
        _waiting--;
        if (Utils.Table.Load<DREnemy>(data!.SummonID) is not { } row || ResName == "" || FindPlace() is not { } place)
            return;
        if (BattleEntityPool.Get<Effect>(ResName, BattleEntityPool.EntityType.Effect) is not { } announcement)
            return;
        // Counted before the enemy exists; Appear takes it back when the pool has none.
        Battle.Instance.Spawn.EnemyAmout++;
        // Read now, so that the later callback needn't touch the owner.
        var wave = ((Enemy)Owner).wavesTable;
        announcement.SetEffect(place);
        announcement.SetHitEvent(() => Appear(row, wave, place));
    }

    private Vector2? FindPlace()
    {
        if (data!.FixeSummon)
            return Utils.RandomRectPos(data.MinRange, data.MaxRange, Owner.WPosition + data.FixedPos);
        // A zero fence position counts as no fence: there is no place then, and the summon is
        // dropped.
        var walls = Battle.Instance.FencePos;
        return walls == Vector2.Zero ? null : walls + Utils.RandomPosInRange(data.MaxRange, data.MinRange);
    }

    private static void Appear(DREnemy row, DRWaves wave, Vector2 place)
    {
        if (BattleEntityPool.Get<Enemy>(row.Model, BattleEntityPool.EntityType.Enemy) is not { } enemy)
        {
            Battle.Instance.Spawn.EnemyAmout--;
            return;
        }

        enemy.SetPosition(place);
        enemy.SetData(row, wave, ActorType.EnemySummon, Vector2.Zero);
    }
}
