/*
 * Applies the level's rules to an enemy's values at the start of each life and lets its attack
 * grow afterwards. SetData first writes the plain values, then ResetLevelBuffs clears what the
 * last life left, and InitLevelBuffData works on the fresh numbers before the health bar is set
 * up. Update1S later uses the growth rate stored there.
 */
namespace Gloamfield.Client.Battles.Actors;

// What the level's rules make of an enemy.
public sealed partial class Enemy
{
    private const int GrowthSeconds = 30;
    private const int StrongerEvery = 20;

    private float _atkUpRate30S;
    private float _atkUpTime;
    private float _collisionAtkUp;
    private int _levelBuffDeadSkill;

    /// <summary>
    /// Growth compounds and is cut to a whole number: with a rate of 0.5 an attack of 50 becomes 75
    /// after 30 seconds and 112 after 60.
    /// </summary>
    protected override void Update1S(float seconds)
    {
        if (_atkUpRate30S <= 0)
            return;
        _atkUpTime += seconds;
        if (_atkUpTime < GrowthSeconds)
            return;
        _atkUpTime = 0;
        _atk = (int)(_atk + _atkUpRate30S * _atk);
    }

    private void ResetLevelBuffs()
    {
        _atkUpRate30S = _atkUpTime = _collisionAtkUp = enemyBulletDmgUp = 0;
        _levelBuffDeadSkill = 0;
        neverRetreat = false;
    }

    private void InitLevelBuffData()
    {
        foreach (var buff in Battle.Instance.levelBuff.Datas)
        {
            // Its meaning depends on the rule: mostly a percentage, so 50 becomes 0.5, but a plain
            // factor for GrowingCrises and a skill id for GiveDyingKicks.
            var value = buff.Param1;
            switch (buff.type)
            {
                case LevelBuffType.GunHardHide:
                    SetData(ActorAttribute.BulletShapeRate, AttriOriginType.Type.LevelCopy, value);
                    break;
                case LevelBuffType.CrossFire:
                    enemyBulletDmgUp = value / 100;
                    break;
                case LevelBuffType.DangerEverywhere:
                    _atkUpRate30S = value / 100;
                    break;
                // An enemy that fails the condition matches no other case and stays as it is.
                case LevelBuffType.GrowingCrises when GetActorType == ActorType.EnemyNormal && IsEveryTwentieth():
                    MultiplyHp(value);
                    break;
                case LevelBuffType.VeteranSoldiers when GetActorType is ActorType.EnemyElite or ActorType.EnemyEliteEx:
                    MultiplyHp(2);
                    _atk *= 2;
                    break;
                case LevelBuffType.Rage:
                    _speed += _speed * value / 100;
                    break;
                case LevelBuffType.Evolution:
                    MultiplyHp(value / 100 + 1);
                    _atk = (int)((value / 100 + 1) * _atk);
                    break;
                case LevelBuffType.SuperDefense:
                    SetShildValue((int)value);
                    break;
                case LevelBuffType.GiveDyingKicks:
                    _levelBuffDeadSkill = (int)value;
                    break;
                case LevelBuffType.SuperImpact:
                    _collisionAtkUp = value / 100;
                    break;
                case LevelBuffType.NeverRetreat:
                    neverRetreat = true;
                    break;
            }
        }
    }

    /// <summary>
    /// Zero needs its own test, because 0 % 20 is 0 too; the hits are 20, 40, 60 and so on.
    /// </summary>
    private static bool IsEveryTwentieth() => Battle.Instance.TotalNormalEnemyCount is > 0 and var count && count % StrongerEvery == 0;

    /// <summary>
    /// Starts from the maximum and fills health up to it, so several rules multiply: 100 by 2 and
    /// then by 1.5 gives 300.
    /// </summary>
    private void MultiplyHp(float factor) => _hp = _maxHp = (int)(factor * _maxHp);
}
