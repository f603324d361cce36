using System.Runtime.CompilerServices;

namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>What an enemy's attack can do and how it is announced. Enemies' weapons have one level.</summary>
public abstract class EnemyWeaponData : BaseWeaponScriptableData
{
    /// <summary>The enemy stands still while it winds up.</summary>
    public bool Hold;

    /// <summary>The share of its speed that the enemy loses for the attack.</summary>
    public float SlowRatio;

    /// <summary>Seconds from the beginning of the attack to the blow.</summary>
    public float warningTime;

    /// <summary>Seconds before the blow from which on the aim no longer follows the hero.</summary>
    public float unLockTargetTime;

    /// <summary>An enemy that has no such animation goes on as it was, instead of hurrying.</summary>
    public bool ForcePlayAnim;

    /// <summary>How the enemy moves while it winds up.</summary>
    public string AnimName = "";

    /// <summary>How it moves in the second part of the attack, if there is one: a rush, a landing.</summary>
    public string AnimNameEx = "";

    /// <summary>Shots that fly where the attack ends.</summary>
    public EnemyBallisticData? triggerData;

    /// <summary>A place that goes on hurting; empty for none.</summary>
    public string EffectRes = "";

    /// <summary>What is thrown is not turned into its way.</summary>
    public bool FixedSelfAngle;

    /// <summary>Seconds from the beginning of the attack until aim and warning no longer follow the hero; 0 for never.</summary>
    public float LockTime => warningTime > 0 && unLockTargetTime > 0 ? warningTime - unLockTargetTime : 0;

    protected override void OnLoaded() { } // one value is enough

    /// <summary>For a number without which the attack does nothing.</summary>
    protected static void Need(float value, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        if (value <= 0)
            throw new FormatException($"{name.Replace("[0]", "")} is {value}, and so the attack does nothing");
    }
}
