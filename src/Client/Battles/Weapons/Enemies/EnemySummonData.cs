namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>Who is called for help, and where they appear.</summary>
public sealed class EnemySummonData : EnemyWeaponData
{
    public int SummonID;

    public int SummonAmount;

    /// <summary>They come around the enemy; else within the walls of the fight.</summary>
    public bool FixeSummon;

    /// <summary>Half the width around the enemy; the least distance from the middle of the walls.</summary>
    public float MinRange;

    /// <summary>Half the height around the enemy; the greatest distance from the middle of the walls.</summary>
    public float MaxRange;

    /// <summary>From the enemy to the middle of the place around it.</summary>
    public Vector2 FixedPos;

    protected override void OnLoaded()
    {
        Need(SummonID);
        Need(SummonAmount);
    }
}
