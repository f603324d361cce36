/*
 * Tests how often films may be watched for rewards, under a clock that the tests set themselves.
 * The constructor puts the server's time at Start, SetClock moves it by seconds from there, and
 * Dispose resets it before the screens go, because that time is shared outside the test. Round and
 * Pause come from the game's own tables, so the talent tests follow a change of those numbers. The
 * run of recent films, each feature's rounds and the offer of doubled rewards are separate limits.
 */
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Tests.Platform;

public sealed class FilmLimitTests : IDisposable
{
    private const long Start = 2_000_000_000;

    private readonly TestScreens _game = new();

    public FilmLimitTests() => SetClock(0);

    private static GlobalComponent Global => ClientEntry.Global;

    private static int Round => Const.GetTableConst(ConstType.TalentAdTimesLimit);

    /// <summary>
    /// The table counts in minutes, the clock in seconds.
    /// </summary>
    private static int Pause => Const.GetTableConst(ConstType.TalentAdCd) * 60;

    public void Dispose()
    {
        Utils.TimeHelp.GetServerTime(0);
        _game.Dispose();
    }

    /// <summary>
    /// A pause is due only while the fifth-last film is under 300 seconds old and the last under
    /// 90. So 299 and 89 refuse, but 299 and 90 or 300 and 1 allow. For players who earn well the
    /// numbers are ten films, 600 and 60 seconds.
    /// </summary>
    [Theory] // the films' ages in seconds: the oldest, then all later ones
    [InlineData(false, 4, 10, 10, true)]
    [InlineData(false, 5, 299, 89, false)]
    [InlineData(false, 5, 299, 90, true)]
    [InlineData(false, 5, 300, 1, true)]
    [InlineData(false, 5, -50, -50, true)] // the clock has gone back
    [InlineData(false, 6, 1000, 10, false)] // what came before the last five makes no difference
    [InlineData(true, 9, 10, 10, true)]
    [InlineData(true, 10, 599, 59, false)]
    [InlineData(true, 10, 599, 60, true)]
    [InlineData(true, 10, 600, 1, true)]
    public void A_run_of_films_calls_for_a_pause(bool earnsWell, int films, int oldest, int later, bool mayWatch)
    {
        StandaloneGame.highValueADUser = earnsWell;
        // Oldest first, as the game keeps it. Six films at 1000 and 10 leave five at 10, which is
        // why that case is refused.
        Global.storageData.WatchADTimestampList = [Start - oldest, .. Enumerable.Repeat(Start - later, films - 1)];

        Assert.Equal(mayWatch, Global.CanWatchAD());
    }

    [Fact]
    public void Only_the_last_ten_films_are_remembered()
    {
        // Eleven films at seconds 0 to 10: the one at 0 falls out and 1 to 10 remain.
        for (var second = 0; second < 11; second++)
        {
            SetClock(second);
            Global.AddViewADCount();
        }

        Assert.Equal(Enumerable.Range(1, 10).Select(static second => Start + second), Global.storageData.WatchADTimestampList);
    }

    [Fact]
    public void A_full_round_greys_the_button_until_its_pause_is_over_and_the_days_last_film_hides_it()
    {
        var button = _game.Stage.Content.Template("Ui/FilmLimitButton").Create<AdWatchLimit>(ClientEntry.UIDisplay.Normal);
        // One more than a round; the last falls into the pause and is not counted.
        for (var i = 0; i < Round + 1; i++)
            Global.AddTalentAdTimes();
        Assert.Equal(Round, Global.storageData.TalentAdTotalTimes);
        Assert.True(Global.HasAddChapterBoxAd() && Global.HasAddAchLevelAd(), "each feature has its own rounds");

        SetClock(Pause - 1);
        button.InitInfo();
        Assert.Equal((1, CountdownCommon.SpanText(1)), Shown());
        SetClock(Pause);
        // The button is not told of the new time. It must notice by its own countdown, which needs
        // just over a second of running.
        _game.Run(1.1f);
        Assert.Equal((0, $"{Round} left"), Shown());

        Global.storageData.TalentAdTotalTimes = Const.GetTableConst(ConstType.TalentAdTimesMaxLimit);
        button.InitInfo();
        Assert.False(button.Object.Active);

        (float, string) Shown() => (button.face.Grey, button.countdown.Get<Label>()!.Text);
    }

    [Fact]
    public void The_super_card_skips_the_pauses_but_not_the_days_most()
    {
        Global.MonthCardsInfo.MonthCardList.Add(new MonthCard { CardId = 2 });
        var most = Const.GetTableConst(ConstType.TalentAdTimesMaxLimit);

        // With no time passing, every pause would block this loop without the card. The one call
        // beyond the day's most must still add nothing.
        for (var i = 0; i < most + 1; i++)
            Global.AddTalentAdTimes();

        Assert.Equal(most, Global.storageData.TalentAdTotalTimes);
    }

    [Fact]
    public void A_gifts_pause_runs_from_its_film_and_is_not_begun_anew()
    {
        Global.UpdateFreeGoldAd();
        SetClock(Global.assetCd - 1);
        // If this second call began the pause anew, it would last until twice assetCd less one
        // second, and the check at assetCd would fail.
        Global.UpdateFreeGoldAd();
        Assert.Equal((false, true), (Global.HasFreeGoldAd(), Global.HasLimitGiftAd()));

        SetClock(Global.assetCd);
        Assert.True(Global.HasFreeGoldAd());
    }

    [Fact]
    public void A_film_that_was_watched_by_a_wrong_clock_holds_up_no_other()
    {
        for (var i = 0; i < Round; i++)
            Global.AddTalentAdTimes();
        Global.UpdateFreeGoldAd();
        Assert.Equal((false, false), (Global.HasAddTalentAd(), Global.HasFreeGoldAd()));

        // The clock goes back by thirty days, so the watched films now lie in the future. Such
        // times must not hold the pause open.
        SetClock((int)-Utils.TimeHelp.Day * 30);

        Assert.Equal((true, true), (Global.HasAddTalentAd(), Global.HasFreeGoldAd()));
    }

    [Theory]
    [InlineData(1, 0, true)]
    [InlineData(1, 1, false)]
    [InlineData(1001, 0, false)] // a trial
    [InlineData(2001, 1, true)] // the day's special
    public void The_banner_follows_the_offer_of_doubled_rewards(int level, int beyondLimit, bool isOffered)
    {
        Global.battleData.SetLevelTable(Utils.Table.Load<Shared.Tables.DRLevel>(level)!);
        // A count equal to the limit still gets the offer and one above it does not. The day's
        // special is offered even then, and a trial not even at the limit.
        Global.storageData.levelDoubleRewardCount = Global.GetLimitCount() + beyondLimit;

        Assert.Equal(isOffered, Global.HasAdBtn(MonthCardBannerType.UILevelSettle, Victory: true));
    }

    private static void SetClock(int seconds) => Utils.TimeHelp.GetServerTime(Start + seconds);
}
