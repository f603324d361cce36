namespace Gloamfield.Client.Battles.Weapons.BaseballBat;

/// <summary>One swing. It stays with its weapon and is there only while it swings: whoever it meets then is hit once.</summary>
public sealed class Bat : DamageCollision
{
    public SceneObject normal = null!;
    public SceneObject Ex = null!;

    /// <summary>Seconds of an ordinary swing.</summary>
    public float normalTime = 0.1f;

    /// <summary>Seconds of a full circle.</summary>
    public float exTime = 0.1f;

    private float _left;

    public void InitBaseballBat(BaseballBatWeapon weapon)
    {
        InitBaseData(weapon);
        normal.Active = !weapon.CircleAtk;
        Ex.Active = weapon.CircleAtk;
        _left = weapon.CircleAtk ? exTime : normalTime;
        SetVisible(true);
    }

    protected override void OnUpdated(float seconds)
    {
        _left -= seconds;
        if (_left <= 0)
            SetVisible(false);
    }
}
