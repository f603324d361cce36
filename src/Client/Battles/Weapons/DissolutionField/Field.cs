namespace Gloamfield.Client.Battles.Weapons.DissolutionField;

/// <summary>The circle itself. It stays with its weapon, and so with the hero.</summary>
public sealed class Field : DamageArea
{
    public void InitDissolutionField(DissolutionFieldWeapon weapon)
    {
        InitBaseData(weapon);
        InitArea(weapon.range, weapon.Interval);
    }

    public void UpdateRange(float diameter)
    {
        range = diameter;
        SetScale(diameter);
    }

    protected override void OnLateUpdated(float seconds)
    {
        if (!owner.IsDead) // or it would eat a boss while the player thinks about a revive
            UpdateArea(seconds);
    }
}
