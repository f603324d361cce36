namespace Gloamfield.Client.Battles.Weapons.Pets.Quills;

/// <summary>Its ring opens a second time, wider, and turns the other way.</summary>
public sealed class SuperSpinningBlade : SpinningBlade
{
    public override int Passes => 2;

    private SuperSpinningBladeData superData => (SuperSpinningBladeData)data;

    public override BladePass Pass(int index) => index == 0
        ? base.Pass(index)
        : new(superData.RadiusTwo[Level], superData.SpeedTwo[Level], superData.RotSpeedTwo[Level], Clockwise: true);
}
