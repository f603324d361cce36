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
        var visit = _visit;
        ClientEntry.Stage!.Begin(async () =>
        {
            try
            {
                var text = await File.ReadAllTextAsync(ClientEntry.Stage!.Content.PathOf(assetName, ""));
                if (visit == _visit)
                    loaded(text);
            }
            catch (IOException fault)
            {
                if (visit == _visit)
                    _procedure.ShowProcedureErrorInfo($"{errorStart}{fault.Message} {assetName}");
            }
        });
    }

    protected void IncrementWork()
    {
        CurrentWorkCount++;
        _procedure.AddProgress();
    }
}
