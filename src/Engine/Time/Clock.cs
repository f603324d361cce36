namespace Gloamfield.Engine.Time;

/// <summary>Game time, which the game may slow, speed up or stop, and real time, which nobody can.</summary>
public sealed class Clock
{
    /// <summary>Seconds of one step of the game.</summary>
    public const float Step = 1f / 60;

    /// <summary>Seconds of one physics step, in game time.</summary>
    public const float PhysicsStep = 0.02f;

    private double _physicsDue;
    private float _scale = 1;
    private float _resumedScale = 1;

    /// <summary>How fast game time runs: 1 as real time, 0 stands still.</summary>
    public float Scale
    {
        get => _scale;
        set => _scale = float.IsFinite(value)
            ? MathF.Max(0, value)
            : throw new ArgumentOutOfRangeException(nameof(value), value, "game time can't run at this speed");
    }

    /// <summary>Seconds of game time since the start.</summary>
    public double GameTime { get; private set; }

    /// <summary>Seconds of real time since the start, as steps count them.</summary>
    public double RealTime { get; private set; }

    /// <summary>Game seconds of the current step.</summary>
    public float GameDelta { get; private set; }

    /// <summary>Real seconds of the current step.</summary>
    public float RealDelta => Step;

    /// <summary>Steps since the start.</summary>
    public long StepCount { get; private set; }

    /// <summary>Game seconds that the physics steps have not caught up with yet: less than one of them.</summary>
    public float SincePhysics => (float)_physicsDue;

    /// <summary>Stops game time until <see cref="Resume"/>.</summary>
    public void Pause()
    {
        if (_scale > 0)
            _resumedScale = _scale;
        Scale = 0;
    }

    /// <summary>Lets game time go on as fast as before <see cref="Pause"/>.</summary>
    public void Resume()
    {
        if (_scale == 0)
            Scale = _resumedScale;
    }

    internal void Advance()
    {
        StepCount++;
        RealTime += Step;
        GameDelta = Step * Scale;
        GameTime += GameDelta;
        _physicsDue += GameDelta;
    }

    internal bool TakePhysicsStep()
    {
        if (_physicsDue < PhysicsStep - 1e-6)
            return false;
        _physicsDue -= PhysicsStep;
        return true;
    }
}
