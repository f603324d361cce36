using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons;

/// <summary>Hits whom it touches: once, when the touch begins, or again and again while it lasts.</summary>
public class DamageCollision : BaseWeaponEntity, ITriggerEnter, ITriggerStay, ICollisionEnter
{
    /// <summary>An effect on everybody whom it hits; none unless the template names one.</summary>
    public string HitEffectRes = "";

    /// <summary>The first hit ends it.</summary>
    protected bool HitDestory { get; set; }

    /// <summary>Its hits are counted.</summary>
    protected bool usePassthough { get; set; }

    /// <summary>Hits left.</summary>
    protected int passthrough { get; set; }

    /// <summary>It hits as long as it touches.</summary>
    protected bool StayDamage { get; set; }

    protected float StayDamageInterval { get; set; } = 0.25f;

    public void OnTriggerEnter(Collider own, Collider other)
    {
        if (StayDamage || !IsTarget(other))
            return;
        CustomTriggerEnter(other);
        Hit(other, null);
    }

    public void OnTriggerStay(Collider own, Collider other)
    {
        if (StayDamage && IsTarget(other) && other.Object.Get<IAtkable>() is { } target && target.CheckDamageTime(StayDamageInterval))
            HitEvent(target, null);
    }

    public void OnCollisionEnter(Collider own, Collider other, in Contact contact)
    {
        if (IsTarget(other))
            Hit(other, contact);
    }

    /// <summary>Ends it from outside, as a bomb does with enemy fire: nothing comes of it any more.</summary>
    public virtual void Destoryexternal() => DestoryThis();

    protected virtual void DestoryThis()
    {
        IsInit = false;
        BattleEntityPool.Release(this);
    }

    /// <summary>Lets some of its time pass, and ends it when none is left.</summary>
    protected bool RunsOut(float seconds)
    {
        duration -= seconds;
        if (duration >= 0)
            return false;
        DestoryThis();
        return true;
    }

    /// <summary>It touches something with the tag of its targets, whether that can be hit or not.</summary>
    protected virtual void CustomTriggerEnter(Collider other) { }

    private bool IsTarget(Collider other) => actorTag != "" && other.Object.Tag == actorTag;

    private void Hit(Collider other, Contact? contact)
    {
        if (other.Object.Get<IAtkable>() is not { } target)
            return;
        var endsNow = HitDestory; // the hit may change it
        HitEvent(target, contact);
        SimplePlayEffect(HitEffectRes, other.Object.Transform.Position);
        if (contact == null)
            ProcessActor(other, target);
        ProcessPassthrough(endsNow);
    }

    private void ProcessPassthrough(bool endsNow)
    {
        if (!endsNow && !usePassthough)
            return;
        if (!usePassthough || passthrough-- <= 1)
            DestoryThis();
    }
}
