using Gloamfield.Client.Battles.View;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>The ground that one blow hits.</summary>
/// <param name="shapeX">A radius, or a rectangle's length.</param>
/// <param name="shapeY">A rectangle's width, or a sector's whole opening in degrees.</param>
public readonly record struct StrikeArea(AreaInstantType AreaType, float shapeX, float shapeY);

public enum AreaInstantType { Circular, Rect, Sector }

// Blows on the ground: they are seen coming, and hit the hero who stands there.
public abstract partial class ActorBase
{
    private RangeDetect? _skillRangeDetect;

    public RangeDetect SkillRangeDetect => _skillRangeDetect ??= Object.GetOrAdd<RangeDetect>();

    private float AngleToHero => Transform.AngleOf(Battle.Instance.controlHero!.WPosition - WPosition);

    /// <summary>Shows where a blow will come.</summary>
    /// <param name="time">Seconds until then.</param>
    /// <param name="targetRound">A circle comes down where the hero stands now, not around this actor.</param>
    /// <param name="follow">The warning goes along with this actor.</param>
    /// <param name="lockTime">Seconds for which a following one turns after the hero; 0 until the blow.</param>
    /// <returns>The place that it is aimed at; none when there is nobody to aim at or nothing to show.</returns>
    public Vector2? ShowAreaWarning(StrikeArea area, float time, bool targetRound, bool follow, float lockTime)
    {
        if (!Battle.Instance.CheckHeroVaild || time <= 0 || (area.shapeX <= 0 && area.AreaType != AreaInstantType.Sector))
            return null;
        var hero = Battle.Instance.controlHero.WPosition;
        var parent = follow ? this : null;
        switch (area.AreaType)
        {
            case AreaInstantType.Circular when targetRound:
                SkillRangeDetect.CircleWarning(hero, area.shapeX * 2, time, parent: null);
                return hero;
            case AreaInstantType.Circular:
                SkillRangeDetect.CircleWarning(WPosition, area.shapeX * 2, time, parent);
                return WPosition;
            case AreaInstantType.Rect:
                SkillRangeDetect.RectWarning(WPosition, area.shapeX, area.shapeY, AngleToHero, time, parent, lockTime);
                return hero;
            default:
                SkillRangeDetect.SectorWarning(WPosition, area.shapeX * 2, area.shapeY, AngleToHero, time, parent, lockTime);
                return hero;
        }
    }

    /// <summary>Shows where it will charge along.</summary>
    public RectWarning? FollowRectWarinig(float distance, float time, float lockTime) =>
        Battle.Instance.CheckHeroVaild && distance > 0
            ? SkillRangeDetect.RectWarning(WPosition, distance, width: 1, AngleToHero, time, this, lockTime)
            : null;

    /// <summary>Shows where it will land.</summary>
    public CircleWarning? JumpCircularWarning(float diameter, float time, Vector2 landing) =>
        Battle.Instance.CheckHeroVaild && diameter > 0 ? SkillRangeDetect.CircleWarning(landing, diameter, time, parent: null) : null;

    /// <summary>Hits the hero within a circle.</summary>
    public void CircleRangeHurt(BaseWeapon weapon, float radius, Vector2 center)
    {
        if (Battle.Instance.CheckHeroVaild && RangeDetect.CircleAttack(Battle.Instance.controlHero.WPosition, center, radius))
            Battle.Instance.controlHero.TakeDamage(this, weapon);
    }

    /// <summary>Hits the hero within a strip that begins here.</summary>
    /// <param name="end">Where it points.</param>
    public void RectHurt(BaseWeapon weapon, float length, float width, Vector2 end)
    {
        if (Battle.Instance.CheckHeroVaild && RangeDetect.RectAttack(WPosition, end, Battle.Instance.controlHero.WPosition, length, width))
            Battle.Instance.controlHero.TakeDamage(this, weapon);
    }

    /// <summary>Hits the hero within a sector that opens from here.</summary>
    /// <param name="angle">Its whole opening in degrees.</param>
    /// <param name="end">Where it points.</param>
    public void SectorHurt(BaseWeapon weapon, float radius, float angle, Vector2 end)
    {
        if (Battle.Instance.CheckHeroVaild
            && RangeDetect.SectorAttack(WPosition, end, Battle.Instance.controlHero.WPosition, radius, angle))
            Battle.Instance.controlHero.TakeDamage(this, weapon);
    }
}
