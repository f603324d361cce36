/*
 * Plays the tutorial as a new player and compares the guide steps that appear with the lists
 * below. Follow is the core: it does what the guide asks, leaves other windows, and returns the
 * steps seen once the main screen stays quiet. WinLevel and EarnFirstPet bring the progress that
 * sets off the next lesson. Other tests end the game at each step, skip, act ahead of the guide or
 * lose, and check which steps still come.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Platform;
using Gloamfield.Engine.Input;
using static Gloamfield.Client.State.GlobalComponent;

namespace Gloamfield.Client.Tests.Hub;

/// <summary>A new player's way from the story to the end of the tutorial. He does only what he is shown.</summary>
public sealed class TutorialTests : IDisposable
{
    private const int BarnKey = 210002;

    /// <summary>
    /// Each list is a lesson in the order in which its steps must appear, which need not be the
    /// order of their numbers.
    /// </summary>
    private static readonly int[] FirstGear = [151, 152, 201, 202, 310, 301];
    private static readonly int[] FirstTalent = [350, 352];
    private static readonly int[] FirstPatrol = [411, 401];
    private static readonly int[] FirstPet = [510, 511, 501, 502];

    /// <summary>
    /// xUnit makes a new instance for every test case, so each one starts with a new player, and
    /// Dispose ends that game.
    /// </summary>
    private readonly TestGame _game = TestGame.NewPlayer();
    private Means _means;

    /// <summary>
    /// Clicks comes first and so is the default of _means; tests that don't set it play by clicks.
    /// </summary>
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
        // The battle's clock must stand still while the player reads how to walk.
        Assert.Equal(0, _game.Stage.Clock.Scale);
        if (means == Means.Keys)
            _game.Strike(Key.D); // walking is as good as a click
        else
            Use(_game.Stage.Find<BattleGuide1>()!.panel);
        var battle = _game.WaitForBattle();
        Assert.NotNull(_game.Stage.Find<BattleGuide2>());
        // A gem worth the hero's full experience brings about what the second battle lesson waits
        // for, and it is gone within a second of fighting.
        battle.PickExpGem(battle.controlHero!.FullExp);
        _game.Fight(seconds: 1);
        Assert.Null(_game.Stage.Find<BattleGuide2>());
        _game.PlayBattle();

        Assert.Equal(FirstGear, Follow());
        AssertEquipped();
        WinLevel();
        Assert.Equal(FirstTalent, Follow());
        WinLevel();
        Assert.Equal(FirstPatrol, Follow());
        Assert.True(_game.Global._LevelInfo.PatrolCount > 0 && _game.Global._EvolveInfo.Commons == 1);
        WinLevel();
        // This victory brings no lesson; the one about pets comes only after more levels and
        // chests.
        Assert.Empty(Follow());
        EarnFirstPet();
        Assert.Equal(FirstPet, Follow());
        Assert.NotEmpty(_game.Global.GetPetBattleList());

        // A lesson that has been done must not return with the next start.
        _game.Restart();
        Assert.Empty(Follow());
    }

    [Fact]
    public void Ending_the_game_at_any_step_loses_no_lesson()
    {
        PlayFirstLevel();
        var killedAt = new List<int>();

        foreach (var lesson in (int[][])[FirstGear, FirstTalent, FirstPatrol])
        {
            Follow(EndOnce);
            // Each step of the lesson must have appeared at least once in spite of all the
            // restarts. Only the set is checked, since steps may be seen again.
            Assert.Empty(lesson.Except(killedAt));
            WinLevel();
        }

        AssertEquipped();
        Assert.True(_game.Global._LevelInfo.PatrolCount > 0 && _game.Global._EvolveInfo.Commons == 1);
        EarnFirstPet();
        Follow(EndOnce);
        Assert.Empty(FirstPet.Except(killedAt));
        Assert.NotEmpty(_game.Global.GetPetBattleList());

        // Ends the game the first time a step is seen and lets it pass the next time. Without the
        // list, a lesson that starts over would be ended for ever.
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
        // The three chests are claimed without the guide, then the key and the gold are taken
        // away, so no step of the lesson is left that he could do.
        for (var chest = 0; chest < 3; chest++)
            _game.Wait(global.RpcLevelBox(0));
        _game.Wait(global.RpcUseEquip(global.EquipList[0].uid, ""));
        _game.Give(BarnKey, -1);
        _game.Set(ItemIds.Gold, 0);
        Assert.Empty(Follow());

        _game.Give(BarnKey);

        // Once he has a key again, only the two steps that use it are due.
        Assert.Equal([201, 202], Follow());
    }

    [Fact]
    public void A_refused_deed_is_not_asked_for_again()
    {
        PlayFirstLevel();

        var steps = Follow(before: step =>
        {
            // When step 151 appears, the chests are claimed past the guide. The claim it then asks
            // for is refused with a tip, and the lesson must go on without repeating 151.
            for (var chest = 0; step == 151 && chest < 3; chest++) // as on another machine
                _game.Wait(_game.Global.Tell(C_SMsg.RpcLevelBox, 0, locks: false));
        });

        Assert.Contains("Tips_NoFinished", _game.Tips);
        Assert.Equal(FirstGear, steps);
    }

    [Fact]
    public void Skip_all_ends_every_lesson_until_the_next_start_and_the_second_time_for_good()
    {
        PlayFirstLevel();

        // The list holds only the first step, because skipping closes the guide before Follow
        // would use it.
        Assert.Equal([151], Follow(before: SkipAll));
        _game.Restart();
        Assert.Equal([151], Follow(before: SkipAll));
        _game.Restart();

        Assert.Empty(Follow());
    }

    [Fact]
    public void Whoever_goes_his_own_way_is_not_held_up_there_and_later_taught_four_steps_at_most()
    {
        PlayFirstLevel();
        // Pop-ups are left without any pause, so no lesson can begin before he turns to the shop.
        // There, five idle seconds must not bring the guide up either.
        LeavePopUps();
        _game.Click(_game.Get<UIMain>().FindButton("ShopBtn")!);
        _game.Run(seconds: 5);
        Assert.IsType<UIMain>(_game.Top);
        _game.Click(_game.Get<UIMain>().FindButton("BattleBtn")!);
        _game.ClickStart();
        _game.PlayBattle();

        // The lesson has six steps, so four come now and the last two only after the next victory.
        // The talents wait until it is finished.
        Assert.Equal(FirstGear.Take(4), Follow());
        WinLevel();
        Assert.Equal(FirstGear.Skip(4), Follow());
        WinLevel();
        Assert.Equal(FirstTalent, Follow());
    }

    [Fact]
    public void Whoever_loses_the_first_level_is_not_told_the_story_or_how_to_walk_again()
    {
        PlayFirstLevel(isVictory: false);
        _game.Restart();
        Follow();
        Assert.Equal($"Best: 00:{_game.Global.MaxSurvivalTime:00}", _game.Get<UIMain>().BattlePage.RecordLabel.Text);

        _game.ClickStart();
        // The second battle lesson is still due after the defeat; the first, about walking, must
        // not come again.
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

        // The defeat leads only to the chests. The shop's steps, 201 and 202, must wait for the
        // first victory although the key is already there.
        Assert.Equal([151, 152], Follow());
        WinLevel();
        Assert.Equal([201, 202], Follow().Take(2));
    }

    private void PlayFirstLevel(bool isVictory = true)
    {
        _game.Click(_game.WaitFor<UIBeginingPlot>().Background!);
        _game.PlayBattle(isVictory);
    }

    /// <summary>
    /// Wins the next level from wherever he is: windows are left at once so that no lesson begins,
    /// and the battle page is turned to because another may be in view.
    /// </summary>
    private void WinLevel()
    {
        LeavePopUps();
        _game.Click(_game.Get<UIMain>().FindButton("BattleBtn")!);
        _game.ClosePopUps();
        _game.ClickStart();
        _game.PlayBattle();
    }

    private void EarnFirstPet()
    {
        // Plays until level 6 is reached and then claims chapter chests until none is due, which
        // together earn the pet.
        while (_game.Global.LevelNow <= 5)
            WinLevel();
        while (MainRedDotFunction.Instance.IsChapterBox())
            _game.Wait(_game.Global.RpcLevelBox(0));
    }

    private void AssertEquipped()
    {
        var weapon = _game.Global.GetWearPartEquipData(EquipPart.Weapon)!;
        Assert.Equal(2, weapon.Table.Quality);
    }

    /// <summary>
    /// Waits until the button for skipping all shows, then makes sure that the pointing finger does
    /// not cover it. The message names the step, as this runs for each one that Follow meets.
    /// </summary>
    private void AssertWayOutIsFree(GuidePrefab step)
    {
        _game.WaitUntil(() => step.SkipAllBtn.Object.Active);
        var hand = ((UiRect)step.finger.Object.GetBelow<Image>()!.Transform).WorldArea;
        Assert.False(hand.Overlaps(step.SkipAllBtn.Rect.WorldArea), $"In step {ClientEntry.Guide.CurGuide} the finger lies on its way out");
    }

    /// <summary>
    /// Given to Follow as its callback. The button may show before it can be used, hence the wait.
    /// </summary>
    private void SkipAll(int step)
    {
        var skip = _game.Get<UIGuide>().curGuidePerfab.SkipAllBtn;
        _game.WaitUntil(() => skip.IsUsable);
        _game.Click(skip);
    }

    /// <summary>At once: a lesson begins only when the player does nothing.</summary>
    private void LeavePopUps()
    {
        // Functions that still wait to be shown would open further windows, so an open main screen
        // alone is not enough to stop.
        while (_game.Global.WaitShowFuncList.Count > 0 || _game.Top is not UIMain)
            _game.Back();
    }

    /// <summary>
    /// Keys and gamepad ignore the button that is passed in and just press confirm. It works only
    /// if the game has put the selection on the right control by itself, which is what those two
    /// cases test.
    /// </summary>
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
        // Calm counts the rounds in a row that end on the main screen, and any other window sets
        // it back to 0. Three rounds of 0.6 seconds give a lesson time to begin before the loop
        // stops.
        for (var (calm, rounds) = (0, 0); calm < 3; rounds++)
        {
            // A guide that keeps asking for the same thing fails here with its steps listed,
            // instead of hanging the test.
            Assert.True(rounds < 400, $"The tutorial has no end: {string.Join(' ', steps)}");
            _game.Settle();
            _game.Run(seconds: 0.6f);
            calm = _game.Top is UIMain ? calm + 1 : 0;
            if (_game.Top is UIGuide guide)
            {
                steps.Add(ClientEntry.Guide.CurGuide);
                AssertWayOutIsFree(guide.curGuidePerfab);
                before?.Invoke(steps[^1]);
                // The callback may have skipped the guide or restarted the game. This guide is
                // then no longer on top and must not be used, though its step has been counted.
                if (_game.Top == guide)
                    Use(guide.curGuidePerfab.spot);
            }
            else if (_game.Top is UIPracticeFilm)
            {
                // Films are watched to the end, not left like other windows.
                _game.WatchFilm();
            }
            else if (calm == 0 && _means == Means.Gamepad)
            {
                // With a gamepad even the way back must go by its own button, or the claim that it
                // suffices alone would not be tested.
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
