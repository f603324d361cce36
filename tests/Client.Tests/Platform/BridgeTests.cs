using Gloamfield.Client.Net;
using Gloamfield.Client.Screens.Events;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Battles;
using Gloamfield.Client.Tests.Ui;

namespace Gloamfield.Client.Tests.Platform;

/// <summary>Sign-in, addresses, invitations and vibration on the desktop.</summary>
public sealed class BridgeTests
{
    [Fact]
    public void A_practice_account_takes_over_the_guests_progress_and_is_asked_for_again_only_after_a_logout()
    {
        using var game = new TestGame(passed: 1);
        var guest = game.Global.User!.Id;

        var choice = LogOut(game);
        game.Click(choice.account);
        game.WaitFor<UIMessageBox>();
        // Going back counts as a refusal: the login fails with a tip and the choice stays open for
        // a second try.
        game.Back();
        Assert.Equal(["Tips_LoginFailed"], game.Tips);
        game.Click(choice.account);
        game.Click(game.WaitFor<UIMessageBox>().OkBtn);
        game.WaitUntil(() => game.Global.IsInitGame);
        game.Settle();

        game.Restart();
        // The same user id and level 2, one after the passed level, show that the guest's own
        // account was linked and not replaced.
        Assert.Equal((guest, 2, LoginType.Google), (game.Global.User!.Id, game.Global.LevelNow, InitController.GetLoginType()));
        Assert.NotEmpty(game.Global.User.GoogleId);

        game.Click(LogOut(game).account);
        game.WaitFor<UIMessageBox>();
    }

    [Fact]
    public void A_sign_in_is_answered_once_and_an_id_may_hold_an_at_sign()
    {
        using var game = new TestScreens();
        var answers = new List<AccountInfo>();
        SDKReceive.Instance!.AddLoginResultEvent(answers.Add);

        // Only the first at sign divides the token from the id, so the id is "pip@farm". The empty
        // result that follows must not bring a second answer.
        SDKReceive.Instance.ThirdLoginResult("token@pip@farm");
        SDKReceive.Instance.ThirdLoginResult("");

        Assert.Equal("pip@farm", Assert.Single(answers).id);
    }

    [Theory]
    [InlineData("")]
    [InlineData("/bin/sh")]
    [InlineData("file:///bin/sh")]
    public void What_is_no_web_or_mail_address_is_not_opened(string address)
    {
        using var game = new TestGame();

        ChannelLogic.OpenURL(address);

        Assert.Contains("no address", game.WaitFor<UIMessageBox>().contentLabel.Text);
    }

    [Fact]
    [Opens("UIActivityReward")]
    public void An_invitation_is_shown_once_and_gives_nothing()
    {
        using var game = TestGame.NewPlayer("--SkipGuide", "--Invitation");
        game.WaitUntil(() => game.Global.IsInitGame, atMost: 600);
        game.Global.beginPlot = true;
        game.Restart();
        var diamonds = game.Global.Diamond;

        Assert.Equal(3, game.WaitFor<UIActivityReward>().rewards.Count);
        game.ClosePopUps();
        Assert.Equal(diamonds, game.Global.Diamond);
        // A newly made pop-up knows it was shown, so that memory lies outside the object.
        Assert.False(new InvitationPopUp().IsDue);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_hurt_hero_jolts_the_picture_if_the_player_wants_it(bool isWanted)
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        ClientEntry.Global.Vibrate = isWanted;

        // The smallest hurt is enough; only the player's setting decides whether the camera
        // shakes.
        test.Hero.Hurt(1, 0);

        Assert.Equal(isWanted, LogicSceneBase.LogicCamera!.mainCamera.IsShaking);
    }

    private static UIAccountLogin LogOut(TestGame game)
    {
        ClientEntry.initController.LoginOut(restart: true);
        return game.WaitFor<UIAccountLogin>(atMost: 600);
    }
}
