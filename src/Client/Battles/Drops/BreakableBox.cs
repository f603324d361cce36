using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Battles.Drops;

/// <summary>A box that weapons must break: they hit it like an enemy, and how hard makes no difference.</summary>
public abstract class BreakableBox : DropBase, IAtkable
{
    private const int DistanceCheckSteps = 5;

    private double _goneAt;

    public ActorType GetActorType => ActorType.SceneItem;

    public int TakeDamage(ActorBase attacker, int damage, BaseWeapon? weapon)
    {
        if (Object.Active) // a second blow in the same step finds it broken
            BeHit();
        return 0;
    }

    public int TakeDamage(ActorBase attacker, BaseWeapon weapon, float share = 1) => TakeDamage(attacker, 0, weapon);

    public bool CheckDamageTime(float interval) => true;

    public void AddBuffCustom(ActorBase attacker, int buffId) { }

    public void AddTweener(Tween tween) { }

    public override void DestoryDropObj()
    {
        Battle.Instance.DeleteBrokenItem(this);
        base.DestoryDropObj();
    }

    protected abstract void BeHit();

    protected override void Init()
    {
        picktype = PickType.Broken;
        Battle.Instance.AddBrokenItem(this);
    }

    protected override void ProcessEvent() { }

    /// <summary>Breaks, and with some luck something was in it.</summary>
    protected void Scatter()
    {
        ActorEntity.SimplePlayEffect("Puff", TF.Position);
        if (Utils.Probability(Battle.Instance.brokenBoxDropProbability, 100))
            Battle.Instance.BoxDropItem(table.DropId, TF.Position);
        DestoryDropObj();
    }

    /// <summary>Gives it so many seconds from now on.</summary>
    protected void Stay(float seconds) => _goneAt = Stage.Clock.GameTime + seconds;

    /// <summary>Goes when the hero has kept away for too long.</summary>
    protected void LeaveWhenAlone(float distance, float seconds)
    {
        if (Stage.Clock.StepCount % DistanceCheckSteps != 0 || !Battle.Instance.CheckHeroVaild)
            return;
        if (Vector2.Distance(Battle.Instance.controlHero.WPosition, TF.Position) <= distance)
            Stay(seconds);
        else if (Stage.Clock.GameTime > _goneAt)
            DestoryDropObj();
    }
}
