using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Time;

/// <summary>All running routines of a stage, resumed in the order in which they were started.</summary>
internal sealed class Routines(Clock clock, Log log)
{
    private readonly List<Routine> _running = [];

    public Routine Start(Component owner, IEnumerator<Wait> work)
    {
        var routine = new Routine(owner, work);
        _running.Add(routine); // before its first turn, in which it may switch its owner off
        Resume(routine);
        return routine;
    }

    public void StopAll(Component owner)
    {
        foreach (var routine in _running)
        {
            if (routine.Owner == owner)
                routine.Stop();
        }
    }

    /// <summary>Resumes what is due: after a physics step those that wait for one, after the updates all others.</summary>
    public void Run(bool afterPhysics)
    {
        var count = _running.Count; // what starts meanwhile has had its first turn
        for (var i = 0; i < count; i++)
        {
            var routine = _running[i];
            if (!routine.IsFinished && routine.WaitsForPhysics == afterPhysics && routine.IsDue(clock))
                Resume(routine);
        }

        _running.RemoveAll(static routine => routine.IsFinished);
    }

    private void Resume(Routine routine)
    {
        try
        {
            routine.Resume(clock);
        }
        catch (Exception fault)
        {
            log.Error($"A routine of {routine.Owner} failed and was ended", fault);
        }
    }
}
