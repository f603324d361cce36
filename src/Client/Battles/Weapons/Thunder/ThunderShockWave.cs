namespace Gloamfield.Client.Battles.Weapons.Thunder;

/// <summary>A ring that runs outwards and hits everybody it passes.</summary>
public sealed class ThunderShockWave : DamageCollision
{
    /// <summary>Its diameter in the end.</summary>
    public float ToSize = 10;

    /// <summary>Seconds until then.</summary>
    public float Time = 0.25f;

    public void InitShockWave(SuperThunderWeapon weapon)
    {
        modifySize = false;
        InitBaseData(weapon);
        SetHitShare(weapon.shockWaveDmg);
        SetScale(1);
        AutoKillTweener(Stage.Tweens.Scale(Transform, ToSize * weapon.AreaRangeRate, Time).OnDone(this, static ring => ring.DestoryThis()));
    }
}
