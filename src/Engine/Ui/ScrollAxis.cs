using Gloamfield.Engine.Time;

namespace Gloamfield.Engine.Ui;

/// <summary>Scrolling in one direction, in real time: follows a pointer, runs on when it lets go, springs back at the ends.</summary>
internal sealed class ScrollAxis
{
    private const float Friction = 2.2f; // share of the speed lost in a second, about
    private const float SlowestSpeed = 8;
    private const float Stiffness = 14; // of the spring at the ends
    private const float PullBeyondEnd = 0.4f; // how far the content follows a pointer there

    private float _from;
    private float _to;
    private float _seconds;
    private float _passed;

    /// <summary>How far it is scrolled from its start.</summary>
    public float Position { get; private set; }

    /// <summary>Units in a second.</summary>
    public float Speed { get; set; }

    /// <summary>The last position; infinite when there is no end.</summary>
    public float Limit { get; set; }

    public bool IsDragged { get; private set; }

    /// <summary>On its way to a place that was asked for.</summary>
    public bool IsGuided => _passed < _seconds;

    public bool IsMoving => IsDragged || IsGuided || Speed != 0;

    /// <summary>Thrown, and still on its way.</summary>
    public bool IsCoasting => !IsDragged && MathF.Abs(Speed) > 10 * SlowestSpeed;

    /// <summary>Where it is on its way to, or where it is.</summary>
    public float Destination => IsGuided ? _to : Position;

    public void MoveTo(float position, float seconds = 0)
    {
        position = Clamp(position);
        Speed = 0;
        (_from, _to, _seconds, _passed) = (Position, position, seconds, 0);
        if (seconds <= 0)
            Position = position;
    }

    /// <summary>Moves the position without touching the motion: the content itself has shifted.</summary>
    public void Shift(float way)
    {
        Position += way;
        _from += way;
        _to += way;
    }

    public void Grab()
    {
        IsDragged = true;
        Speed = 0;
        _seconds = 0;
    }

    public void Drag(float way)
    {
        if (Position != Clamp(Position))
            way *= PullBeyondEnd;
        Position += way;
        Speed += (way / Clock.Step - Speed) * 0.4f; // evens out the jumps of a shaky pointer
    }

    public void LetGo(bool runsOn)
    {
        IsDragged = false;
        if (!runsOn)
            Speed = 0;
    }

    /// <summary>Where it would come to rest by itself.</summary>
    public float Rest => Clamp(Position + Speed / Friction);

    /// <summary>Glides to a place near <see cref="Rest"/> without a jolt.</summary>
    public void SettleAt(float position)
    {
        var way = Clamp(position) - Position;
        var seconds = Speed * way > 0 ? 3 * way / Speed : 0; // what the easing needs to begin at this speed
        MoveTo(position, Math.Clamp(seconds, 0.2f, 0.8f));
    }

    public void Advance()
    {
        if (IsDragged)
        {
            Speed *= 0.8f; // a pointer that rests before it lets go throws nothing
            return;
        }

        if (IsGuided)
        {
            _passed += Clock.Step;
            var left = 1 - MathF.Min(1, _passed / _seconds);
            Position = _to + (_from - _to) * left * left * left;
            return;
        }

        var beyond = Position - Clamp(Position);
        if (beyond == 0)
            Speed *= MathF.Exp(-Friction * Clock.Step);
        else
            Speed -= (beyond * Stiffness * Stiffness + 2 * Stiffness * Speed) * Clock.Step;
        Position += Speed * Clock.Step;
        if (MathF.Abs(Speed) > SlowestSpeed || MathF.Abs(beyond) > 0.5f)
            return;
        Speed = 0;
        Position = Clamp(Position);
    }

    private float Clamp(float position) => float.IsPositiveInfinity(Limit) ? position : Math.Clamp(position, 0, Limit);
}
