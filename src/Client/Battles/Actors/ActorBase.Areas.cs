using Gloamfield.Client.Battles.View;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Physics;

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

    /// <summary>How far its body reaches from its <see cref="Middle"/>.</summary>
    public float BodyRadius => (actorCollider as CircleCollider)?.Radius ?? 0;

    /// <summary>Shows where a blow will come.</summary>
    /// <param name="time">Seconds until then.</param>
    /// <param name="targetRound">A circle comes down where the hero stands now, not around this actor.</param>
    /// <param name="follow">The warning goes along with this actor; a circle that is aimed, with the hero.</param>
    /// <param name="lockTime">Seconds for which a following one turns after the hero; 0 until the blow.</param>
    public void ShowAreaWarning(StrikeArea area, float time, bool targetRound, bool follow, float lockTime)
    {
        if (!Battle.Instance.CheckHeroVaild || time <= 0 || (area.shapeX <= 0 && area.AreaType != AreaInstantType.Sector))
            return;
        var hero = Battle.Instance.controlHero.Transform;
        var parent = follow ? this : null;
        var angle = Transform.AngleOf(hero.Position - WPosition);
        switch (area.AreaType)
        {
            case AreaInstantType.Circular when targetRound:
                var circle = SkillRangeDetect.CircleWarning(hero.Position, area.shapeX * 2, time, parent: null);
                circle?.SetTarget(follow ? hero : null, lockTime);
                break;
            case AreaInstantType.Circular:
                SkillRangeDetect.CircleWarning(WPosition, area.shapeX * 2, time, parent);
                break;
            case AreaInstantType.Rect:
                SkillRangeDetect.RectWarning(WPosition, area.shapeX, area.shapeY, angle, time, parent, lockTime);
                break;
            default:
                SkillRangeDetect.SectorWarning(WPosition, area.shapeX * 2, area.shapeY, angle, time, parent, lockTime);
                break;
        }
    }

    /// <summary>
    /// Shows where it will charge along: all places at which its body would touch the hero's. It begins where one would lie over the other.
    /// </summary>
    public RectWarning? FollowRectWarinig(float distance, float time, float lockTime)
    {
        if (!Battle.Instance.CheckHeroVaild || distance <= 0)
            return null;
        var hero = Battle.Instance.controlHero;
        var reach = BodyRadius + hero.BodyRadius;
        var start = Middle - (hero.Middle - hero.WPosition);
        var angle = Transform.AngleOf(hero.WPosition - start);
        return SkillRangeDetect.RectWarning(start, distance + reach, 2 * reach, angle, time, this, lockTime, roundEnd: true);
    }

    /// <summary>Shows where it will land.</summary>
    public CircleWarning? JumpCircularWarning(float diameter, float time, Vector2 landing) =>
        Battle.Instance.CheckHeroVaild && diameter > 0 ? SkillRangeDetect.CircleWarning(landing, diameter, time, parent: null) : null;

    /// <summary>Hits the hero within a circle.</summary>
    public void CircleRangeHurt(BaseWeapon weapon, float radius, Vector2 center)
    {
        if (Battle.Instance.CheckHeroVaild && RangeDetect.CircleAttack(Battle.Instance.controlHero.WPosition, center, radius))
            Battle.Instance.controlHero.TakeDamage(this, weapon);
    }

    /// <summary>Hits the hero within a strip.</summary>
    /// <param name="end">Where it points.</param>
    public void RectHurt(BaseWeapon weapon, float length, float width, Vector2 start, Vector2 end)
    {
        if (Battle.Instance.CheckHeroVaild && RangeDetect.RectAttack(start, end, Battle.Instance.controlHero.WPosition, length, width))
            Battle.Instance.controlHero.TakeDamage(this, weapon);
    }

    /// <summary>Hits the hero within a sector.</summary>
    /// <param name="angle">Its whole opening in degrees.</param>
    /// <param name="end">Where it points.</param>
    public void SectorHurt(BaseWeapon weapon, float radius, float angle, Vector2 start, Vector2 end)
    {
        if (Battle.Instance.CheckHeroVaild
            && RangeDetect.SectorAttack(start, end, Battle.Instance.controlHero.WPosition, radius, angle))
            Battle.Instance.controlHero.TakeDamage(this, weapon);
    }
}
