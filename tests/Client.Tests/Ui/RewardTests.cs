/*
 * Tests how UIAward shows rewards, lets the player collect them and makes a second reward wait for
 * the first. Open hands over the rewards with a callback that counts in _collected, so a test sees
 * whether and when a collection took place. Between the steps the tests let stage time pass for
 * the opening and for the animation that follows a click. Dispose fails the case if the stage has
 * gathered errors.
 */
using Parameter = Gloamfield.Client.Util.Utils.UIParameter;

namespace Gloamfield.Client.Tests.Ui;

public sealed class RewardTests : IDisposable
{
    private const int Bat = 310101;
    private const int IdleGold = 204010;

    private readonly TestScreens _screens = new();
    private int _collected;

    [Fact]
    public void Equipment_has_an_icon_for_each_piece_and_patrols_bring_gold()
    {
        ClientEntry.Global._LevelInfo.LevelNow = 4;
        // Three pieces of equipment become three icons without a count, and the other two entries
        // one icon each, five in all. 15,999 is cut to 15K, not rounded up.
        Open(new DropInfo(Bat, 3, 0), new DropInfo(Const.GoldID, 15_999, 0), new DropInfo(IdleGold, 3, 0));

        var counts = _screens.Get<UIAward>().root.Children.Select(static icon => icon.Get<ItemCommonPrefab>()!.Count).ToList();
        Assert.Equal([false, false, false, true, true], counts.Select(static count => count.Object.Active));
        Assert.Equal("×15K", counts[3].Text);
        // With LevelNow at 4 the patrol row 3 sets the worth of idle gold, so its 3 units show as
        // three times Display1 of that row.
        Assert.Equal(ItemCommonPrefab.CountText(3 * Utils.Table.Load<DRPatrol>(3)!.Display1), counts[4].Text);
    }

    [Fact]
    public void A_reward_waits_for_the_player_and_only_in_a_lesson_collects_itself()
    {
        Open(new DropInfo(Const.GoldID, 1, 0));
        _screens.Stage.Run(seconds: 30);
        Assert.Equal(0, _collected);
        _screens.Click(_screens.Get<UIAward>().collect);
        // Leaves time for the animation after the click, since nothing may be on top at the end.
        _screens.Stage.Run(seconds: 6);
        Assert.Equal((1, null), (_collected, ClientEntry.UIDisplay.GetTopActiveUI()));

        ClientEntry.Guide.StepOver();
        Open(new DropInfo(Const.GoldID, 1, 0));
        // No click this time: after StepOver the same reward is collected within 3.5 seconds.
        _screens.Stage.Run(seconds: 3.5f);
        Assert.Equal(2, _collected);
    }

    [Fact]
    public void Two_rewards_are_seen_one_after_the_other()
    {
        Open(new DropInfo(Const.GoldID, 1, 0));
        Open(new DropInfo(Const.DiamondID, 2, 0));

        _screens.Stage.Run(seconds: 1);
        _screens.Click(_screens.Get<UIAward>().collect);
        // The first callback has run and its animation is still open, yet the second reward is
        // already on show, known by its ×2.
        Assert.Equal(1, _collected);
        Assert.True(Utils.UI.IsOpen(Const.Path.PrefabUI.UIAwardAnimation));
        Assert.Equal("×2", _screens.Get<UIAward>().root.Children[0].Get<ItemCommonPrefab>()!.Count.Text);

        _screens.Stage.Run(seconds: 1);
        _screens.Click(_screens.Get<UIAward>().collect);
        _screens.Stage.Run(seconds: 6);
        Assert.Equal(2, _collected);
        Assert.Null(ClientEntry.UIDisplay.GetTopActiveUI());
    }

    public void Dispose()
    {
        _screens.Dispose();
        Assert.Empty(_screens.Errors);
    }

    private void Open(params DropInfo[] rewards) =>
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIAward, new Parameter.UIAward { itemlist = [.. rewards], callBackEvent = () => _collected++ });
}
