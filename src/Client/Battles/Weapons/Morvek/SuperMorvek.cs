/*
 * Keeps the blade on the hero and turns it until its angle is used up or the weapon is unequipped,
 * then stops the sound that the weapon's Emitter began.
 */
namespace Gloamfield.Client.Battles.Weapons.Morvek;

/// <summary>A blade that turns clockwise around the hero, once over its angle.</summary>
public sealed class SuperMorvek : DamageCollision
{
    private SuperMorvekWeapon _weapon = null!;
    private float _left; // degrees

    public void InitSuperMorvekData(SuperMorvekWeapon weapon)
    {
        _weapon = weapon;
        InitBaseData(weapon);
        _left = weapon.RotAngle;
        // Degrees a second here: 60 degrees in 0.5 seconds make 120.
        speed = _left / duration;
        Transform.LocalRotation = -Utils.RandomFloat(0, 180);
    }

    protected override void OnPhysicsStep(float seconds)
    {
        WPosition = _weapon.TF.Position;
        Transform.LocalRotation -= speed * seconds;
        _left -= speed * seconds;
        if (_left >= 0 && _weapon.IsEquip)
            return;
        _weapon.ReleaseContinueSound();
        DestoryThis();
    }
}
