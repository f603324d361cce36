using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Battles.View;

/// <summary>
/// Marks the ground that will be hit. Its filling reaches the edge when the time is up, so that everybody can see how much is left.
/// </summary>
public abstract class AreaWarning : Effect
{
    public Shape shape = null!;

    /// <summary>Its edge, once more, over those who stand there.</summary>
    public Shape rim = null!;

    private Transform? _target;
    private float _lockTime;
    private float _time;
    private float _passed;
    private bool _overDelete;
    private Action? _filled;

    /// <summary>Who shows it; none once it is back in its pool.</summary>
    public RangeDetect? Holder { get; set; }

    /// <param name="time">Seconds until the blow.</param>
    /// <param name="overDelete">It goes by itself then.</param>
    /// <param name="filled">Called then, once.</param>
    public void StartWarningAnim(float time, bool overDelete = false, Action? filled = null)
    {
        (_time, _overDelete, _filled) = (time, overDelete, filled);
        shape.Growth = _passed = 0;
    }

    /// <summary>Turns after somebody, and a circle goes after him.</summary>
    /// <param name="lockTime">For so many seconds; 0 until it ends.</param>
    public void SetTarget(Transform? target, float lockTime) => (_target, _lockTime) = (target, lockTime);

    public override void OnReleasePool()
    {
        base.OnReleasePool();
        (Holder, _target, _filled) = (null, null, null);
    }

    protected override void CustomUpdate(float seconds)
    {
        _passed += seconds;
        shape.Growth = _time > 0 ? MathF.Min(_passed / _time, 1) : 1;
        if (_target != null && (_lockTime <= 0 || _passed <= _lockTime))
            Follow(_target.Position);
        if (_passed < _time)
            return;
        (var filled, _filled) = (_filled, null);
        filled?.Invoke();
        if (_overDelete)
            BattleEntityPool.Release(this);
    }

    protected virtual void Follow(Vector2 target)
    {
        if (target != WPosition)
            Transform.Rotation = Transform.AngleOf(target - WPosition);
    }
}

public sealed class CircleWarning : AreaWarning
{
    protected override void Follow(Vector2 target) => WPosition = target;
}

/// <summary>Begins at its place and runs along the way in which it looks.</summary>
public sealed class RectWarning : AreaWarning
{
    /// <summary>Its end is round: somebody will run along it.</summary>
    public void SetRoundEnd(bool isRound) => shape.RoundEnd = rim.RoundEnd = isRound;
}

/// <summary>Opens in the way in which it looks.</summary>
public sealed class SectorWarning : AreaWarning
{
    /// <param name="diameter">Of the whole disc.</param>
    /// <param name="angle">The opening in degrees.</param>
    public void SetWarningInfo(float diameter, float angle)
    {
        Transform.LocalScale = new Vector2(diameter);
        shape.Angle = rim.Angle = angle;
    }
}
