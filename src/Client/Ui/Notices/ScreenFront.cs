/*
 * Answers the connection's requests with a tip, a message box, a return to the menu through the
 * loading procedure, or an exit.
 */
using Gloamfield.Client.Net;

namespace Gloamfield.Client.Ui;

/// <summary>Lets the connection speak through the game's own screens.</summary>
public sealed class ScreenFront : IGameFront
{
    public void ShowTip(string text, bool isKey) => Utils.UI.OpenUITips(text, isKey);

    /// <summary>
    /// A null cancel leaves the box with its OK button alone. With language set, the texts are
    /// looked up as keys; needsAnswer keeps a click on the background from closing it.
    /// </summary>
    public void Ask(string content, string ok, Action onOk, string? cancel, Action? onCancel) =>
        Utils.UI.OpenMsgBox(new Utils.UIParameter.UIMessageBox
        {
            title = Utils.StringKey.Tips_Title, content = content,
            okLabel = ok, OnOkEvent = onOk,
            cancelLabel = cancel, OnCancelEvent = onCancel,
            onlyOK = cancel == null, language = true, needsAnswer = true,
        });

    public void Restart()
    {
        ClientEntry.Stage!.Clock.Scale = 1;
        ProcedureLoadingView.Instance.Reset();
        // The menu is named as the scene to load before the state changes to loading.
        LogicProcedureBase.SetSceneData(Const.Path.ArtScene.SceneMenu, Const.Path.LogicScene.SceneMenu, typeof(ProcedureMenu));
        ClientEntry.Procedure.ChangeState<ProcedureLoadScene>();
        ClientEntry.RenewGlobal();
    }

    public void Quit() => ProcedureLoadingView.Instance.Quit();
}
