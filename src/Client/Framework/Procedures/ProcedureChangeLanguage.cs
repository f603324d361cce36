namespace Gloamfield.Client.Framework;

/// <summary>Loads the texts of a language that was chosen while the game runs, and begins anew from the title.</summary>
public sealed class ProcedureChangeLanguage : LogicProcedureBase
{
    /// <summary>The choice lasts.</summary>
    public static void Begin(Language language)
    {
        Utils.Setting.SetString(Const.LocalSettingKey.Language, language.ToString());
        Utils.Setting.Save();
        Utils.UI.CloseAll();
        ClientEntry.Localization.Language = language;
        ChangeState<ProcedureChangeLanguage>();
    }

    protected internal override void OnEnter()
    {
        base.OnEnter();
        LoadingView.Reset();
        AddWork(new ProcedureWorkLanguage());
        SetFinalProgressNumber(0, GetWorksCount());
    }

    protected internal override void OnUpdate()
    {
        if (WorksIsFinal())
            ClientEntry.initController.Front.Restart();
    }
}
