/*
 * Runs the hero's timed effects and keeps track of the nearest enemy. Update1S heals him, raises
 * _atkUpRate, which Atk multiplies in, and hurts him for standing still where a rule says so.
 */
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Battles.Actors;

// What goes on by itself while the hero fights.
public sealed partial class Hero
{
    private const int RegenerationSeconds = 5;
    private const float MayStandSeconds = 2;

    private float _curAddHpTick;
    /// <summary>
    /// Counts the steps of the ramp since the last reset.
    /// </summary>
    private float _notHurtTime;
    private float _atkUpRate = 1;
    private float _nearestDist;

    /// <summary>An enemy says where it is, for weapons that aim at the nearest.</summary>
    public void UpdateNearstEnemy(Enemy enemy)
    {
        if (enemy.IsDead)
            return;
        var distance = Vector2.Distance(enemy.WPosition, WPosition);
        // The present target passes even when it has moved away, so that its distance stays
        // current. If it goes from 3 to 7, another enemy at 5 can then take its place.
        if (NearestEnemy is { IsDead: false, poolState: false } && NearestEnemy != enemy && distance >= _nearestDist)
            return;
        NearestEnemy = enemy;
        _nearestDist = distance;
    }

    protected override void CustomUpdate(float seconds)
    {
        if (Horizontal != 0)
        {
            var side = Horizontal > 0 ? Vector2.UnitX : -Vector2.UnitX;
            foreach (var weapon in weaponControl.equWeapons)
                weapon.Direction = side;
        }

        foreach (var effect in _movingDisEqulist)
            effect.UpdateMoveDis();
        UpdateGod();
    }

    protected override void Update1S(float seconds)
    {
        if (Battle.Instance.GameOver || IsDead)
            return;
        UpdateEquipmentEffect1S();
        Regenerate(seconds);
        // Each step is larger than the last: with 0.5 the rate goes 1, 1.5, 2.5, 4, and a maximum
        // of 4 ends it there.
        if (_notHurtAtkUp > 0 && _atkUpRate < _maxAtkUpRate)
            _atkUpRate += _notHurtAtkUp * ++_notHurtTime;
        if (_keepWalkingLoseHp > 0 && Stage.Clock.GameTime - lastMoveTime > MayStandSeconds)
            Hurt((int)(_keepWalkingLoseHp * MaxHp), 0);
    }

    private void Regenerate(float seconds)
    {
        _curAddHpTick += seconds;
        if (_curAddHpTick < RegenerationSeconds)
            return;
        // Subtracting keeps the surplus: 5.5 leaves 0.5 for the next round.
        _curAddHpTick -= RegenerationSeconds;
        var amount = GetAdditionRatioAdd(_maxHp, PassiveType.AddHpP5S);
        if (amount > 0 && _hp < _maxHp)
            RecoveryHp((int)MathF.Ceiling(amount));
    }

    private void ResetAttackRamp()
    {
        // Both go back together; a count left at 3 would make the next step four times
        // _notHurtAtkUp.
        _notHurtTime = 0;
        _atkUpRate = 1;
    }
}
