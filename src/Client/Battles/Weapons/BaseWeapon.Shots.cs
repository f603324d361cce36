namespace Gloamfield.Client.Battles.Weapons;

// How shots leave the weapon: one or several, and where to.
public abstract partial class BaseWeapon
{
    private readonly List<Volley> _volleys = [];

    /// <summary>Shots of an earlier emission are still to come.</summary>
    protected bool IsVolleyRunning => _volleys.Count > 0;

    /// <summary>Puts one of its shots onto the field; none, with a word in the log, when nobody has drawn it.</summary>
    /// <param name="name">As a rule <see cref="ResName"/>.</param>
    protected internal T? Launch<T>(string name, Vector2 from) where T : BaseWeaponEntity
    {
        var shot = BattleEntityPool.Get<T>(name, BattleEntityPool.EntityType.Weapon);
        shot?.SetPosition(from);
        shot?.SetVisible(true);
        return shot;
    }

    /// <summary>Puts one of its shots onto the field for anybody in view; none when nobody is.</summary>
    /// <param name="towards">The way to him, of length 1.</param>
    protected T? LaunchAtAnybody<T>(out Vector2 towards) where T : BaseWeaponEntity
    {
        towards = default;
        if (Owner.GetRandomEnemy() is not { } target)
            return null;

        towards = DirectionTo(target, TF.Position);
        PlayMultipleEmitSound();
        return Launch<T>(ResName, TF.Position);
    }

    /// <summary>Shoots so many times, the first time at once unless there is a delay. Later emissions may overlap it.</summary>
    /// <param name="towards">Handed to each <see cref="Shoot"/>.</param>
    protected void StartVolley(int count, float interval, Vector2 towards = default, float delay = 0)
    {
        var volley = new Volley(count, interval, towards) { Wait = delay };
        if (delay == 0 && count > 0)
        {
            Shoot(volley.Next++, towards);
            volley.Wait = interval;
        }

        if (volley.Next < count)
            _volleys.Add(volley);
    }

    /// <summary>One shot of a volley.</summary>
    /// <param name="index">From 0 on.</param>
    protected virtual void Shoot(int index, Vector2 towards) { }

    // Ways, all of length 1

    /// <summary>
    /// The way from a place to a target. Targets stand on their place: a shot aims as far above it as the weapon hangs on its owner.
    /// </summary>
    protected Vector2 DirectionTo(SceneObject target, Vector2 from)
    {
        var way = target.Transform.Position + (TF.Position - Owner.WPosition) - from;
        return way == Vector2.Zero ? Direction : Vector2.Normalize(way);
    }

    /// <summary>One of several ways that lie like a fan around another.</summary>
    /// <param name="step">Degrees from one to the next.</param>
    protected static Vector2 FanDirection(Vector2 middle, float step, int index, int count) =>
        count < 2 ? middle : Utils.Math.VecRotateRoundDir(middle, step * (count / 2f - index - 1));

    private void UpdateVolleys(float seconds)
    {
        for (var i = 0; i < _volleys.Count; i++)
        {
            var volley = _volleys[i];
            volley.Wait -= seconds;
            for (; volley.Wait <= 0 && volley.Next < volley.Count; volley.Wait += volley.Interval)
                Shoot(volley.Next++, volley.Towards);
            _volleys[i] = volley;
        }

        if (_volleys.Count > 0)
            _volleys.RemoveAll(static volley => volley.Next >= volley.Count);
    }

    private record struct Volley(int Count, float Interval, Vector2 Towards)
    {
        public int Next;
        public float Wait;
    }
}
