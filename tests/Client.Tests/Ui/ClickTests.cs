/*
 * Drives buttons, popups and a scrolling list through a simulated pointer and checks which of them
 * takes a click. The tests share one TestScreens and a counter: a test hangs the counter on the
 * callback or button it watches, clicks, and compares the number. Open lets half a second of stage
 * time pass after opening a screen, so that clicks meet it in place. Dispose then fails a test
 * whose screens reported errors along the way.
 */
using Parameter = Gloamfield.Client.Util.Utils.UIParameter;

namespace Gloamfield.Client.Tests.Ui;

/// <summary>What a hand on the screen reaches, and what it doesn't.</summary>
public sealed class ClickTests : IDisposable
{
    private readonly TestScreens _screens = new();
    private int _count;

    [Fact]
    public void A_hasty_double_click_buys_once_and_touches_nothing_behind()
    {
        // Lies behind the offer as a trap: a click that falls through to its button throws, which
        // fails the test even if the count is right.
        Open(Const.Path.PrefabUI.UIMaterialDeficiency, new Parameter.UIMaterialDeficiency
        {
            table = Utils.Table.Load<DRItem>(Const.DiamondID)!,
            CallBack = () => throw new InvalidOperationException("A button behind the popup was pressed"),
        });
        OpenOffer();

        // The popup is gone after the first click, but still covers what lies behind until it has left.
        var place = _screens.Get<UICostCommon>().buy.Rect.WorldArea.Center;
        // The place is taken before the first click and used twice, since the button itself may be
        // gone by the second.
        _screens.Click(place);
        _screens.Click(place);

        Assert.Equal(1, _count);
        // A second click that got through could also have closed this popup without pressing its
        // button.
        Assert.True(Utils.UI.IsOpen(Const.Path.PrefabUI.UIMaterialDeficiency));
    }

    [Theory]
    [InlineData(0.3f, 1)]
    [InlineData(0.6f, 2)]
    public void A_button_takes_clicks_that_follow_too_soon_for_one(float seconds, int clicks)
    {
        Open(Const.Path.PrefabUI.UIMessageBox, new Parameter.UIMessageBox { content = "?" });
        var button = _screens.Get<UIMessageBox>().CancelBtn;
        // The box's own handler is taken off, so that a click does nothing but count and the
        // button is still there for the next one.
        button.Clicked -= _screens.Get<UIMessageBox>().OnClickCancel;
        button.Clicked += () => _count++;

        _screens.Click(button);
        // After 0.3 seconds the second click is still swallowed, after 0.6 it counts.
        _screens.Stage.Run(seconds);
        _screens.Click(button);

        Assert.Equal(clicks, _count);
    }

    [Fact]
    public void A_button_that_hangs_by_a_corner_comes_back_to_its_place()
    {
        Open(Const.Path.PrefabUI.UIMessageBox, new Parameter.UIMessageBox { content = "?" });
        var button = _screens.Get<UIMessageBox>().CancelBtn;
        button.Clicked -= _screens.Get<UIMessageBox>().OnClickCancel;
        button.Rect.Pivot = new(1, 1);
        // Lets the new pivot take effect before the place is measured; otherwise the move caused
        // by the pivot itself would be part of the distance.
        _screens.Stage.Step();
        var place = button.Body!.WorldArea.Center;

        _screens.Click(button);
        _screens.Stage.Run(seconds: 0.5f);

        Assert.InRange(Vector2.Distance(place, button.Body.WorldArea.Center), 0, 0.1f);
    }

    [Fact]
    public void A_question_of_the_connection_stays_until_it_is_answered()
    {
        new ScreenFront().Ask("Tips_NetFail", "Tips_Reconnect", () => _count++, "Tips_Exit", () => { });
        _screens.Stage.Run(seconds: 1);

        _screens.Strike(Engine.Input.Key.Escape);
        // Far below the panel, as y counts upward from the middle. An ordinary message box closes
        // on such a click, but this one must still be there for its OkBtn.
        _screens.Click(new Vector2(0, -600));
        _screens.Click(_screens.Get<UIMessageBox>().OkBtn);

        Assert.Equal(1, _count);
    }

    [Fact]
    public void A_popup_takes_the_clicks_for_what_it_covers()
    {
        OpenOffer();
        var buy = _screens.Get<UICostCommon>().buy;
        Utils.UI.OpenMsgBox("?", ok: null, cancel: null);
        _screens.Stage.Run(seconds: 0.5f);

        _screens.Click(buy);

        Assert.Equal(0, _count);
        Assert.False(Utils.UI.IsOpen(Const.Path.PrefabUI.UIMessageBox)); // the click beside its panel closed it
    }

    [Fact]
    public void Dragging_a_list_presses_none_of_its_things()
    {
        var coins = new DropInfo(Const.GoldID, 5, 0);
        // Forty entries, so that the list is longer than its window and has room to scroll.
        Open(Const.Path.PrefabUI.UIAward, new Parameter.UIAward { itemlist = [.. Enumerable.Repeat(coins, 40)] });
        var list = _screens.Get<UIAward>().root;
        var icon = list.Children[5].Get<UILogicButton>()!;
        icon.Clicked += () => _count++;
        // Both are read before the drag, because the icon moves along with its list.
        var (from, before) = (icon.Rect.WorldArea.Center, list.Transform.Position.Y);

        _screens.Press(from);
        for (var way = 0; way <= 100; way += 10)
            _screens.MoveTo(from + new Vector2(0, way));
        _screens.Release();
        Assert.Equal(0, _count);
        // Half of the 100 units dragged is enough: the test wants proof of scrolling, not an exact
        // distance.
        Assert.True(list.Transform.Position.Y > before + 50);

        _screens.Stage.Run(seconds: 1);
        // Once the list has come to rest the same icon does count, so the zero above was due to
        // the drag and not to a dead button.
        _screens.Click(icon);
        Assert.Equal(1, _count);
    }

    public void Dispose()
    {
        _screens.Dispose();
        // Checked after the screens are disposed, so that errors raised while they close count
        // too.
        Assert.Empty(_screens.Errors);
    }

    private void OpenOffer() => Open(Const.Path.PrefabUI.UICostCommon, new Parameter.UICostCommon
    {
        daily = new() { ShopId = 1, Price = 100 }, itemtable = Utils.Table.Load<DRItem>(213001), UpdatePage = () => _count++,
    });

    private void Open(string name, object parameter)
    {
        Utils.UI.OpenUI(name, parameter);
        _screens.Stage.Run(seconds: 0.5f);
    }
}
