namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>A leap. Its range is the width of the mark where it lands, its speed that of the mark.</summary>
public sealed class EnemyJumpData : EnemyWeaponData
{
    public float JumpHeight = 10;

    /// <summary>Seconds up, and as many down.</summary>
    public float JumpTime = 1;

    protected override void OnLoaded()
    {
        Need(DmgParams[0]);
        Need(Range[0]);
    }
}
