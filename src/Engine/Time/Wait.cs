namespace Gloamfield.Engine.Time;

/// <summary>What a routine waits for when it yields. The default is the next step.</summary>
public readonly struct Wait
{
    internal enum Kind : byte { NextStep, NextPhysicsStep, GameTime, RealTime, Routine }

    internal Kind What { get; private init; }
    internal float Time { get; private init; }
    internal Routine? Other { get; private init; }

    public static readonly Wait NextStep;
    public static readonly Wait NextPhysicsStep = new() { What = Kind.NextPhysicsStep };

    /// <summary>Waits in game time: for ever while it stands still. 0 waits for the next step.</summary>
    public static Wait Seconds(float seconds) => new() { What = Kind.GameTime, Time = seconds };

    public static Wait RealSeconds(float seconds) => new() { What = Kind.RealTime, Time = seconds };

    /// <summary>Waits until another routine has finished or was stopped.</summary>
    public static Wait For(Routine routine) => new() { What = Kind.Routine, Other = routine };
}
