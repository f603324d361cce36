namespace Gloamfield.Client.Battles.Weapons.Brick;

/// <summary>Throws its bricks straight out like the rays of a star, or lets them wind outwards. Its speed is in units a second.</summary>
public sealed class SuperBrickThrowWeapon : BrickThrowWeapon
{
    private bool _screw;

    public override WeaponType GetWeaponType() => WeaponType.SuperBrick;

    protected override void SpecialEffect2() => _screw = true;

    protected override void Emitter()
    {
        for (var i = 0; i < Amount; i++)
        {
            var brick = NextBrick();
            if (_screw)
                brick?.InitScrewSuperBrick(this, MathF.Tau / Amount * i);
            else
                brick?.InitSuperBrick(this, Transform.Direction(360f / Amount * i));
        }
    }
}
