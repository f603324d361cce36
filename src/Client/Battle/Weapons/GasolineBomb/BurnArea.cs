namespace Gloamfield.Client.Battle.Weapons.GasolineBomb;

/// <summary>Ground that burns, and may spread while it does.</summary>
public sealed class BurnArea : LastingArea
{
    private float _growth; // units of its diameter a second

    public void InitGasolineBomb(GasolineBombWeapon weapon)
    {
        InitBaseData(weapon);
        InitArea(weapon.range, weapon.dmgInterval);
        _growth = (weapon.ToSize - 1) * range / duration;
    }

    protected override void OnUpdated(float seconds)
    {
        if (_growth > 0)
            SetScale(range += _growth * seconds);
    }
}
