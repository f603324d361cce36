using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>A blow on marked ground.</summary>
public sealed class EnemyAreaInstantData : EnemyWeaponData
{
    public AreaInstantType AreaType;

    /// <summary>The radius, or a rectangle's length.</summary>
    public float shapeX;

    /// <summary>A rectangle's width, or a sector's whole opening in degrees.</summary>
    public float shapeY;

    /// <summary>Aimed at the hero; else a circle lies around the enemy. Rectangles and sectors need it.</summary>
    public bool targetRound;

    /// <summary>What is seen of the blow runs along the rectangle.</summary>
    public bool RectShapeEffectMove;

    /// <summary>The mark goes along with the enemy, and turns after the hero until the aim is locked.</summary>
    public bool WarningFollow;

    public StrikeArea Area => new(AreaType, shapeX, shapeY);

    protected override void OnLoaded()
    {
        Need(DmgParams[0]);
        Need(shapeX);
        if (AreaType != AreaInstantType.Circular)
            Need(shapeY);
    }
}
