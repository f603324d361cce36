using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Platform;
using Gloamfield.Engine.Input;
using static Gloamfield.Client.State.GlobalComponent;

namespace Gloamfield.Client.Tests.Hub;

/// <summary>A new player's way from the story to the end of the tutorial. He does only what he is shown.</summary>
public sealed class TutorialTests : IDisposable
{
    private const int BarnKey = 210002;

    private static readonly int[] AfterFirstVictory = [151, 152, 153, 154, 155, 201, 202, 310, 311, 301, 321, 302, 601];
    private static readonly int[] TalentAndPatrol = [350, 351, 352, 410, 411, 401];
    private static readonly int[] FirstPet = [510, 511, 512, 501, 502];

    private readonly TestGame _game = TestGame.NewPlayer();
    private Means _means;

    public enum Means { Clicks, Keys, Gamepad }

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(Means.Clicks)]
    [InlineData(Means.Keys)]
    [InlineData(Means.Gamepad)]
    [Opens("UIBeginingPlot", "UIGuide", "UIMain")]
    public void He_is_led_through_everything_once_with_clicks_keys_or_a_gamepad_alone(Means means)
    {
        _means = means;
        var story = _game.WaitFor<UIBeginingPlot>();
        _game.WaitUntil(() => story.skipBtn.IsUsable);
        Use(story.skipBtn);
        _game.WaitUntil(() => story.play.IsUsable, atMost: 1.5f);
        Use(story.play);
        _game.WaitUntil(() => _game.Stage.Find<BattleGuide1>()?.Step2.Active == true, atMost: 600);
        Assert.Equal(0, _game.Stage.Clock.Scale);
        Use(_game.Stage.Find<BattleGuide1>()!.panel);
        var battle = _game.WaitForBattle();
        Assert.NotNull(_game.Stage.Find<BattleGuide2>());
        battle.PickExpGem(battle.controlHero!.FullExp);
        _game.Fight(seconds: 1);
        Assert.Null(_game.Stage.Find<BattleGuide2>());
        _game.PlayBattle();

        Assert.Equal(AfterFirstVictory, Follow());
        AssertEquipped();
        WinLevel();
        Assert.Equal(TalentAndPatrol, Follow());
        Assert.True(_game.Global._LevelInfo.PatrolCount > 0 && _game.Global._EvolveInfo.Commons == 1);
        EarnFirstPet();
        Assert.Equal(FirstPet, Follow());
        Assert.NotEmpty(_game.Global.GetPetBattleList());

        _game.Restart();
        Assert.Empty(Follow());
    }

    [Fact]
    public void Ending_the_game_at_any_step_loses_no_lesson()
    {
        PlayFirstLevel();
        var killedAt = new List<int>();

        Follow(EndOnce);
        Assert.Empty(AfterFirstVictory.Except(killedAt).Except([601])); // a start leads to the battle page by itself
        AssertEquipped();

        WinLevel();
        Follow(EndOnce);
        Assert.Empty(TalentAndPatrol.Except(killedAt).Except([410])); // likewise
        Assert.True(_game.Global._LevelInfo.PatrolCount > 0 && _game.Global._EvolveInfo.Commons == 1);

        EarnFirstPet();
        Follow(EndOnce);
        Assert.Empty(FirstPet.Except(killedAt));
        Assert.NotEmpty(_game.Global.GetPetBattleList());

        void EndOnce(int step)
        {
            if (killedAt.Contains(step))
                return;
            killedAt.Add(step);
            _game.Restart();
        }
    }

    [Fact]
    public void What_he_has_done_by_himself_or_cannot_pay_is_not_asked_of_him()
    {
        PlayFirstLevel();
        var global = _game.Global;
        for (var chest = 0; chest < 3; chest++)
            _game.Wait(global.RpcLevelBox(0));
        _game.Wait(global.RpcUseEquip(global.EquipList[0].uid, ""));
        _game.Give(BarnKey, -1);
        _game.Set(ItemIds.Gold, 0);
        Assert.Empty(Follow());

        _game.Give(BarnKey);

        Assert.Equal([201, 202, 601], Follow());
    }

    [Fact]
    public void A_refusal_or_a_skip_ends_only_its_own_lesson()
    {
        PlayFirstLevel();

        var steps = Follow(before: step =>
        {
            for (var chest = 0; step == 151 && chest < 3; chest++) // as on another machine
                _game.Wait(_game.Global.Tell(C_SMsg.RpcLevelBox, 0, locks: false));
            if (step == 310)
                _game.Click(WaitForSkip());
        });

        Assert.Contains("Tips_NoFinished", _game.Tips);
        Assert.Empty(_game.Global.GetWearAllEquipData());
        Assert.Equal([151, 152, 201, 202, 310, 601], steps);
    }

    [Fact]
    public void Steps_that_are_all_dropped_come_again_at_the_next_start()
    {
        PlayFirstLevel();

        Assert.Equal([151], Follow(before: static _ => ClientEntry.Guide.SkipAllGuide()));
        _game.Restart();

        Assert.Equal(AfterFirstVictory, Follow());
    }

    [Fact]
    public void Whoever_loses_the_first_level_is_not_told_the_story_or_how_to_walk_again()
    {
        PlayFirstLevel(isVictory: false);
        _game.Restart();
        Follow();
        Assert.Equal($"Best: 00:{_game.Global.MaxSurvivalTime:00}", _game.Get<UIMain>().BattlePage.RecordLabel.Text);

        _game.ClickStart();
        _game.WaitUntil(() => _game.Stage.Find<BattleGuide2>() != null, atMost: 600);

        Assert.Null(_game.Stage.Find<BattleGuide1>());
    }

    [Fact]
    public void A_key_that_is_won_in_a_defeat_waits_for_the_shop()
    {
        _game.Click(_game.WaitFor<UIBeginingPlot>().Background!);
        _game.WaitForBattle().ChangeFightTimeSpeed(100);
        _game.Fight(seconds: 4); // as long as the last chest asks for
        _game.MoveClock(TimeSpan.FromMinutes(2));
        _game.PlayBattle(isVictory: false);

        Assert.Equal([151, 152, 153, 154], Follow());
        WinLevel();
        Assert.Equal([201, 202], Follow().Take(2));
    }

    private void PlayFirstLevel(bool isVictory = true)
    {
        _game.Click(_game.WaitFor<UIBeginingPlot>().Background!);
        _game.PlayBattle(isVictory);
    }

    private void WinLevel()
    {
        _game.Click(_game.WaitFor<UIMain>().FindButton("BattleBtn")!);
        _game.ClosePopUps();
        _game.ClickStart();
        _game.PlayBattle();
        if (_game.Global.LevelNow > 3)
            _game.ClosePopUps();
    }

    private void EarnFirstPet()
    {
        for (var level = 3; level <= 5; level++)
            WinLevel();
        while (MainRedDotFunction.Instance.IsChapterBox())
            _game.Wait(_game.Global.RpcLevelBox(0));
    }

    private void AssertEquipped()
    {
        var weapon = _game.Global.GetWearPartEquipData(EquipPart.Weapon)!;
        Assert.Equal((2, 2), (weapon.Table.Quality, weapon.Level));
    }

    private UILogicButton WaitForSkip()
    {
        var skip = _game.Get<UIGuide>().curGuidePerfab.SkipBtn;
        _game.WaitUntil(() => skip.IsUsable);
        return skip;
    }

    private void Use(Engine.Ui.Touchable button)
    {
        _game.Run(seconds: 0.5f);
        if (_means == Means.Keys)
            _game.Strike(Key.Enter);
        else if (_means == Means.Gamepad)
            _game.Strike(GamepadButton.South);
        else
            _game.Click(button);
    }

    /// <summary>Does what the guide asks and leaves whatever else opens, until all is at rest. Gives the steps that he saw.</summary>
    /// <param name="before">Happens when a step has appeared.</param>
    private List<int> Follow(Action<int>? before = null)
    {
        var steps = new List<int>();
        for (var (calm, rounds) = (0, 0); calm < 3; rounds++)
        {
            Assert.True(rounds < 400, $"The tutorial has no end: {string.Join(' ', steps)}");
            _game.Settle();
            _game.Run(seconds: 0.6f);
            calm = _game.Top is UIMain ? calm + 1 : 0;
            if (_game.Top is UIGuide guide)
            {
                steps.Add(ClientEntry.Guide.CurGuide);
                before?.Invoke(steps[^1]);
                if (_game.Top == guide)
                    Use(guide.curGuidePerfab.spot);
            }
            else if (_game.Top is UIPracticeFilm)
            {
                _game.WatchFilm();
            }
            else if (calm == 0 && _means == Means.Gamepad)
            {
                _game.Strike(GamepadButton.East);
            }
            else if (calm == 0)
            {
                _game.Back();
            }
        }

        return steps;
    }
}
