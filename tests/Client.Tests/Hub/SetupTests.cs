/*
 * Opens the settings from the side menu as a player would and checks that what is chosen,
 * redeemed, linked or agreed to takes effect, and where it matters that it outlasts a restart.
 * OpenFromMenu and OpenSettings lead to the screens and Choose picks from a drop-down list.
 * Rewards that may be paid only once are checked by counting the diamonds before and after.
 */
using Gloamfield.Client.Screens.Hub;
using AudioType = Gloamfield.Shared.Tables.TableDefine.Audio.Type;

namespace Gloamfield.Client.Tests.Hub;

/// <summary>The settings and what lies behind them.</summary>
public sealed class SetupTests
{
    [Fact]
    public void Every_choice_takes_effect_and_outlasts_the_game()
    {
        using var game = new TestGame();
        var setup = OpenSettings(game);
        // Each toggle is clicked once and so turned from its default. The expected row of states
        // at the end is the reverse of the defaults: only the fourth setting starts switched off.
        game.All<SetupToggle>().ForEach(setting => game.Click(setting.toggle));
        Choose(game, setup.qualityDrop, 0);
        Assert.Equal(45, game.Stage.FrameRate);

        game.Restart();

        // Taken after the restart, so that the values come from the new run and not from objects
        // of the old one.
        var (global, sound) = (game.Global, ClientEntry.LogicSound);
        Assert.Equal(45, game.Stage.FrameRate);
        Assert.Equal((false, true, false, false), (global.Vibrate, global.EffectFadeout, global.VirtualJoystick, global.FightDamageText));
        Assert.All([AudioType.Sound, AudioType.WeaponSound, AudioType.Music], group => Assert.True(sound.GetGlobalMute(group)));
        Assert.Equal(0, OpenSettings(game).qualityDrop.Chosen);
        Assert.Equal([false, false, false, true, false, false], game.All<SetupToggle>().Select(static setting => setting.toggle.IsOn));
    }

    [Fact]
    public void The_game_speaks_each_language_that_is_chosen_and_still_does_at_the_next_start()
    {
        using var game = new TestGame();
        var words = new List<string>();
        foreach (var language in Enum.GetValues<LanguageSupport>())
        {
            // The enum's value serves as the row in the list, so the list must be in the order of
            // LanguageSupport.
            Choose(game, OpenSettings(game).LanguageDrop, (int)language);
            game.WaitUntil(() => game.Global.IsInitGame && game.Top is UIMain, atMost: 600);
            // The names are compared because the two sides are different enums.
            Assert.Equal($"{language}", $"{ClientEntry.Localization.Language}");
            words.Add(Utils.Text.GetLanguageText("Terms_Text"));
        }

        game.Restart();

        // If a language had no text of its own or the switch did nothing, two of the words would
        // be the same. The last one must also be what the restarted game shows.
        Assert.Distinct(words);
        Assert.Equal(words[^1], Utils.Text.GetLanguageText("Terms_Text"));
    }

    [Fact]
    [Opens("UISetup")]
    public void A_gift_code_pays_once_and_a_refused_one_stays_to_be_corrected()
    {
        using var game = new TestGame();
        var (panel, diamonds) = (OpenSettings(game).RedeemCode, game.Global.Diamond);
        game.Click(game.Get<UISetup>().RedeemRoot);

        // The misspelt code is refused and stays in the field. The right one empties it, and the
        // same code in capitals counts as used, so the diamonds rise by 100 only once.
        Enter("gloamfeld");
        Assert.Equal(("Tips_CodeFail_Error", "gloamfeld"), (game.Tips[^1], panel.input.Value));
        Enter("gloamfield");
        game.CollectAward();
        Assert.Equal("", panel.input.Value);
        Enter("GLOAMFIELD");

        Assert.Equal("Tips_CodeFail_Used", game.Tips[^1]);
        Assert.Equal(diamonds + 100, game.Global.Diamond);

        void Enter(string code)
        {
            panel.input.Value = code;
            game.Click(panel.ok);
        }
    }

    [Fact]
    [Opens("UIAccountLogin")]
    public void A_linked_account_leads_back_to_the_same_player_after_logging_out()
    {
        using var game = new TestGame(passed: 1);
        var (setup, player) = (OpenSettings(game), game.Global.User!.Id);
        game.Click(setup.BindObject);
        game.WaitFor<UIMessageBox>();
        // Backing out of the question makes the linking fail, but the account that is logged in
        // must stay valid.
        game.Back();
        Assert.Equal("Tips_LoginFailed", game.Tips[^1]);
        Assert.True(Gloamfield.Client.Net.InitController.curAccount!.sucess);

        game.Click(setup.BindObject);
        game.Click(game.WaitFor<UIMessageBox>().OkBtn);
        // The link button is no longer usable once the account is linked; logging out before that
        // could lose the way back.
        game.WaitUntil(() => !setup.BindObject.IsUsable);
        game.Click(setup.logOut);
        game.Click(game.WaitFor<UIAccountLogin>().account);
        game.Click(game.WaitFor<UIMessageBox>().OkBtn);
        game.WaitFor<UIMain>();

        // The same id and level 2, reached by the one level passed, show that this is the old
        // player and not a new guest.
        Assert.Equal((player, 2), (game.Global.User!.Id, game.Global.LevelNow));
        Assert.False(OpenSettings(game).BindObject.IsUsable);
    }

    [Fact]
    [Opens("UIFollowUs")]
    public void Following_us_is_thanked_once_and_its_dot_waits_for_the_way_there()
    {
        // The dot stays off with 2 levels passed and is on with 12. The early game is disposed
        // before the next one is built.
        using (var early = new TestGame(passed: 2))
            Assert.False(new FollowUsRedDot().ShowRedDot(-1));
        using var game = new TestGame(passed: 12);
        var diamonds = game.Global.Diamond;
        Assert.True(new FollowUsRedDot().ShowRedDot(-1));

        OpenFromMenu(game, "FollowUs");
        game.Click(game.WaitFor<UIFollowUs>().receive);
        game.Restart();
        OpenFromMenu(game, "FollowUs");

        // After the restart the thanks must be remembered: 50 diamonds once, a button that can't
        // be used and no dot.
        Assert.Equal(diamonds + 50, game.Global.Diamond);
        Assert.False(game.WaitFor<UIFollowUs>().receive.IsUsable || new FollowUsRedDot().ShowRedDot(-1));
    }

    [Fact]
    public void Thanks_that_were_paid_but_never_noted_leave_no_dot_behind()
    {
        using var game = new TestGame(passed: 12);
        game.Global.RpcClientReward([], $"FollowUs:{Const.DiamondID}", null); // as if the game had ended right after the payment
        game.Settle();
        var diamonds = game.Global.Diamond;

        OpenFromMenu(game, "FollowUs");
        game.Click(game.WaitFor<UIFollowUs>().receive);

        // The second payment is refused, so the diamonds stay, yet the click must still note the
        // thanks and put the dot out.
        Assert.Equal((diamonds, false), (game.Global.Diamond, new FollowUsRedDot().ShowRedDot(-1)));
    }

    [Fact]
    public void The_rating_prompt_makes_way_for_its_thanks()
    {
        using var game = new TestGame();
        game.Click(OpenSettings(game).comment);
        var prompt = game.WaitFor<UIPositiveGuidance>();

        prompt.OnClickReward();

        game.WaitFor<UIAward>();
        // The prompt has to be closed, not merely covered by the reward.
        Assert.True(prompt.IsClosed);
    }

    [Fact]
    public void The_thanks_for_a_rating_come_once_and_a_refusal_leaves_the_next_reward_its_flight()
    {
        using var game = new TestGame();
        var thanks = 0;
        for (var i = 0; i < 2; i++)
        {
            game.Global.PrcUpEvaluateReward(() => thanks++);
            game.Settle();
        }

        // Two requests run the callback once. Immediately must be false again after the refused
        // one, or it would carry over to the next reward.
        Assert.Equal((1, 2, false), (thanks, game.Global.UserInfo.Evaluation, game.Global.ReceiveInfo.Immediately));
    }

    /// <summary>
    /// The prompt comes only in the first case: an empty store page or iOS is enough to keep it
    /// away.
    /// </summary>
    [Theory]
    [InlineData(StandaloneGame.PlatformType.Editor, "https://store.example", true)]
    [InlineData(StandaloneGame.PlatformType.Editor, "", false)]
    [InlineData(StandaloneGame.PlatformType.IOS, "https://store.example", false)]
    public void The_game_asks_for_an_opinion_where_one_can_be_left_unless_the_store_does(
        StandaloneGame.PlatformType platform, string storePage, bool asks)
    {
        using var game = new TestGame();
        (StandaloneGame.Instance!.platfrom, StandaloneGame.Instance.StorePageUrl) = (platform, storePage);
        // Put at the head of the waiting functions, so that the check below meets the review
        // before anything else.
        game.Global.WaitShowFuncList.Insert(0, Utils.Table.Load<DRFunctionCfg>((int)Function.Review)!);

        game.Global.CheckNewFuncOpen();

        Assert.Equal(asks, game.Top is UIPositiveGuidance);
    }

    [Fact]
    [Opens("UITermsService", "UIPositiveGuidance")]
    public void The_terms_can_be_agreed_to_and_an_opinion_be_put_off()
    {
        using var game = new TestGame();
        var setup = OpenSettings(game);

        game.Click(setup.terms);
        game.Click(game.WaitFor<UITermsService>().agree);
        game.Click(setup.comment);
        game.Click(game.WaitFor<UIPositiveGuidance>().later);

        Assert.Same(setup, game.Top);
        // With false as the fallback, a setting that was never written fails just like a refusal.
        Assert.True(Utils.Setting.GetBool(Const.LocalSettingKey.UserPrivacy, otherwise: false));
    }

    /// <summary>
    /// Pop-ups are closed first since they would lie over the menu. It returns right after the
    /// click, so callers wait for the screen they expect.
    /// </summary>
    private static void OpenFromMenu(TestGame game, string entry)
    {
        game.ClosePopUps();
        var main = game.WaitFor<UIMain>();
        game.Click(main.FindButton("Menu")!);
        game.Click(main.FindButton(entry)!);
    }

    private static UISetup OpenSettings(TestGame game)
    {
        OpenFromMenu(game, "Settings");
        return game.WaitFor<UISetup>();
    }

    /// <summary>
    /// Opens the list, gives it time to appear and clicks the row, counted from 0. The list is
    /// found by its object's name, "Opened list", and a missing list or row fails here.
    /// </summary>
    private static void Choose(TestGame game, DropDown choice, int option)
    {
        game.Click(choice);
        game.Run(seconds: 0.3f);
        game.Click(game.Stage.FindByName("Opened list")!.GetBelow<ListView>()!.RowAt(option)!.Get<Touchable>()!);
    }
}
