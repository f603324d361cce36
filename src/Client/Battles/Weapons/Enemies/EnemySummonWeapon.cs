using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>Calls others to the field, one in each step; each is announced where it will appear.</summary>
public sealed class EnemySummonWeapon : EnemyBaseWeapon<EnemySummonData>
{
    private readonly Queue<(DREnemy Row, Vector2 Place)> _announced = new(); // all take equally long, so they come in this order
    private DRWaves _wave = null!; // of the life in which it calls: its owner may be somebody else by the time they come
    private int _waiting;
    private Action? _appear;

    public override WeaponType GetWeaponType() => WeaponType.EnemySummon;

    protected override void Emitter()
    {
        if (data == null)
            return;
        WindUp(slowFor: data.UseTime[0], mayHold: false);
        ReleaseAfter(data.UseTime[0]);
        _waiting += data.SummonAmount;
    }

    protected override void OnLateUpdated(float seconds)
    {
        if (_waiting == 0 || !MayStrike)
            return;
        _waiting--;
        if (Utils.Table.Load<DREnemy>(data!.SummonID) is not { } row || ResName == "" || FindPlace() is not { } place)
            return;
        if (BattleEntityPool.Get<Effect>(ResName, BattleEntityPool.EntityType.Effect) is not { } announcement)
            return;
        Battle.Instance.Spawn.EnemyAmout++;
        _wave = ((Enemy)Owner).wavesTable;
        _announced.Enqueue((row, place));
        announcement.SetEffect(place);
        announcement.SetHitEvent(_appear ??= Appear);
    }

    private Vector2? FindPlace()
    {
        if (data!.FixeSummon)
            return Utils.RandomRectPos(data.MinRange, data.MaxRange, Owner.WPosition + data.FixedPos);
        var walls = Battle.Instance.FencePos;
        return walls == Vector2.Zero ? null : walls + Utils.RandomPosInRange(data.MaxRange, data.MinRange);
    }

    private void Appear()
    {
        var (row, place) = _announced.Dequeue();
        if (BattleEntityPool.Get<Enemy>(row.Model, BattleEntityPool.EntityType.Enemy) is not { } enemy)
        {
            Battle.Instance.Spawn.EnemyAmout--;
            return;
        }

        enemy.SetPosition(place);
        enemy.SetData(row, _wave, ActorType.EnemySummon, Vector2.Zero);
    }
}
