using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Equipment;

/// <summary>Something that the hero's equipment puts into the arena. Its hits are as hard as the hero was when it came.</summary>
public abstract class EquipmentEffIns : Effect
{
    private readonly Collider[] _found = new Collider[512]; // an own one: a hit may set off another's question

    protected Hero owner { get; private set; } = null!;

    protected int damage { get; private set; }

    /// <param name="hurtRate">Percent of the hero's attack.</param>
    protected void InitEff(Hero hero, float hurtRate)
    {
        owner = hero;
        damage = (int)(hero.Atk * hurtRate / 100);
    }

    protected ReadOnlySpan<Collider> OverlapCircleAll(float radius, uint layerMask) =>
        _found.AsSpan(0, Stage.Physics.OverlapCircle(WPosition, radius, layerMask, _found));

    protected void HurtAround(float radius, int amount)
    {
        foreach (var found in OverlapCircleAll(radius, Const.Layer.EnemyLayerMask))
            found.Object.Get<Enemy>()?.Hurt(amount, owner.Atk);
    }
}
