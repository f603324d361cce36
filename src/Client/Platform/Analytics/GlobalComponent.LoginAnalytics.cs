/*
 * Reports a login to both channels and keeps the user properties about logins up to date.
 * ReportLogin sends a new player's first values through ReportNewPlayer before the login event
 * itself, then raises the counters. It compares with the stored time of the previous login, so
 * that time may be overwritten only afterwards. RecordLogin writes the marks on the account state
 * and on this machine.
 */
using Gloamfield.Client.Net;
using static Gloamfield.Client.Platform.AnalyticsSetType;
using static Gloamfield.Client.Platform.AnalyticsUserProperties;
using static Gloamfield.Client.Platform.ChannelLogic;
using Second = Gloamfield.Client.Platform.SDKDefine.GoogleRecordPoint;

namespace Gloamfield.Client.State;

// Reports that the player has come.
public sealed partial class GlobalComponent
{
    /// <summary>Before the time of this login is kept.</summary>
    private void ReportLogin()
    {
        // Read once, so that both channels tell the same.
        var isFirst = StandaloneGame.Instance!.IsFirstLogin;
        if (isFirst)
            ReportNewPlayer();
        GoogleEvent(Second.login, ("type", "测试"), ("first_login", $"{isFirst}"));
        SendAnalyticsEvent(AnalyticsEvent.login, ("is_first_login", $"{isFirst}"), ("add_day", $"{_SignInAward.CountDay}"));
        // Counts every login; "1" is added to the total, not put in its place.
        SetAnalyticsUserProperties(total_login_times, "1", user_add);
        GoogleEvent(Second.last_loginTime, ("default", $"{Utils.TimeHelp.CurTime}"));
        // Counts days: a second login on the same day adds nothing, and a stored time of 0 means
        // there was no earlier one.
        if (saveData.lastLoginTime == 0 || Utils.TimeHelp.AnotherDay(saveData.lastLoginTime))
            SetAnalyticsUserProperties(total_login_day, "1", user_add);
    }

    private static void ReportNewPlayer()
    {
        // The names mean Google, iOS and visitor; a missing account counts as a visitor.
        var way = InitController.curAccount?.loginType switch
        {
            AccountType.Google => "谷歌",
            AccountType.IOS => "IOS",
            _ => "游客",
        };
        SendAnalyticsEvent(AnalyticsEvent.register);
        GoogleEvent(Second.first_loginTime, ("default", $"{Utils.TimeHelp.CurTime}"));
        SetAnalyticsUserProperties(first_login_time, Utils.TimeHelp.TimeToUTCFullString(Utils.TimeHelp.CurTime), user_set);
        // Set once, so a later login by another way does not replace it.
        SetAnalyticsUserProperties(first_login_type, way, user_setOnce);
        // Chapter and level are set twice, once to go along with later events and once on the
        // user.
        SetStaticAnalyticsSuperProperties(AnalyticsSuperProperties.max_chapter_id, "1");
        SetAnalyticsUserProperties(max_chapter_id, "1", user_set);
        SetAnalyticsUserProperties(max_challenge_id, "0", user_set);
        SetStaticAnalyticsSuperProperties(AnalyticsSuperProperties.current_level, "1");
        SetAnalyticsUserProperties(current_level, "1", user_set);
    }

    /// <summary>Neither the account nor this machine is new any more.</summary>
    private static void RecordLogin()
    {
        StandaloneGame.Instance!.IsFirstLogin = true;
        // The machine's mark is written a single time; later logins skip the save.
        if (ClientEntry.Setting.GetInt(GameConstants.LocalLoginTag) != 0)
            return;
        ClientEntry.Setting.SetInt(GameConstants.LocalLoginTag, 1);
        ClientEntry.Setting.Save();
    }
}
