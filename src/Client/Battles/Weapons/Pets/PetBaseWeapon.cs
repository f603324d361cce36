using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons.Pets;

/// <summary>A weapon that a pet carries. It fires from where the pet is, with the strength and the passives of the hero.</summary>
public abstract class PetBaseWeapon : BaseWeapon
{
    private Pet? _pet;

    protected PetBaseWeapon() => weaponActor = WeaponActorType.Pet;

    /// <summary>The diameter of its blast, if it has one.</summary>
    public float ExplodeRange { get; protected set; }

    /// <summary>What its blast hurts, as a multiple of a hit.</summary>
    public float ExplodeDmgParam { get; protected set; }

    public Pet pet => _pet ??= Object.GetAbove<Pet>() ?? throw new InvalidOperationException($"{this} belongs to no pet");

    public Hero? hero => pet.followHero;

    public override WeaponType GetWeaponType() => WeaponType.Pet;

    /// <summary>Plays an effect where the pet is. The name may be empty.</summary>
    protected void PlayEffect(string name, float? size = null) => ActorEntity.SimplePlayEffect(name, TF.Position, size);

    /// <summary>Shoots all around, clockwise; the last shot flies along <paramref name="start"/>.</summary>
    protected void ShootRing(Vector2 start, int count)
    {
        for (var i = 0; i < count; i++)
        {
            PlayMultipleEmitSound();
            Shoot(i, RingDirection(start, i, count));
        }
    }

    /// <summary>One of the ways of a ring. They lie whole degrees apart.</summary>
    internal static Vector2 RingDirection(Vector2 start, int index, int count) =>
        Utils.Math.VecRotateRoundDir(start, -(index + 1) * (360 / count));
}
