/*
 * Plays the way from the hub into a battle and home again, and checks what the wallet, the level
 * counters and the stored fight hold afterwards. The game starts with one level passed, so level 2
 * is fought and a victory moves the counters to 3. PlayUpTo brings the game to a chosen stop,
 * Restart ends and reopens it there, and the asserts compare amounts read before and after.
 * Several tests cut the connection or make saving fail, then check that a won battle is neither
 * lost nor paid for again. Tests that provoke errors take them out of the game's list themselves.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Net;
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Client.Screens.Battles.Results;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine.Input;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using Microsoft.Data.Sqlite;

namespace Gloamfield.Client.Tests.Levels;

/// <summary>From the battle page into a battle and back, with the game ended at every stop on the way.</summary>
public sealed class MainRoadTests : IDisposable
{
    private readonly TestGame _game = new(passed: 1);

    /// <summary>
    /// The order counts: PlayUpTo treats whatever comes before Battle as a stop on the way in, and
    /// the stops after it as phases of a victory.
    /// </summary>
    public enum Stop { AskedToStart, Loading, Battle, Won, Reported, Answered, Result }

    /// <summary>
    /// Dropped beside the hero by PlayUpTo, because the test of a single payment needs a harvest
    /// with diamonds as well as gold.
    /// </summary>
    private const int DiamondChest = 224001;

    private static DRLevel Level => Utils.Table.Load<DRLevel>(2)!;

    private static int Price => Const.GetTableConst(consts.LevelCostEnerge);

    /// <summary>
    /// A win pays the reward for joining and the one for victory together. Gold picked up in battle
    /// is not included, so tests add it themselves.
    /// </summary>
    private static long GoldOfWin => Level.JoinReward[ItemIds.Gold] + Level.VictoryReward[ItemIds.Gold];

    /// <summary>
    /// Looked up anew on each use, so it follows what Global holds after a restart. Clone it or
    /// copy its numbers first where earlier amounts are needed.
    /// </summary>
    private UserWallet Wallet => _game.Global._Wallet;

    [Fact]
    public void Keys_alone_lead_into_a_battle_to_the_buttons_of_its_hud_and_home_again()
    {
        _game.Strike(Key.Enter);
        _game.WaitForBattle();
        var hud = _game.WaitFor<UIBattle>();
        var keys = new Ui.KeyWalk(_game);

        keys.Use(nameof(hud.PauseBtn));
        _game.Run(seconds: 0.5f);
        keys.Use(nameof(hud.pausePage.ReturnBtn));
        _game.Run(seconds: 0.5f);
        _game.Strike(Key.Enter); // he hits it once too often, and fights on
        _game.Run(seconds: 0.5f);
        Assert.False(hud.pausePage.Object.Active);

        keys.Use(nameof(hud.PauseBtn));
        _game.Run(seconds: 0.5f);
        keys.Use(nameof(hud.pausePage.ReturnBtn));
        _game.Run(seconds: 0.5f);
        // On this question the cancel button is the one that leaves the battle; the Enter struck
        // on it above led back into the fight.
        keys.Use(nameof(UIMessageBox.CancelBtn));

        _game.WaitFor<UIMain>();
    }

    [Fact]
    [Opens("UIDamageMeters")]
    public void The_pause_tells_which_weapon_has_done_the_damage()
    {
        var battle = _game.StartBattle();
        _game.Fight(seconds: 10);
        battle.GM_FixedLv = true; // nothing more to choose before the click
        _game.Fight(seconds: 1);
        _game.Click(_game.WaitFor<UIBattle>().PauseBtn);
        _game.Click(_game.Get<UIBattle>().pausePage.Object.GetBelow<DamageRankButton>()!.Get<UILogicButton>()!);

        var shown = _game.WaitFor<UIDamageMeters>().items.Where(static item => item.Object.Active);
        // Each slider shows a share of the whole damage, so the visible ones add up to 1. Two
        // decimals absorb rounding: 0.6 and 0.398 still pass.
        Assert.Equal(1, shown.Sum(static item => item.dmgSlider.Amount), 2);
        _game.Back();
        Assert.True(_game.WaitFor<UIBattle>().pausePage.Object.Active);
    }

    [Fact]
    public void A_victory_costs_energy_pays_what_the_counter_showed_and_opens_the_next_level()
    {
        var before = Wallet.Clone();
        _game.ClickStart();
        var battle = _game.WaitForBattle();
        Assert.Equal(before.Energe - Price, Wallet.Energe);

        battle.RollDrop(1201, battle.controlHero!.Transform.Position + new System.Numerics.Vector2(3, 5), default); // what a boss leaves
        var result = _game.EndBattle();
        _game.Run(seconds: 3);

        Assert.True(battle.Gold > 0);
        Assert.Equal(battle.Gold + GoldOfWin, _game.Global.battleData.LevelRewards[ItemIds.Gold]);
        Assert.Contains(ItemIds.Crystals, _game.Global.battleData.LevelRewards.Keys);
        _game.Click(result.OkBtn.Rect.WorldArea.Min - new System.Numerics.Vector2(10)); // a near miss is no way home
        Assert.True(result.OkBtn.Interactable);
        _game.Click(result.OkBtn);
        _game.ClosePopUps();
        // The hub's gold label has to arrive at the wallet's amount before the copy is taken,
        // which also proves that screen and wallet agree.
        _game.WaitUntil(() => _game.Get<UIMain>().top.gold.Value == Wallet.Gold);
        var after = Wallet.Clone();

        _game.Restart();
        Assert.Equal((3, 3, after.Gold, after.Exp), (_game.Global.LevelNow, _game.Global.Levelid, Wallet.Gold, Wallet.Exp));
        Assert.False(_game.Global.HasFightData);
    }

    [Theory]
    [InlineData(Stop.AskedToStart)]
    [InlineData(Stop.Loading)]
    [InlineData(Stop.Battle)]
    public void A_battle_that_was_paid_for_is_offered_after_a_restart_and_not_paid_again(Stop stop)
    {
        var energy = Wallet.Energe;
        PlayUpTo(stop);

        _game.Restart();
        _game.WaitFor<UIMessageBox>();
        _game.Back(); // is no answer
        // Waiting for the box again after Back proves that the question is still open, since only
        // an answer may settle what becomes of the paid battle.
        _game.Click(_game.WaitFor<UIMessageBox>().OkBtn);
        _game.WaitForBattle();

        // The price is taken once for both runs. With 30 energy and a price of 5, say, 25 must be
        // left; 20 would mean that resuming was charged too.
        Assert.Equal((2, energy - Price), (_game.Global.battleData.CurLevelTable.Id, Wallet.Energe));
        Assert.IsType<UILevelVictory>(_game.EndBattle());
        Assert.Equal(3, _game.Global.LevelNow);
    }

    [Theory]
    [InlineData(Stop.Won)]
    [InlineData(Stop.Reported)]
    [InlineData(Stop.Answered)]
    [InlineData(Stop.Result)]
    public void A_victory_is_paid_exactly_once_wherever_the_game_ends(Stop stop)
    {
        var (gold, diamonds, level) = (Wallet.Gold, Wallet.Gem, Wallet.Level);
        _game.Global.Levelid = 2;
        PlayUpTo(stop);
        // Read before the restart, while the battle still exists, because the expected payment is
        // worked out from it.
        var found = Battle.Instance.Harvest(); // some may still be flying in
        Assert.True(found[ItemIds.Gold] > 0 && found[ItemIds.Diamonds] > 0);

        _game.Restart();
        var paid = Wallet.Clone();
        if (stop != Stop.Result)
            _game.WaitFor<UINewChapter>(); // he has not seen his victory yet
        // The first restart settles whatever was still open. This one would pay again if the fight
        // were still stored, and the level and experience in the copy must not move either.
        _game.Restart();

        Assert.Equal((3, 3), (_game.Global.LevelNow, _game.Global.Levelid));
        Assert.False(_game.Global.HasFightData);
        // If he had 100 gold, found 30, won 50 and got 20 for a new level, exactly 200 must be
        // there.
        Assert.Equal(gold + found[ItemIds.Gold] + GoldOfWin + FromLevelUps(ItemIds.Gold, level), Wallet.Gold);
        Assert.Equal(diamonds + found[ItemIds.Diamonds] + FromLevelUps(ItemIds.Diamonds, level), Wallet.Gem);
        Assert.Equal((paid.Level, paid.Exp), (Wallet.Level, Wallet.Exp));
    }

    [Fact]
    [Opens("UIMessageBox", "UITips")]
    public void A_victory_that_the_server_refuses_is_explained_and_the_player_gets_home()
    {
        var gold = Wallet.Gold;
        var battle = _game.StartBattle();
        // This tip page is open before the question appears, so the reason for the refusal must be
        // lifted above a box that was opened later.
        Utils.UI.OpenUITips("Tips_Sure");
        battle.PassLevel(); // after two seconds

        var question = _game.WaitFor<UIMessageBox>();
        _game.Step();
        Assert.Same(_game.Get<UITips>().Object, question.Object.Parent!.Children[^1]); // the reason is not hidden behind it
        _game.Click(question.OkBtn);
        _game.ReturnHome();

        Assert.Equal(["Tips_Sure", "Tips_BattleTooShort"], _game.Tips);
        Assert.Equal((2, gold, false), (_game.Global.LevelNow, Wallet.Gold, _game.Global.StartFightSettleResult));
    }

    [Fact]
    public void A_victory_that_could_not_be_reported_is_sent_again_on_the_way_home()
    {
        var battle = _game.StartBattle();
        // Without this the server would refuse the victory as too short, as the test before shows.
        _game.MoveClock(TimeSpan.FromMinutes(3));
        battle.PassLevel(); // noted, but not sent yet

        battle.ReturnMainScene(settlement: false);

        _game.WaitFor<UINewChapter>();
        Assert.Equal((3, false), (_game.Global.Levelid, _game.Global.StartFightSettleResult));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // the line is there again between the two calls of the click
    public void A_victory_that_could_not_be_reported_is_not_forfeited_by_the_next_battle(bool isCutAgain)
    {
        var battle = _game.StartBattle();
        _game.MoveClock(TimeSpan.FromMinutes(3));
        battle.PassLevel();
        var (line, cutLine) = (_game.Global._connection!, _game.CutLine());
        // Any error puts the working line back, so a cut costs just one failed call. The event is
        // static, so the handler must be taken off again or it would outlive this game.
        GlobalComponent.ErrorMessage += Mend;
        _game.Global.ReConnectBind(cutLine);
        battle.ReturnMainScene(settlement: false);
        _game.ReturnHome();
        var energy = Wallet.Energe;

        if (isCutAgain)
        {
            _game.Global.ReConnectBind(cutLine);
            _game.ClickStart();
            // The first call of the click failed and Mend has restored the line since. The result
            // must still be marked as owed, or a new battle could take its place.
            Assert.True(_game.Global.StartFightSettleResult);
        }

        _game.ClickStart();

        _game.WaitFor<UINewChapter>();
        GlobalComponent.ErrorMessage -= Mend;
        // The way home fails once, and the second cut adds one more failure. RemoveAll both counts
        // the errors and clears them.
        Assert.Equal(isCutAgain ? 2 : 1, _game.Errors.RemoveAll(static error => error.Contains(GameClientException.Unreachable)));
        // Unchanged energy shows that the click delivered the old victory and did not buy a new
        // battle.
        Assert.Equal((3, energy), (_game.Global.Levelid, Wallet.Energe));

        void Mend(string code, string text) => _game.Global.ReConnectBind(line);
    }

    [Fact]
    public void A_defeat_that_is_reported_when_the_line_is_back_shows_its_record()
    {
        _game.StartBattle();
        var line = _game.LoseUnheard();
        var record = UIMain.Current!.BattlePage.RecordLabel;
        Assert.Equal(Utils.Text.GetLanguageText("Main_NoRecord"), record.Text);

        _game.Global.ReConnectBind(line);
        ClientEntry.initController.Reconnect("test");
        _game.WaitUntil(() => !_game.Global.StartFightSettleResult);
        _game.Settle();
        // Gives the label a moment to take over the new record after the answer has come.
        _game.Run(seconds: 0.1f);

        _game.Errors.Clear();
        // The pattern fits records below ten seconds: 7 gives 00:07.
        Assert.Contains($"00:0{_game.Global.MaxSurvivalTime}", record.Text);
    }

    [Fact]
    public void What_the_game_counts_while_the_line_is_dead_is_kept_when_it_is_back()
    {
        var line = _game.Global._connection!;
        _game.Global.ReConnectBind(_game.CutLine());
        _game.Global.AddLevelDiamondBoxCount();
        _game.Global.SetGuideID(202, "test");
        _game.Global.SetFuncComplete(50);
        _game.Global.Milestone_NewUserAdCount();
        _game.Settle();
        _game.Errors.Clear();

        _game.Global.ReConnectBind(line);
        ClientEntry.initController.Reconnect("test");
        // The reconnected game needs time to send what it counted. The restart then drops whatever
        // lived in memory alone, so the assert sees what was really kept.
        _game.Run(seconds: 2);
        _game.Restart();

        Assert.Equal((1, true, true, 1f), (_game.Global.storageData.levelDiamondBoxCount, _game.Global.guideData.guideIds.Contains(202),
            _game.Global.functionData.FuncIds.Contains(50), _game.Global.MaiDianStorageData.AccAD));
    }

    [Fact]
    public void An_Enter_too_many_on_the_way_home_starts_no_battle()
    {
        _game.StartBattle();
        _game.Click(_game.EndBattle(isVictory: false).OkBtn);

        // Three strikes, a quarter of a second apart, fall while the battle is being left, when
        // the hub's start button might already take them.
        for (var late = 0; late < 3; late++)
        {
            _game.Strike(Key.Enter); // while the circle opens, and a moment later
            _game.Run(seconds: 0.25f);
        }

        _game.Settle();
        Assert.IsType<ProcedureMain>(ClientEntry.Procedure.CurrentProcedure);
        // Enter must work again shortly afterwards, so ignoring the early strikes may not turn
        // into ignoring the key for good.
        _game.Run(seconds: 0.5f);
        _game.Strike(Key.Enter);
        _game.WaitForBattle();
    }

    [Fact]
    public void A_victory_for_which_the_disk_has_no_room_is_not_forfeited_by_the_next_battle()
    {
        // The trigger fails just those updates that mark a fight as settled, while other writes go
        // through. So the battle itself can be played and saved, and only its victory finds no
        // room.
        ChangeDatabase("""
            create trigger full before update on object when new.value like '%"Settled":true%'
            begin select raise(fail, 'The disk is full'); end
            """);
        var battle = _game.StartBattle();
        _game.MoveClock(TimeSpan.FromMinutes(3));
        battle.PassLevel();
        _game.Click(_game.WaitFor<UIMessageBox>().OkBtn);
        _game.ReturnHome();
        var energy = Wallet.Energe;

        _game.ClickStart();

        Assert.Equal(("Tips_CannotSave", energy), (_game.Tips[^1], Wallet.Energe));
        // How often the game tries to save is left open; it must have failed at least once.
        Assert.NotEqual(0, _game.Errors.RemoveAll(static error => error.Contains("The disk is full")));
        ChangeDatabase("drop trigger full");
        _game.WaitFor<UINewChapter>();
        Assert.Equal(3, _game.Global.Levelid);

        // The game has to quit before its database is changed from outside. Without pooling the
        // connection lets go of the file when the block ends, which must happen before the game
        // starts again.
        void ChangeDatabase(string sql)
        {
            var file = Path.Combine(ClientEntry.DataFolder, "gloamfield.db");
            _game.Quit();
            using (var connection = new SqliteConnection($"Data Source={file};Pooling=false"))
            {
                connection.Open();
                using var command = connection.CreateCommand();
                command.CommandText = sql;
                command.ExecuteNonQuery();
            }

            _game.StartAgain();
            _game.WaitUntil(() => _game.Global.IsInitGame, atMost: 600);
        }
    }

    [Fact]
    public void Who_falls_at_once_is_told_that_there_is_no_harvest()
    {
        _game.StartBattle().PassFail();

        Assert.True(_game.WaitFor<UILevelResult>().noRewards.Active);
    }

    [Fact]
    public void A_reply_that_cannot_be_read_is_a_failed_call()
    {
        // The call names LevelInfo as its answer type, which the server's reply to this name does
        // not fit. Reading it fails, and the caller gets null instead of an exception.
        Assert.Null(_game.Wait(_game.Global.Ask(new Call<string, LevelInfo>(CallNames.rpc_server_info), "google")));

        Assert.Equal(["Unknown Error"], _game.Tips);
        Assert.Equal(1, _game.Errors.RemoveAll(static error => error.Contains(CallNames.rpc_server_info)));
    }

    [Fact]
    public void Without_energy_no_battle_begins_and_none_is_offered_later()
    {
        _game.Set(ItemIds.Energy, 0);

        _game.Wait(Utils.Game.RequestEnterFight(2));

        Assert.Equal("Tips_ItemCountNotEnough", Assert.Single(_game.Tips));
        // A fight noted before the energy was checked would show up here as one to be resumed.
        _game.Restart();
        Assert.False(_game.Global.HasFightData);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // the game ends between the server's answer and the hero's rising
    public void Revives_are_charged_and_counted_by_the_server_and_keep_their_health_over_a_restart(bool hasRisen)
    {
        _game.Give(ItemIds.Diamonds, 1000);
        var diamonds = Wallet.Gem;
        _game.ClickStart();
        var battle = _game.WaitForBattle();
        var price = battle.GetResurrectionNeed(coin: false);
        // If the restart brought this value back, the hero would resume with 1 health; the last
        // assert wants him at his maximum.
        _game.Global.fightData.heroHp = 1; // as the last wave found him

        battle.controlHero!.KillSelf();
        var page = _game.Get<UIBattle>().resurrectionPage;
        _game.WaitUntil(() => page.Object.Active);
        // The click goes the whole way until the hero stands. The bare call stops after the server
        // has charged and counted, so he is still dead when the game ends. Both must resume alike.
        if (hasRisen)
            _game.Click(page.PaidBtn.Button);
        else
            _game.Wait(_game.Global.RpcLevelRevive(Client.Battles.ResurrectionType.Diamond));
        Assert.Equal(hasRisen, !battle.controlHero.IsDead);

        _game.Restart();
        _game.Click(_game.WaitFor<UIMessageBox>().OkBtn);
        var resumed = _game.WaitForBattle();
        Assert.Equal((1, diamonds - price), (resumed.ResurrectionCount, Wallet.Gem));
        Assert.Equal((resumed.controlHero!.MaxHp, false), (resumed.controlHero.Hp, _game.Global.saveDeadState));
    }

    [Fact]
    public void Who_has_got_up_for_a_coin_is_told_before_it_takes_diamonds()
    {
        _game.Give(ItemIds.Diamonds, 1000);
        var diamonds = Wallet.Gem;
        _game.ClickStart();
        var battle = _game.WaitForBattle();
        // Exactly enough coins for one revive, so the second fall can be paid for with diamonds
        // only.
        _game.Give(ItemIds.ReviveCoin, battle.GetResurrectionNeed(coin: true));
        var page = Fall();
        _game.Click(page.PaidBtn.Button);
        Assert.Equal((0, diamonds), (_game.Global.GetItemCount(ItemIds.ReviveCoin), Wallet.Gem));

        Fall();
        var price = battle.GetResurrectionNeed(coin: false);
        // The first click only warns: he stays dead and pays nothing. The second one takes the
        // diamonds.
        _game.Click(page.PaidBtn.Button);
        Assert.Equal((true, diamonds), (battle.controlHero!.IsDead, Wallet.Gem));
        _game.Click(page.PaidBtn.Button);
        Assert.Equal((false, diamonds - price), (battle.controlHero.IsDead, Wallet.Gem));

        ResurrectionPage Fall()
        {
            battle.controlHero!.KillSelf();
            var shown = _game.Get<UIBattle>().resurrectionPage;
            _game.WaitUntil(() => shown.Object.Active);
            return shown;
        }
    }

    [Fact]
    [Opens("UILevelVictory")]
    public void A_film_doubles_the_rewards_on_the_screen_and_in_the_wallet()
    {
        PlayUpTo(Stop.Result);
        var (result, gold) = (_game.Get<UILevelVictory>(), Wallet.Gold);
        var (won, level) = (_game.Global.battleData.LevelRewards[ItemIds.Gold], Wallet.Level);

        _game.Click(result.DoubleReward.DoubleBtn);
        _game.WaitUntil(() => result.DoubleReward.doubleTag.Object.Active);
        _game.Run(seconds: 1);

        // The simple reward was in the wallet before the film, so it is added once more. With 300
        // won the wallet grows by 300, apart from level rewards, while the screen shows 600.
        Assert.Equal(gold + won + FromLevelUps(ItemIds.Gold, level), Wallet.Gold);
        Assert.Equal(ItemCommonPrefab.CountText(2 * won), _game.All<ItemCommonPrefab>()[0].Count.Text);
    }

    [Theory]
    [InlineData(UIMain.PageType.Shop)]
    [InlineData(UIMain.PageType.Equip)]
    [Opens("UILevelFail")]
    public void A_defeat_keeps_the_level_and_its_record_and_leads_to_a_stronger_hero(UIMain.PageType page)
    {
        _game.Global.AddEquip(Utils.Table.LoadAll<DREquipment>().First());
        _game.Global.guideData.guideIds.AddRange([201, 202]);
        _game.ClickStart();
        _game.WaitForBattle();
        _game.Fight(seconds: 5);

        var result = (UILevelFail)_game.EndBattle(isVictory: false);
        Assert.Equal((false, 1), (result.DoubleReward.DoubleBtn.Object.Active, _game.Global.storageData.levelPassDoubleIntervalCount));
        _game.Click(page == UIMain.PageType.Shop ? result.ShopBtn : result.GearBtn);
        _game.ClosePopUps();

        Assert.Equal((2, page), (_game.Global.LevelNow, _game.Get<UIMain>().curPage));
        // The upper bound leaves room for the moments that pass between the five seconds of
        // fighting and the defeat.
        Assert.InRange(_game.Global.MaxSurvivalTime, 5, 10);
    }

    [Fact]
    public void Enter_alone_leads_home_though_it_is_struck_before_the_buttons_have_come()
    {
        PlayUpTo(Stop.Result);
        var result = _game.Get<UILevelVictory>();

        // Twenty strikes at most, about eight seconds, keep a button that never answers from
        // hanging the test; the wait for the hub would then fail.
        for (var strikes = 0; strikes < 20 && result.OkBtn.Interactable; strikes++)
        {
            _game.Strike(Key.Enter);
            _game.Run(seconds: 0.4f);
        }

        _game.ClosePopUps();
        _game.WaitFor<UIMain>();
    }

    public void Dispose() => _game.Dispose();

    /// <summary>What the player levels since then have brought.</summary>
    private long FromLevelUps(int item, long since) => Utils.Table.LoadAll<DRPlayerLevel>()
        .Where(row => row.Id > since && row.Id <= Wallet.Level).Sum(row => row.Award.GetValueOrDefault(item));

    private void PlayUpTo(Stop stop)
    {
        if (stop < Stop.Battle)
        {
            _game.Get<UIMain>().BattlePage.Start.Click(); // without waiting for what comes of it
            // Loading is recognised by its screen. The earlier stop ends as soon as the fight data
            // names a level, which is when there is something to resume.
            _game.WaitUntil(() => stop == Stop.Loading ? ProcedureLoadingView.Instance.IsVisible() : _game.Global.fightData.LevelID > 0);
            return;
        }

        _game.ClickStart();
        var battle = _game.WaitForBattle();
        if (stop == Stop.Battle)
            return;
        _game.MoveClock(TimeSpan.FromMinutes(3));
        var near = battle.controlHero!.WPosition + new System.Numerics.Vector2(3, 5);
        battle.RollDrop(1201, near, default); // what a boss leaves
        battle.DropItem(DiamondChest, near, default);
        _game.Step();
        // For Won nothing follows, so the game can end before the result is sent.
        battle.PassLevel();
        if (stop == Stop.Reported)
            _game.WaitUntil(() => _game.Global.battleData.IsReported);
        // Reported alone leaves the answer open; here no request may be under way any more.
        if (stop == Stop.Answered)
            _game.WaitUntil(() => _game.Global is { battleData.IsReported: true, RequestsUnderWay: 0 });
        if (stop == Stop.Result)
            _game.WaitFor<UILevelVictory>();
    }
}
