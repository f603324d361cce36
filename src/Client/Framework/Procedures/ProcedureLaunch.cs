/*
 * Prepares the client for loading: it runs the game's Init, settles the language, shows an empty
 * loading bar and moves on at once. The language is settled here because the next procedure adds
 * the work that loads its texts. Nothing is waited for, so all of it happens in OnEnter.
 */
namespace Gloamfield.Client.Framework;

/// <summary>The first procedure: the settings take effect, then the language is chosen.</summary>
public sealed class ProcedureLaunch : LogicProcedureBase
{
    protected internal override void OnEnter()
    {
        base.OnEnter();
        StandaloneGame.Instance!.Init();
        InitLanguageSettings();
        LoadingView.Reset();
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.load_initialize_res);
        ChangeState<ProcedureLoadTableLanguage>();
    }

    /// <summary>The saved language, else the machine's, else English.</summary>
    private static void InitLanguageSettings()
    {
        const Const.LocalSettingKey key = Const.LocalSettingKey.Language;
        var language = ClientEntry.Localization.Language;
        if (!Utils.Setting.HasSetting(key))
        {
            language = LocalizationModule.SystemLanguage;
            Utils.Debugger.Log($"系统语言 :'{language}'. (the machine's language)");
        }
        else if (Utils.Setting.GetString(key, "") is var saved && Enum.GetNames<Language>().Contains(saved))
        {
            // Only exact names of the enum get here, so Parse can't throw; an unknown saved name
            // leaves the module's current language.
            language = Enum.Parse<Language>(saved);
        }

        if (Utils.Game.IsSupportLanuage(language, out _))
        {
            // Nothing is saved here, so without a saved choice the next launch asks the machine
            // again.
            ClientEntry.Localization.Language = language;
            Utils.Debugger.Log($"Init language settings complete, current language is '{language}'.");
            return;
        }

        ClientEntry.Localization.Language = Language.English;
        Utils.Setting.SetString(key, language.ToString());
        Utils.Setting.Save();
    }
}
