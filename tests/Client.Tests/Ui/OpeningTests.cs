/*
 * Checks how screens open, queue up and close: questions that wait for one another, notices held
 * back while loading, wrong parameters, and failures on the way in or out. Ask puts a yes-or-no
 * question whose answers are written to a shared list, and Answer clicks one of its buttons, so a
 * test can compare what was heard and in which order. Failing screens report to the Errors of
 * TestScreens. Tests that provoke such errors must clear them, or Dispose fails.
 */
using Gloamfield.Engine.Input;

namespace Gloamfield.Client.Tests.Ui;

public sealed class OpeningTests : IDisposable
{
    private readonly TestScreens _screens = new();
    private readonly List<string> _heard = [];

    [Fact]
    public void A_second_question_waits_for_the_answer_to_the_first()
    {
        Ask("first");
        Ask("second");
        Assert.Equal("first", _screens.Get<UIMessageBox>().contentLabel.Text);

        Answer(yes: true);
        // The next question is there as soon as the first is answered, with no further stage time.
        Assert.Equal("second", _screens.Get<UIMessageBox>().contentLabel.Text);

        Answer(yes: false);
        Assert.Equal(["first: yes", "second: no"], _heard);
        Assert.False(Utils.UI.IsOpen(Const.Path.PrefabUI.UIMessageBox));
    }

    [Fact]
    public void Another_scene_begins_without_the_screens_of_the_last_one()
    {
        Ask("first");
        Ask("second");

        Utils.UI.CloseAll();
        // The second question was still waiting when all was closed. A second of stage time gives
        // it the chance to turn up, which it must not.
        _screens.Stage.Run(seconds: 1);

        Assert.Null(ClientEntry.UIDisplay.GetTopActiveUI());
        Assert.Empty(ClientEntry.UIDisplay.Top.Children);
    }

    [Fact]
    public void A_screen_that_fails_while_it_closes_holds_up_no_change_of_scene()
    {
        // Lies under the box that fails, to show that closing goes on to the remaining screens
        // after the exception.
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIAward, new Utils.UIParameter.UIAward());
        Utils.UI.OpenMsgBox(new Utils.UIParameter.UIMessageBox { OnDismissed = static () => throw new InvalidOperationException() });

        Utils.UI.CloseAll();

        Assert.Null(ClientEntry.UIDisplay.GetTopActiveUI());
        // The exception does not reach the caller of CloseAll; it ends up as one error that names
        // the screen.
        Assert.Contains(nameof(UIMessageBox), Assert.Single(_screens.Errors));
        _screens.Errors.Clear();
    }

    [Fact]
    public void A_screen_opens_only_with_the_parameter_it_takes()
    {
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIMessageBox);
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIMessageBox, "text");
        // An unknown name opens nothing and adds no error, so the list below holds just the two
        // complaints about parameters.
        Utils.UI.OpenUI("UIUnheardOf");

        Assert.Null(ClientEntry.UIDisplay.GetTopActiveUI());
        Assert.Equal(
            [
                $"{Const.Path.PrefabUI.UIMessageBox} 参数不能为空 必须传递 UIMessageBox (it needs one)",
                $"{Const.Path.PrefabUI.UIMessageBox} 参数类型错误 需要参数:UIMessageBox  实际传递:String (it needs another)",
            ],
            _screens.Errors);
        _screens.Errors.Clear();
    }

    [Fact]
    public void A_screen_that_fails_to_open_can_be_opened_again()
    {
        var parameter = new Utils.UIParameter.UIAward { itemlist = null! };
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIAward, parameter);
        // The failed screen must not count as open, or the second attempt would find it in the
        // way.
        Assert.False(Utils.UI.IsOpen(Const.Path.PrefabUI.UIAward));
        Assert.Single(_screens.Errors);
        _screens.Errors.Clear();

        // The same parameter object is used again, now with an empty list, which is valid where
        // null is not.
        parameter.itemlist = [];
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIAward, parameter);
        Assert.True(Utils.UI.IsOpen(Const.Path.PrefabUI.UIAward));
    }

    [Fact]
    public void Notices_wait_until_the_player_can_see_them()
    {
        // The loading view is a shared instance, so it has to be hidden again before the test
        // ends.
        ProcedureLoadingView.Instance.SetVisible(true);
        Utils.UI.OpenUITips("one", language: false);
        Utils.UI.OpenUITips("two", language: false);
        // Long enough to show that the notices are held back and not merely slow to appear.
        _screens.Stage.Run(seconds: 3);
        Assert.False(Utils.UI.IsOpen(Const.Path.PrefabUI.UITips));

        ProcedureLoadingView.Instance.SetVisible(false);
        _screens.Stage.Run(seconds: 0.5f);
        // Both come together once the view is gone, in the order in which they were asked for.
        Assert.Equal(["one", "two"], _screens.Get<UITips>().root.Object.Children.Select(static tip => tip.Get<TipsPrefab>()!.content.Text));
    }

    [Fact]
    public void Escape_and_Enter_do_what_they_should()
    {
        Ask("first");
        _screens.Stage.Run(seconds: 0.5f);
        _screens.Strike(Key.Escape);
        // Escape closes the box without giving either answer, so not even "no" is heard.
        Assert.Empty(_heard);
        Assert.False(Utils.UI.IsOpen(Const.Path.PrefabUI.UIMessageBox));

        Ask("second");
        _screens.Stage.Run(seconds: 1);
        _screens.Strike(Key.Enter);
        // Enter stands for the OK button. The missing entry for the first question shows again
        // that Escape left no late answer.
        Assert.Equal(["second: yes"], _heard);
    }

    public void Dispose()
    {
        _screens.Dispose();
        Assert.Empty(_screens.Errors);
    }

    private void Ask(string question) => Utils.UI.OpenMsgBox(
        "", question, () => _heard.Add(question + ": yes"), () => _heard.Add(question + ": no"), onlyOk: false, language: false);

    private void Answer(bool yes)
    {
        _screens.Stage.Run(seconds: 1); // late clicks hit nothing
        // Fetched after the wait, so that it is the box open now and not one answered before.
        var box = _screens.Get<UIMessageBox>();
        _screens.Click(yes ? box.OkBtn : box.CancelBtn);
    }
}
