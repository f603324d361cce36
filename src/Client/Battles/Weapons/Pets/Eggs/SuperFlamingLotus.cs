namespace Gloamfield.Client.Battles.Weapons.Pets.Eggs;

/// <summary>Its flames spray sparks in a spiral, and nobody stops those.</summary>
public sealed class SuperFlamingLotus : FlamingLotus
{
    private const int Everybody = 9999;

    protected override void WeaponInit() => Passthrough = Everybody;
}
