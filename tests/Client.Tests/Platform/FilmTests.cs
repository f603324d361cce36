/*
 * Takes a TestGame from the click on a film to the reward, the day's count and the cumulative
 * track. Tests of real offers open one through OpenEnergyFilm and sit it out with WatchFilm;
 * others ask ChannelLogic directly through Play and read what was answered from _answers. Where
 * the line is lost, the working connection is kept aside, swapped for a cut one with ReConnectBind
 * and put back before the outcome is read from game.Global, often after a Restart that shows what
 * was kept.
 */
using Gloamfield.Client.Net;
using Gloamfield.Client.Screens.Battles.Offers;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using ActorAttribute = Gloamfield.Client.Battles.Actors.ActorAttribute;
using CurrencyType = Gloamfield.Shared.Tables.TableDefine.CurrencyType;

namespace Gloamfield.Client.Tests.Platform;

/// <summary>From the click on a film to its reward and the track, against the real server.</summary>
public sealed class FilmTests
{
    /// <summary>
    /// Gathers one entry per answer to Play: true when the reward is due, false when the film was
    /// closed before its end. xUnit builds a new instance for each case, so the list starts empty.
    /// </summary>
    private readonly List<bool> _answers = [];

    /// <summary>
    /// Asks the manager afresh at each use, so the same property serves before and after a restart.
    /// </summary>
    private static bool HasTrackDot => RedDotManage.Instance.Check(RedDotType.AdCumulative);

    [Fact]
    public void A_skipped_film_pays_nothing_and_a_watched_one_pays_and_counts_beyond_the_next_start()
    {
        using var game = new TestGame();
        // Reports must be made before the first click, because it leaves out what the analytics
        // file held when it was constructed.
        var (energy, reports) = (game.Global._Wallet.Energe, new Reports());
        var offer = OpenEnergyFilm(game);

        game.Click(offer.Price);
        game.Run(1.5f);
        // WatchFilm would wait for the film to close by itself, so the skip looks for the screen
        // on its own, 1.5 seconds in.
        game.Click(game.WaitFor<UIPracticeFilm>().SkipBtn);
        Assert.Equal(["Tips_AdNotReady"], game.Tips);
        Assert.Equal((energy, 0, 0), (game.Global._Wallet.Energe, game.Global.storageData.TodayADCount, game.Global.AdTotalInfo.Times));

        game.Click(offer.Price);
        game.WatchFilm();
        Assert.Equal(energy + Const.GetTableConst(consts.AdbuyEnergeNum), game.Global._Wallet.Energe);
        // Both clicks are reported, the one on the skipped film too, so there are two although a
        // single film paid.
        Assert.Equal(2, reports.Data("adReward_click").Count(static data => data == """{"ad_name":"AdType_Energy"}"""));

        game.Restart();
        // Restart comes first so that these numbers show what was kept: 1 and 1, because the
        // skipped film counted for neither the day nor the track.
        Assert.Equal((1, 1), (game.Global.storageData.TodayADCount, game.Global.AdTotalInfo.Times));
        Assert.InRange(game.Global.MaiDianStorageData.AccAdRevenue, 0.001, 0.01);
        Assert.True(HasTrackDot);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_film_during_which_the_line_was_lost_need_not_be_watched_again(bool quitsFirst)
    {
        using var game = new TestGame();
        // A tuple is evaluated from left to right, so the working connection is read before
        // CutLine is called. It must be held here, as the test later needs it to get back to the
        // server.
        var (line, cutLine) = (game.Global._connection!, game.CutLine());
        var energy = game.Global._Wallet.Energe;
        var offer = OpenEnergyFilm(game);

        game.Click(offer.Price);
        // The line goes after the click and before the film's end, so the film starts normally but
        // its reward cannot be fetched.
        game.Global.ReConnectBind(cutLine);
        game.WatchFilm();
        game.WaitUntil(() => game.Tips.Contains("Tips_NetFail"));
        Assert.Equal(energy, game.Global._Wallet.Energe);
        // Drops just the errors that name the unreachable server, which this test causes itself;
        // others stay in the list.
        game.Errors.RemoveAll(static error => error.Contains(GameClientException.Unreachable));

        game.Global.ReConnectBind(line);
        // The spared film must be found both in the same session and after a restart. After the
        // restart the offer has to be opened again, since the old one belonged to a screen of the
        // previous run.
        if (quitsFirst)
        {
            game.Restart();
            offer = OpenEnergyFilm(game);
        }

        game.Click(offer.Price);
        Assert.Contains("Tips_FilmSpared", game.Tips);
        Assert.Equal(energy + Const.GetTableConst(consts.AdbuyEnergeNum), game.Global._Wallet.Energe);
        // One film was watched and two clicks were made, and the track counts 1: the spared click
        // adds nothing of its own.
        Assert.Equal(1, game.Global.AdTotalInfo.Times);

        game.Run(seconds: 2);
        game.Click(offer.Price);
        game.WaitFor<UIPracticeFilm>(); // it was good for once
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_film_whose_reward_was_on_its_way_when_the_game_was_killed_pays_once(bool hasServerHeard)
    {
        using var game = new TestGame();
        var (line, onDisk) = (game.Global._connection!, new Dictionary<long, string>());
        // Copies each asked film out of each save as it happens. Entries are never removed from
        // onDisk, so a film that a later save has dropped is still known here.
        ClientEntry.Saver.OnSaved += record => ((SaveData)record).askedFilms.ToList().ForEach(film => onDisk[film.Key] = film.Value);
        game.Click(OpenEnergyFilm(game).Price);
        // With the line intact the server hears of the film before the game is killed; with the
        // cut line it does not.
        if (!hasServerHeard)
            game.Global.ReConnectBind(game.CutLine());
        game.WatchFilm();

        game.Errors.RemoveAll(static error => error.Contains(GameClientException.Unreachable));
        // From here the kill is acted out: the line is back, and the save is set to the asked
        // films gathered in onDisk with none spared. The restart has to settle the open film from
        // that alone.
        game.Global.ReConnectBind(line);
        (game.Global.saveData.askedFilms, game.Global.saveData.sparedFilms) = (onDisk, []); // as it stood before the answer
        game.Restart();

        // If the server had heard, the reward is already paid and nothing may be spared. If it had
        // not, the player is owed one film. The track stands at 1 either way.
        Assert.Equal(hasServerHeard ? 0 : 1, Film.SparedAt(SDKDefine.AdType_Energy));
        Assert.Equal(1, game.Global.AdTotalInfo.Times);
    }

    [Fact]
    public void A_film_that_needs_no_server_is_spent_also_when_the_line_is_lost()
    {
        using var game = new TestGame(passed: 7);
        game.ClickStart();
        var offer = game.WaitFor<UISuppressingFire>();
        // Cut before the click, unlike in the energy test, so this film starts without a line.
        game.Global.ReConnectBind(game.CutLine());

        game.Click(offer.FilmBtn);
        game.WaitUntil(() => game.Tips.Contains("Tips_NetFail")); // the day's count could not be noted down

        // This reward is given without the server, so a spared film on top of it would pay twice.
        Assert.Equal(0, Film.SparedAt(SDKDefine.AdType_OpenFire));
        game.Errors.RemoveAll(static error => error.Contains(GameClientException.Unreachable));
    }

    /// <summary>
    /// The pairs sit on both sides of a limit: 40 films pass and 41 are refused without revenue, 80
    /// pass and 81 are refused with 0.002. The last case is far below either limit and is refused
    /// for its pace alone, by five films within seconds.
    /// </summary>
    [Theory]
    [InlineData(40, 0, 0, null)]
    [InlineData(41, 0, 0, "Ad_prompts2")]
    [InlineData(80, 0.002, 0, null)] // films that earn well
    [InlineData(81, 0.002, 0, "Ad_prompts2")]
    [InlineData(5, 0, 5, "Ad_prompts1")]
    public void The_days_most_and_the_pace_refuse_with_a_reason(int today, double revenue, int justWatched, string? tip)
    {
        using var game = new TestGame();
        var reports = new Reports();
        (game.Global.MaiDianStorageData.AccAD, game.Global.MaiDianStorageData.AccAdRevenue) = (1, revenue);
        game.Global.storageData.TodayADCount = today;
        // The stamps are ten seconds old. With justWatched at 0, Repeat yields nothing and the
        // list stays as it was.
        game.Global.storageData.WatchADTimestampList.AddRange(Enumerable.Repeat(Utils.TimeHelp.CurTime - 10, justWatched));

        Play();
        game.Run(0.2f);

        Assert.Equal(tip == null, game.Top is UIPracticeFilm);
        Assert.Equal(tip, game.Tips.SingleOrDefault());
        // A bool is interpolated as True or False, with a capital, and the doubled dollar sign
        // keeps single braces literal. For 81 films at 0.002 this gives
        // {"user_type":"True","reason":"MAX"}.
        string[] refusals = tip == null ? [] : [$$"""{"user_type":"{{revenue > 0}}","reason":"{{(justWatched > 0 ? "InCD" : "MAX")}}"}"""];
        Assert.Equal(refusals, reports.Data("Ad_cd"));
    }

    [Fact]
    public void The_super_card_spares_the_film_even_beyond_the_days_most_and_the_track_still_counts()
    {
        using var game = new TestGame();
        // 99 lies beyond both limits of the day, 40 and 80, so nothing but the card can explain
        // the reward.
        game.Global.storageData.TodayADCount = 99;
        game.Global.MonthCardsInfo.MonthCardList.Add(new MonthCard { CardId = 2, EndTime = long.MaxValue });
        // The card was put into the list by hand, so its powers have to be worked out by hand as
        // well before Play.
        game.Global.UpdateMonthCardPower();

        Play();
        game.Settle();

        Assert.Equal([true], _answers);
        // No film was shown, so the day's count stays at 99, while the track moves from 0 to 1.
        Assert.Equal((99, 1), (game.Global.storageData.TodayADCount, game.Global.AdTotalInfo.Times));
    }

    [Fact]
    public void A_film_is_answered_once_however_often_it_is_asked_for_and_however_it_ends()
    {
        using var game = new TestGame();
        Play();
        // Asked again while the first film is still open, this must neither start a second film
        // nor add a second answer.
        Play();
        game.WatchFilm();
        // A success that arrives after the film was answered has no one waiting for it and must
        // change neither the answers nor the day's count.
        SDKReceive.Instance!.PlayVideoSuccess("0.5");
        Assert.Equal([true], _answers);
        Assert.Equal(1, game.Global.storageData.TodayADCount);

        Play();
        game.WaitFor<UIPracticeFilm>();
        // Closes the film without its buttons. The caller still has to hear false, or it would
        // wait for ever.
        Utils.UI.CloseAll(); // as when the scene changes
        Assert.Equal([true, false], _answers);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0)] // a weapon choice is open
    public void The_game_stands_still_during_a_film_and_goes_on_as_it_was(float speed)
    {
        using var game = new TestGame();
        game.Stage.Clock.Scale = speed;
        var before = game.Stage.Clock.GameTime;

        Play();
        // Stops 0.1 seconds short of the end: the stage has run but game time has not moved, and
        // no answer has come. The 0.2 seconds that follow carry it past the end.
        game.Run(UIPracticeFilm.Seconds - 0.1f);
        Assert.Equal((before, 0), (game.Stage.Clock.GameTime, _answers.Count));

        game.Run(0.2f);
        Assert.Equal([true], _answers);
        // Scale returns to what it was before the film and not simply to 1, so a fight that was
        // already paused stays paused.
        Assert.Equal(speed, game.Stage.Clock.Scale);
    }

    [Fact]
    public void A_film_silences_the_fight_and_leaves_it_silent_behind_another_window()
    {
        using var game = new TestGame();
        var sound = ClientEntry.LogicSound;
        game.StartBattle();
        Assert.False(sound.IsFightCovered);

        Skip();
        Assert.False(sound.IsFightCovered);

        game.EndBattle();
        Skip();
        // Out of battle the window that EndBattle opened is still there, so closing the film must
        // not uncover the fight.
        Assert.True(sound.IsFightCovered);

        ClientEntry.initController.Front.Restart(); // the line is lost, and the player gives up
        game.Run(1);
        Assert.False(sound.IsFightCovered);

        void Skip()
        {
            Play();
            var film = game.WaitFor<UIPracticeFilm>();
            Assert.True(sound.IsFightCovered);
            game.Click(film.SkipBtn);
        }
    }

    [Fact]
    [Opens("UIAdCumulative")]
    public void The_track_pays_its_steps_and_a_privilege_holds_from_then_on()
    {
        using var game = new TestGame();
        var track = OpenTrack(game);
        Assert.Equal(("0/1", false), (track.progress.Text, HasTrackDot));
        game.Back();
        // Seven films bring the track to 1 of 4, with the rows 0 to 2 ready to pay.
        game.ReportFilms(7);
        var (gold, diamonds) = (game.Global.Gold, game.Global.Diamond);

        track = OpenTrack(game);
        Assert.Equal("1/4", track.progress.Text);
        // Each payment opens UIAward above the track, which must be closed before the next cell
        // can be clicked.
        for (var step = 0; step < 3; step++)
        {
            game.Click(track.CellAt(step, 0));
            game.WaitFor<UIAward>();
            game.Back();
            game.WaitFor<UIAdCumulative>();
        }

        // The dot is still on after three payments because the privilege in row 2, lane 1 has not
        // been taken; it goes out once that is done.
        Assert.Equal((gold + 600, diamonds + 32, true), (game.Global.Gold, game.Global.Diamond, HasTrackDot));
        game.Click(track.CellAt(4, 1));
        Assert.False(track.info.bgBtn.Object.Active, "not reached yet");
        game.Back();
        game.Click(track.CellAt(2, 1));
        game.Click(track.info.bgBtn);
        Assert.False(HasTrackDot);
        // The privilege is read in two places, the free times and the hero's attribute, and both
        // have to hold it before and after the restart.
        Assert.Equal((1, 1), FreeGold());

        game.Restart();
        Assert.Equal((1, 1), FreeGold());

        (int, int) FreeGold() =>
            (game.Global.GetFreeTimes((int)ActorAttribute.ShopFreeGoldCount), game.Global.GetHeroData(ActorAttribute.ShopFreeGoldCount));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [Opens("UIOfferwallReward")]
    public void The_offerwalls_diamonds_come_when_the_track_closes_or_with_the_next_main_screen(bool quitsFirst)
    {
        using var game = new TestGame();
        var (diamonds, reports) = (game.Global.Diamond, new Reports());
        OpenTrack(game);
        // Sends the call straight to the server, so the client has not been told of the diamonds
        // and its count stays unchanged until the track closes or the game starts again.
        Assert.True(game.Wait(game.Global.Tell(CallNames.rpc_offerwall_task))); // confirmed behind the game's back
        Assert.Equal(diamonds, game.Global.Diamond);

        if (quitsFirst)
            game.Restart();
        else
            game.Back();
        Assert.Equal("20", game.WaitFor<UIOfferwallReward>().numberLabel.Text);
        Assert.Equal(diamonds + 20, game.Global.Diamond);
        Assert.Equal(["""{"num":"20"}"""], reports.Data("Offerwall_get"));

        game.ClosePopUps();
        // A second round through the track must find nothing left to pay: no reward window, the
        // same diamonds and the flag put back.
        OpenTrack(game);
        game.Back();
        Assert.IsType<UIMain>(game.Top);
        Assert.Equal((diamonds + 20, false), (game.Global.Diamond, game.Global.ReceiveInfo.Immediately));
    }

    [Fact]
    public void The_practice_task_pays_at_once_and_is_offered_once_a_day()
    {
        using var game = new TestGame();
        var diamonds = game.Global.Diamond;
        OpenTrack(game);

        DoPracticeTask();
        game.Restart();
        game.ClosePopUps();
        OpenTrack(game);
        ClickOfferwall();
        // Reads the last tip, as earlier ones may still be in the list. The track on top shows
        // that no message box was opened the second time.
        Assert.Equal(("Practice_OfferwallDone", true), (game.Tips[^1], game.Top is UIAdCumulative));

        game.NextDay();
        DoPracticeTask();

        void ClickOfferwall() => game.Click(game.All<FreeDiamond>().Single().Get<Button>()!);

        void DoPracticeTask()
        {
            ClickOfferwall();
            game.Click(game.WaitFor<UIMessageBox>().OkBtn);
            game.WaitFor<UIOfferwallReward>();
            // Raises the captured variable within the check, so each call expects 20 more than the
            // one before it.
            Assert.Equal(diamonds += 20, game.Global.Diamond);
            game.Back();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_offerwall_is_not_for_a_vpn_or_another_machine(bool usesVpn)
    {
        using var game = new TestGame();
        OpenTrack(game);
        var entry = game.All<FreeDiamond>().Single();
        if (usesVpn)
            SDKReceive.Instance!.VPNState("TRUE");
        else
            SDKReceive.Instance!.GetGaidResultSuc("another machine");

        game.Click(entry.Get<Button>()!);
        Assert.Equal([usesVpn ? "VPNBanned" : "GAID Error"], game.Tips);

        // Stores the mark before the VPN is reported off. When the track is opened again, that
        // report alone must not bring the entry back.
        game.Global.StorageIntegralWall();
        SDKReceive.Instance.VPNState("false"); // the mark stays
        game.Back();
        OpenTrack(game);
        Assert.Empty(game.All<FreeDiamond>());
    }

    /// <summary>
    /// Needs the main screen in front, as it starts from UIMain.Current. Single makes it fail if
    /// there is no offer, or more than one, that costs something other than diamonds.
    /// </summary>
    private static CostPhysicalnfo OpenEnergyFilm(TestGame game)
    {
        game.Click(UIMain.Current!.top.power.button);
        return game.WaitFor<UICostCommon>().iteminfo.physicalInfo.Single(static offer => offer.curtype != CurrencyType.Diamond);
    }

    private static UIAdCumulative OpenTrack(TestGame game)
    {
        game.ClickEntry("FilmRewards");
        return game.WaitFor<UIAdCumulative>();
    }

    /// <summary>
    /// Asks for a film without any offer, so the reward itself plays no part and the answer lands
    /// in _answers.
    /// </summary>
    private void Play() => ChannelLogic.PlayVedio(SDKDefine.AdType_TryPet, _answers.Add);
}
