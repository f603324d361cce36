namespace Gloamfield.Client.Framework;

/// <summary>One loading step of a procedure, done when all its units are.</summary>
public abstract class ProcedureWorkBase
{
    private LogicProcedureBase _procedure = null!;
    private int _visit;

    public int CurrentWorkCount { get; private set; }

    public int MaxWorkCount { get; protected set; }

    public void Enter(LogicProcedureBase procedure)
    {
        CurrentWorkCount = 0;
        MaxWorkCount = 0;
        _procedure = procedure;
        OnEnter();
    }

    /// <summary>What still comes in for this visit is no longer wanted.</summary>
    public void Exit() => _visit++;

    public bool WorksIsFinal() => CurrentWorkCount >= MaxWorkCount;

    /// <summary>Here a step says how many units it has and starts loading them.</summary>
    protected abstract void OnEnter();

    /// <summary>Reads a text of the content without holding up the game. A missing one stops the start with a message.</summary>
    protected void LoadText(string assetName, string errorStart, Action<string> loaded)
    {
        var text = "";
        Load(async () => text = await File.ReadAllTextAsync(ClientEntry.Stage!.Content.PathOf(assetName, "")), () => loaded(text),
            reason => $"{errorStart}{reason} {assetName}");
    }

    /// <summary>Waits for something that is read. What can't be read stops the start with a message.</summary>
    /// <param name="explain">Makes the message from the reason.</param>
    protected void Load(Func<Task> read, Action loaded, Func<string, string> explain)
    {
        var visit = _visit;
        ClientEntry.Stage!.Begin(async () =>
        {
            await Task.Yield(); // what is there at once must wait, too, until the procedure has counted its works
            try
            {
                await read();
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                if (visit == _visit)
                    WorkError(explain(fault.Message));
                return;
            }

            if (visit == _visit)
                loaded();
        });
    }

    protected void WorkError(string info) => _procedure.ShowProcedureErrorInfo(info);

    protected void IncrementWork()
    {
        CurrentWorkCount++;
        _procedure.AddProgress();
    }
}
