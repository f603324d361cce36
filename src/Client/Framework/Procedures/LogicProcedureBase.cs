namespace Gloamfield.Client.Framework;

/// <summary>One state of the client, with the loading steps that it waits for and the bar that shows them.</summary>
public abstract class LogicProcedureBase
{
    private readonly List<ProcedureWorkBase> _works = [];
    private int _curProgressEventNums;
    private int _progressEventMaxCount;
    private int _finalProgressNumber;
    private int _progressStart;

    /// <summary>Which scene to load next, and what follows it.</summary>
    public static ProcedureData ProcedureData { get; } = new();

    /// <summary>The loading view goes when this procedure takes over a scene.</summary>
    protected internal virtual bool EndsLoading => true;

    protected static ProcedureLoadingView LoadingView => ProcedureLoadingView.Instance;

    /// <summary>Says where the next scene change leads; <see cref="ProcedureLoadScene"/> then carries it out.</summary>
    public static void SetSceneData(string artSceneFile, string logicSceneFile, Type changeTo) =>
        ProcedureData.LoadSceneFile = new ProcedureData.LoadSceneResourceFile(artSceneFile, logicSceneFile, changeTo);

    public static void SetBattleSceneData(string sceneName) =>
        SetSceneData(Const.Path.ArtScene.Root + sceneName, Const.Path.LogicScene.Battle, typeof(ProcedureBattle));

    /// <summary>Adds a loading step and starts it.</summary>
    public void AddWork(ProcedureWorkBase work)
    {
        _works.Add(work);
        work.Enter(this);
    }

    public int GetWorksCount() => _works.Sum(static work => work.MaxWorkCount);

    public bool WorksIsFinal() => _works.TrueForAll(static work => work.WorksIsFinal());

    /// <summary>The bar shall reach <paramref name="finalProgressNumber"/> once so many events have come.</summary>
    public void SetFinalProgressNumber(int finalProgressNumber, int progressEventCount)
    {
        _progressEventMaxCount = progressEventCount;
        _finalProgressNumber = finalProgressNumber;
        _progressStart = LoadingView.GetProgress();
        _curProgressEventNums = 0;
    }

    public void AddProgress()
    {
        _curProgressEventNums++;
        var share = (float)_curProgressEventNums / _progressEventMaxCount;
        LoadingView.SetProgress(_progressStart + (int)(share * (_finalProgressNumber - _progressStart)));
    }

    /// <summary>Something that the game needs did not load: says so, and begins this procedure anew when the player wants to.</summary>
    public void ShowProcedureErrorInfo(string strError)
    {
        ClientEntry.Stage!.Log.Error(strError);
        LoadingView.ShowError(strError, () => ClientEntry.Procedure.ChangeState(GetType()));
    }

    protected internal virtual void OnEnter() => _works.Clear();

    protected internal virtual void OnUpdate() { }

    protected internal virtual void OnLeave()
    {
        foreach (var work in _works)
            work.Exit();
        _works.Clear();
    }

    /// <summary>Opens the screen without which this procedure would leave the player with nothing to press.</summary>
    protected static void OpenOwnScreen(string name)
    {
        Utils.UI.OpenUI(name);
        if (Utils.UI.IsOpen(name))
            return;

        ClientEntry.Entity.HideAllLoadedEntities(); // a battle must not be lost behind the message
        LoadingView.ShowError($"{Path.GetFileName(name)} can't be opened", ChangeState<ProcedureLoadScene>);
    }

    protected static void ChangeState<T>() where T : LogicProcedureBase => ClientEntry.Procedure.ChangeState<T>();
}
