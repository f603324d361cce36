namespace Gloamfield.Client.Battles.Weapons.GasolineBomb;

/// <summary>Ground that burns, and may spread while it does.</summary>
public sealed class BurnArea : LastingArea
{
    /// <summary>A part that begins as large as it was drawn, however wide the fire is.</summary>
    public Transform? notScaleObj;

    private float _growth; // units of its diameter a second

    public void InitGasolineBomb(GasolineBombWeapon weapon)
    {
        InitBaseData(weapon);
        InitArea(weapon.range, weapon.dmgInterval);
        if (notScaleObj != null)
            notScaleObj.LocalScale = Vector2.One / range;
        _growth = (weapon.ToSize - 1) * range / duration;
    }

    protected override void OnUpdated(float seconds)
    {
        if (_growth > 0)
            SetScale(range += _growth * seconds);
    }
}
