/*
 * Drives an iterator one wait at a time. Resume runs the work to its next wait and notes when that
 * is due; Routines then asks WaitsForPhysics and IsDue before it resumes the work again.
 */
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Time;

/// <summary>A piece of work that goes on across steps, as long as its owner is active.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait> _work;
    private double _dueAt;

    internal Routine(Component owner, IEnumerator<Wait> work)
    {
        Owner = owner;
        _work = work;
    }

    public bool IsFinished { get; private set; }

    internal Component Owner { get; }

    internal bool WaitsForPhysics => _work.Current.What == Wait.Kind.NextPhysicsStep;

    public void Stop()
    {
        if (IsFinished)
            return;
        IsFinished = true;
        _work.Dispose();
    }

    internal bool IsDue(Clock clock)
    {
        var wait = _work.Current;
        // The tolerance keeps rounding in the summed step times from costing one more step.
        return wait.What switch
        {
            Wait.Kind.GameTime => clock.GameTime >= _dueAt - 1e-6,
            Wait.Kind.RealTime => clock.RealTime >= _dueAt - 1e-6,
            Wait.Kind.Routine => wait.Other!.IsFinished,
            _ => true,
        };
    }

    /// <summary>Runs to the next wait.</summary>
    internal void Resume(Clock clock)
    {
        try
        {
            if (!_work.MoveNext())
            {
                Stop();
                return;
            }
        }
        catch
        {
            // Lets Run drop the routine, while the fault goes on to Routines, which logs it.
            IsFinished = true;
            throw;
        }

        var wait = _work.Current;
        // A wait of 0.5 begun at 10 is due at 10.5; IsDue reads this only for the two timed kinds.
        _dueAt = wait.Time + (wait.What == Wait.Kind.RealTime ? clock.RealTime : clock.GameTime);
    }
}
