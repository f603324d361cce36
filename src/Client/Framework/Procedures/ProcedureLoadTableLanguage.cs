/*
 * Runs three loading works beside the start of the local server, and leaves for the title scene
 * only when all of them are done. OnEnter starts the works, and OnUpdate checks on them in each
 * step. A server fault shows an error instead, whose retry enters this procedure again.
 */
using Gloamfield.Server.Storage;

namespace Gloamfield.Client.Framework;

/// <summary>Loads texts, tables and the title's pictures while the game's own server starts, then goes to the title.</summary>
public sealed class ProcedureLoadTableLanguage : LogicProcedureBase
{
    protected internal override void OnEnter()
    {
        base.OnEnter();
        // On a retry the failed task is still there and would only report the same fault, so the
        // server is started anew.
        if (ClientEntry.LocalServer.Started.IsFaulted)
            ClientEntry.LocalServer.Start();
        AddWork(new ProcedureWorkLanguage());
        AddWork(new ProcedureWorkTable());
        AddWork(new ProcedureWorkPictures());
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.load_language);
        SetFinalProgressNumber(100, GetWorksCount());
    }

    protected internal override void OnUpdate()
    {
        var server = ClientEntry.LocalServer.Started;
        // HasFailed keeps the error from being raised again in every step while the player
        // decides.
        if (!WorksIsFinal() || !LoadingView.IsFinal() || LoadingView.HasFailed || !server.IsCompleted)
            return;
        if (server.Exception?.InnerException is { } fault)
        {
            ShowProcedureErrorInfo(fault is UnusableFile { IsNewer: true }
                ? Utils.Text.GetLanguageText("Tips_SaveIsNewer")
                : $"{Utils.Text.GetLanguageText("Tips_ServerCannotStart")}\n{fault.Message}");
            return;
        }

        // ProcedureLoadScene reads this data, so it is set before the change.
        SetSceneData(Const.Path.ArtScene.SceneMenu, Const.Path.LogicScene.SceneMenu, typeof(ProcedureMenu));
        ChangeState<ProcedureLoadScene>();
    }
}
