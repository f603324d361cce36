using Gloamfield.Client.Framework;
using Gloamfield.Client.Net;
using Gloamfield.Client.Util;

namespace Gloamfield.Client.State;

/// <summary>The way from a login into the game.</summary>
public sealed partial class GlobalComponent
{
    private bool hasCustomUpdate;

    /// <summary>Asks the server for what the player needs, then enters the main scene. The title has locked the screen.</summary>
    public void LoadData(GameConnection connection)
    {
        ReConnectBind(connection);
        Stage.Begin(InitUser);
    }

    public void EnterGame()
    {
        ProcedureLoadingView.Instance.Reset();
        LogicProcedureBase.SetSceneData(Const.Path.ArtScene.SceneMain, Const.Path.LogicScene.SceneMain, typeof(ProcedureMain));
        ClientEntry.Procedure.ChangeState<ProcedureLoadScene>();
        StandaloneGame.Instance!.UnLock();
    }

    /// <summary>From the first main scene on, the clock is set by the server's again and again.</summary>
    public void RegisterUpdate()
    {
        if (hasCustomUpdate)
            return;
        hasCustomUpdate = true;
        ClientEntry.Scheduler!.SchedulerEveryFrame(1, this, GlobalDataUpdate, immediately: true, unscaleTime: true);
    }

    private async Task InitUser()
    {
        User = _connection!.Account!.User;
        if (await RpcServerInfo(true))
            EnterGame();
        else
            StandaloneGame.Instance!.UnLock(); // the player has been told why
    }

    private void GlobalDataUpdate(float seconds)
    {
        if (_connection != null)
            UpdateSynchronizationTime(seconds);
    }
}
