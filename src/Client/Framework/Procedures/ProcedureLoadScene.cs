namespace Gloamfield.Client.Framework;

/// <summary>Replaces the scene behind the loading view, then hands over to the procedure that asked for it.</summary>
public sealed class ProcedureLoadScene : LogicProcedureBase
{
    private const int SettlingSteps = 2; // a new scene is not shown before its first updates

    private LogicSceneBase? _curScene;
    private int _tCount;
    private bool _waitsForPictures; // a battle begins with its scene, and must not be fought behind the bar

    protected internal override void OnEnter()
    {
        base.OnEnter();
        ClientEntry.UIDisplay.CloseAll();
        ClientEntry.Entity.HideAllLoadedEntities();
        ClientEntry.Entity.ClearHidden();
        _curScene = null;
        _tCount = -1;
        AddWork(new ProcedureWorkPictures());
        SetFinalProgressNumber(100, GetWorksCount() + 1);
        _waitsForPictures = !ClientEntry.Stage!.Pictures.FinishReading().IsCompletedSuccessfully;
        if (!_waitsForPictures)
            LoadScene();
    }

    protected internal override void OnUpdate()
    {
        if (_waitsForPictures && WorksIsFinal())
        {
            _waitsForPictures = false;
            LoadScene();
        }

        if (_curScene?.Fault is { } fault)
        {
            Fail(fault);
            return;
        }

        if (_tCount < 0)
        {
            if (_curScene?.ChildEntityIsLoaded() == true && WorksIsFinal())
                _tCount = 0;
            return;
        }

        if (++_tCount < SettlingSteps)
            return;
        if (!LoadingView.IsFinal())
        {
            _tCount = -1;
            return;
        }

        var next = ProcedureData.LoadSceneFile!.ChangeToProcedure;
        if (ClientEntry.Procedure.ProcedureOf(next).EndsLoading)
            LoadingView.HideLoadingUI();
        ClientEntry.Procedure.ChangeState(next);
    }

    private void LoadScene()
    {
        var wanted = ProcedureData.LoadSceneFile!;
        try
        {
            ClientEntry.FrameworkLoader.LoadSceneComplete(wanted.ArtSceneFile, wanted.LogicSceneFile, scene =>
            {
                _curScene = scene as LogicSceneBase ?? throw new InvalidOperationException($"{wanted.LogicSceneFile} carries no scene");
                LoadingView.road.LeaveOtherPlaces();
                AddProgress();
            });
        }
        catch (Exception fault)
        {
            Fail(fault);
        }
    }

    private void Fail(Exception fault)
    {
        _curScene = null;
        _tCount = -1;
        ClientEntry.Entity.HideAllLoadedEntities(); // half a scene must not go on behind the message
        ShowProcedureErrorInfo($"load scene failed:{fault.Message}");
    }
}
