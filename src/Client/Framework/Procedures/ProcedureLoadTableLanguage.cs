using Gloamfield.Client.Platform;
using Gloamfield.Client.Util;

namespace Gloamfield.Client.Framework;

/// <summary>Loads texts, tables and the title's pictures, then goes to the title.</summary>
public sealed class ProcedureLoadTableLanguage : LogicProcedureBase
{
    protected internal override void OnEnter()
    {
        base.OnEnter();
        AddWork(new ProcedureWorkLanguage());
        AddWork(new ProcedureWorkTable());
        AddWork(new ProcedureWorkPictures());
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.load_language);
        SetFinalProgressNumber(100, GetWorksCount());
    }

    protected internal override void OnUpdate()
    {
        if (!WorksIsFinal() || LoadingView.ShownProgress < 100)
            return;
        SetSceneData(Const.Path.ArtScene.SceneMenu, Const.Path.LogicScene.SceneMenu, typeof(ProcedureMenu));
        ChangeState<ProcedureLoadScene>();
    }
}
