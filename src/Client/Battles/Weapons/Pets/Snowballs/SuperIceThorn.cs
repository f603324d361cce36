/*
 * Fires a ring whose count ignores the level; data must be a SuperIceThornData, or the cast
 * throws.
 */
namespace Gloamfield.Client.Battles.Weapons.Pets.Snowballs;

/// <summary>Rolls snowballs in every direction.</summary>
public sealed class SuperIceThorn : IceThorn
{
    private SuperIceThornData superData => (SuperIceThornData)data;

    protected override void Emitter() => ShootRing(Vector2.UnitX, superData.Amount);
}
