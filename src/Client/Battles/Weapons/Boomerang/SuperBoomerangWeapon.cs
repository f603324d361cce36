namespace Gloamfield.Client.Battles.Weapons.Boomerang;

/// <summary>Lets a ring of blades go that turns where it began and grows until it fades. Its speed is in turns a second.</summary>
public sealed class SuperBoomerangWeapon : BaseWeapon
{
    public SuperBoomerangData data = null!;

    /// <summary>What joins the first two blades with its second special effect.</summary>
    public string LindRes = "LinkEffect";

    private bool _link;

    public override WeaponType GetWeaponType() => WeaponType.SuperBoomerang;

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level];
    }

    protected override void SpecialEffect2() => _link = true;

    protected override void Emitter()
    {
        var first = Shoot(0);
        var second = Amount > 1 ? Shoot(MathF.Tau / Amount) : null;
        for (var i = 2; i < Amount; i++)
            Shoot(MathF.Tau / Amount * i);
        if (_link && first != null && second != null)
            Launch<LinkLine>(LindRes, Vector2.Zero)?.InitWeapon(this, first, second);
    }

    private SuperBoomerang? Shoot(float rad)
    {
        PlayMultipleEmitSound();
        var blade = Launch<SuperBoomerang>(ResName, TF.Position);
        blade?.InitSuperBoomerang(this, rad);
        return blade;
    }
}
