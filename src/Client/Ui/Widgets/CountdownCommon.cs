namespace Gloamfield.Client.Ui;

/// <summary>
/// Shows in the label beside it how long it is until the next day, week or month begins, or until a given moment, at which it calls.
/// </summary>
public sealed class CountdownCommon : ComponentBase
{
    private const long Hour = Days.Hour;
    private const long Day = Days.Day;

    public enum RefreshType { day = 1, week = 2, month = 3 }

    public bool IsDay { get; set; }

    public bool IsWeek { get; set; }

    public bool IsMonth { get; set; }

    /// <summary>Until <see cref="endTime"/>.</summary>
    public bool CountDown { get; set; }

    /// <summary>On the server's clock.</summary>
    public long endTime { get; set; }

    /// <summary>Says that new offers come then; for days and weeks.</summary>
    public bool IsRefreshTxt { get; set; }

    /// <summary>For small labels: days or hours alone, and the last hour in digits.</summary>
    public bool IsShort { get; set; }

    /// <summary>Called once when <see cref="endTime"/> has come.</summary>
    public Action? _callBack { get; set; }

    /// <summary>The server's time, or this machine's until there is a server.</summary>
    internal static long Now => Utils.TimeHelp.CurTime != 0 ? Utils.TimeHelp.CurTime : Utils.TimeHelp.MachineNow.ToUnixTimeSeconds();

    public override bool IsEnableUpdate1S() => true;

    /// <summary>Counts down to a moment on the server's clock, and shows it at once.</summary>
    public void Until(long end, Action? ended = null)
    {
        (IsDay, IsWeek, IsMonth, CountDown, endTime, _callBack) = (false, false, false, true, end, ended);
        Show();
    }

    /// <summary>Counts down to the next day, week or month, and shows it at once.</summary>
    /// <param name="type">A <see cref="RefreshType"/>.</param>
    public void UpdateType(int type)
    {
        if (!Enum.IsDefined((RefreshType)type))
            return;
        (IsDay, IsWeek, IsMonth) = (type == (int)RefreshType.day, type == (int)RefreshType.week, type == (int)RefreshType.month);
        Show();
    }

    public override void OnUpdate1S(float elapseSeconds)
    {
        Show();
        if (!CountDown || IsDay || IsWeek || IsMonth || Now < endTime)
            return;
        CountDown = false;
        _callBack?.Invoke();
    }

    /// <summary>The two largest units that matter: days and hours, hours and minutes, or minutes and seconds.</summary>
    public static string SpanText(long seconds)
    {
        seconds = Math.Max(seconds, 0);
        return seconds switch
        {
            < Hour => Utils.Text.GetLanguageText("Time_M_S", seconds / 60, seconds % 60),
            < Day => HoursText(seconds),
            _ => Utils.Text.GetLanguageText("Time_D_H", seconds / Day, seconds % Day / Hour),
        };
    }

    private static string ShortText(long seconds) => seconds switch
    {
        < Hour => Utils.TimeHelp.CountDownTimeToString(seconds, lang: false),
        < Day => Utils.Text.GetLanguageText("Time_Hours", seconds / Hour),
        _ => Utils.Text.GetLanguageText("Time_Days", seconds / Day),
    };

    private static string HoursText(long seconds) => Utils.Text.GetLanguageText("Time_H_M", seconds % Day / Hour, seconds % Hour / 60);

    private void Show()
    {
        var now = Now;
        if (End(now) is not { } end || Get<Label>() is not { } label)
            return;

        var text = IsShort ? ShortText(end - now) : IsDay ? HoursText(end - now) : SpanText(end - now);
        label.Text = IsRefreshTxt && (IsDay || IsWeek) ? Utils.Text.GetLanguageText("ShopUI_DailyStoreTimeTitle", text) : text;
    }

    private long? End(long now)
    {
        if (IsDay)
            return Days.NextDay(now);
        if (IsWeek)
            return Days.NextWeek(now);
        if (IsMonth)
            return Days.NextMonth(now);
        return CountDown ? endTime : null;
    }
}
