using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons;

/// <summary>A shot that flies straight on until its way or its time is over.</summary>
public class Ballistic : DamageCollision
{
    private Body _rd2D = null!;

    /// <summary>How far it still flies.</summary>
    protected float destroyDistance { get; set; } = 15;

    /// <summary>Its way counts, not its time.</summary>
    protected bool destoryByDistance { get; set; }

    /// <summary>Of length 1.</summary>
    protected Vector2 Towards { get; set; }

    /// <summary>From here it flies so much farther.</summary>
    public void ChangeInfo(float distance) => destroyDistance = distance;

    /// <summary>Sends it off.</summary>
    /// <param name="fixAngle">It is not turned into its way.</param>
    public void InitData(BaseWeapon weapon, ActorBase shooter, Vector2 towards, bool fixAngle = false)
    {
        InitBaseData(weapon);
        destroyDistance = weapon.Distance;
        HitDestory = weapon.Passthrough < 1;
        usePassthough = !HitDestory;
        passthrough = weapon.Passthrough + 1;
        Towards = towards;
        if (!fixAngle)
            Transform.Right = towards;
        var isHeros = shooter.GetActorType == ActorType.Hero;
        Object.Layer = isHeros ? Const.Layer.WeaponLayer : Const.Layer.EnemyWeaponLayer;
        SetActorType(hitEnemy: isHeros);
        IsInit = true;
    }

    /// <summary>Ends where it is, with what there is to see of that.</summary>
    public void ClearSelf()
    {
        SimplePlayEffect(HitEffectRes, WPosition);
        DestoryThis();
    }

    protected override void OnWoken() => _rd2D = Get<Body>() ?? throw new InvalidOperationException($"{this} has no body");

    protected override void OnPhysicsStep(float seconds)
    {
        if (!IsInit || CheckDestory(seconds))
            return;
        FixedUpdateCustom(seconds);
        if (!IsInit)
            return; // that was its end
        _rd2D.MoveTo(WPosition + Towards * (speed * seconds));
    }

    /// <summary>Steers it, in each physics step.</summary>
    protected virtual void FixedUpdateCustom(float seconds) { }

    /// <summary>Uses up some of its way or its time, and ends it when nothing is left.</summary>
    private bool CheckDestory(float seconds)
    {
        var left = destoryByDistance ? destroyDistance -= speed * seconds : duration -= seconds;
        if (left > 0)
            return false;
        DestoryThis();
        return true;
    }
}
