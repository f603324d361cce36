using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Equipment;

/// <summary>
/// A circle on the ground that hurts enemies again and again. What makes fields stronger reaches those that lie there, too.
/// </summary>
public sealed class EquipEff_MagicField : EquipmentEffIns
{
    /// <summary>Seconds between two hits.</summary>
    public float hurtInterval = 0.25f;

    public float radius = 3;

    private double _nextHurtTime;

    /// <param name="lifetime">Seconds; 0 lets it stay.</param>
    public void InitMagicField(Hero hero, float hurtRate, float lifetime)
    {
        InitEff(hero, hurtRate);
        _nextHurtTime = 0;
        if (lifetime > 0)
            AutoReturnPool(lifetime);
        CustomUpdate(0);
    }

    protected override void CustomUpdate(float seconds)
    {
        if (owner.IsDead || Stage.Clock.GameTime < _nextHurtTime)
            return;
        _nextHurtTime = Stage.Clock.GameTime + hurtInterval;
        var size = Rated(radius, owner.EquEff.MagicFieldRadiusRate);
        Transform.LocalScale = new Vector2(2 * size);
        HurtAround(size, (int)Rated(damage, owner.EquEff.MagicFieldDmgRate));
    }

    private static float Rated(float value, float percent) => percent > 0 ? percent * 0.01f * value : value;
}
