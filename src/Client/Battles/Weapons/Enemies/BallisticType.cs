namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>How an enemy's shot flies.</summary>
public enum BallisticType
{
    /// <summary>Straight on.</summary>
    Normal,

    /// <summary>Always towards the hero.</summary>
    Tracking,

    /// <summary>In a spiral around its beginning.</summary>
    Curve,

    /// <summary>Bends towards the hero, but slowly.</summary>
    CurveTracking,
}
