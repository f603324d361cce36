using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>What weapons can hit: actors, and crates that break.</summary>
public interface IAtkable
{
    ActorType GetActorType { get; }

    /// <summary>Gives it a buff by its id.</summary>
    void AddBuffCustom(ActorBase attacker, int buffId);

    /// <summary>A hit of a given amount.</summary>
    /// <returns>The damage done.</returns>
    int TakeDamage(ActorBase attacker, int damage, BaseWeapon? weapon);

    /// <summary>A hit with all that the weapon does: sound, buff, knock-back.</summary>
    /// <returns>The damage done.</returns>
    int TakeDamage(ActorBase attacker, BaseWeapon weapon, float share = 1);

    /// <summary>Whether something that hurts again and again may do so now. All such things share the interval.</summary>
    bool CheckDamageTime(float interval);

    /// <summary>The tween carries the target, and ends with it.</summary>
    void AddTweener(Tween tween);
}
