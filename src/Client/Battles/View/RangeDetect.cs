using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Battles.View;

/// <summary>An actor's area attacks: the one warning that it shows, and whether somebody stands inside when the blow comes.</summary>
public sealed class RangeDetect : GameComponent
{
    private AreaWarning? _warning;

    // Warnings. Each takes the place of the last one; with a parent it moves along and turns after the hero.

    /// <param name="diameter">What is hit is half as far from the middle.</param>
    public CircleWarning? CircleWarning(Vector2 position, float diameter, float time, ActorBase? parent) =>
        Show<CircleWarning>(Const.ResName.WarningCircle, position, new Vector2(diameter), time, parent);

    /// <param name="angle">The way that it runs, in degrees.</param>
    /// <param name="lockTime">Seconds for which it turns after the hero; 0 until the blow.</param>
    public RectWarning? RectWarning(
        Vector2 position, float length, float width, float angle, float time, ActorBase? parent, float lockTime, bool roundEnd = false)
    {
        var warning = Show<RectWarning>(Const.ResName.WarningRect, position, new Vector2(length, width), time, parent);
        warning?.SetRoundEnd(roundEnd);
        Aim(warning, angle, parent, lockTime);
        return warning;
    }

    public SectorWarning? SectorWarning(
        Vector2 position, float diameter, float opening, float angle, float time, ActorBase? parent, float lockTime)
    {
        var warning = Show<SectorWarning>(Const.ResName.WarningSector, position, Vector2.One, time, parent);
        warning?.SetWarningInfo(diameter, opening);
        Aim(warning, angle, parent, lockTime);
        return warning;
    }

    /// <summary>The blow comes: the warning lies still from now on, and whoever strikes puts it back when the blow is over.</summary>
    /// <returns>None when nothing is shown.</returns>
    public AreaWarning? TakeWarning()
    {
        var warning = _warning?.Holder == this ? _warning : null;
        _warning = null;
        if (warning == null)
            return null;
        warning.Holder = null;
        warning.SetTarget(null, lockTime: 0);
        warning.DetachEntity();
        warning.Object.SetParent(Object.Parent);
        return warning;
    }

    /// <summary>Takes the warning away.</summary>
    /// <param name="delay">Seconds until then: it is the one that is shown by that time.</param>
    public void ClearCircle(float delay = 0)
    {
        if (delay > 0 && _warning != null)
        {
            ClientEntry.Scheduler!.SchedulerTrigger(delay, this, ClearLater);
            return;
        }

        if (_warning?.Holder == this) // who has put it back himself may find it with somebody else by now
            BattleEntityPool.Release(_warning);
        _warning = null;
    }

    // Whether a blow meets somebody

    /// <summary>The rim belongs to the circle.</summary>
    public static bool CircleAttack(Vector2 target, Vector2 center, float radius) => Vector2.Distance(target, center) <= radius;

    /// <summary>In front of the start and within reach; the sides do not belong to it.</summary>
    public static bool RectAttack(Vector2 start, Vector2 end, Vector2 target, float forwardDistance, float width)
    {
        if (end == start)
            return false;
        var ahead = Vector2.Normalize(end - start);
        var way = target - start;
        var forward = Vector2.Dot(ahead, way);
        var aside = ahead.X * way.Y - ahead.Y * way.X;
        return forward > 0 && forward <= forwardDistance && MathF.Abs(aside) < width / 2;
    }

    /// <param name="angle">The whole opening in degrees. Who stands exactly at the start counts as standing beside it.</param>
    public static bool SectorAttack(Vector2 start, Vector2 end, Vector2 target, float radius, float angle)
    {
        var way = target - start;
        var aside = way == Vector2.Zero || end == start ? 90 : MathF.Abs(Utils.Math.VectorAngle(end - start, way));
        return aside < angle / 2 && way.Length() < radius;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ClearCircle();
    }

    private void ClearLater(float _) => ClearCircle();

    private T? Show<T>(string name, Vector2 position, Vector2 size, float time, ActorBase? parent)
        where T : AreaWarning
    {
        ClearCircle();
        if (BattleEntityPool.Get<T>(name, BattleEntityPool.EntityType.Effect, parent) is not { } warning)
            return null;
        if (parent != null)
            warning.SetParent(parent.Transform, autoDelete: false);
        warning.SetEffect(position, autoReturn: false);
        warning.Transform.LocalScale = size;
        warning.StartWarningAnim(time);
        warning.Holder = this;
        _warning = warning;
        return warning;
    }

    private static void Aim(AreaWarning? warning, float angle, ActorBase? parent, float lockTime)
    {
        if (warning == null)
            return;
        warning.Transform.Rotation = angle;
        warning.SetTarget(parent == null ? null : Battle.Instance.controlHero?.Transform, lockTime);
    }
}
