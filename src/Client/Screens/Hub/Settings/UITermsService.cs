/*
 * Takes the player's answer to the terms, stores it through Remember, and then either closes the
 * screen or quits the game.
 */
namespace Gloamfield.Client.Screens.Hub;

/// <summary>The terms on which the game is played. Whoever declines them leaves it.</summary>
public sealed class UITermsService : UIDisplay
{
    public UILogicButton agree = null!;
    public UILogicButton reject = null!;

    public void OnClickAgree()
    {
        Remember(isAgreed: true);
        CloseSelf();
    }

    public void OnClickReject()
    {
        // Stored before Quit, so that the refusal is not lost with the game.
        Remember(isAgreed: false);
        ClientEntry.initController.Front.Quit();
    }

    protected override void OnInitDisplay()
    {
        agree.Clicked += OnClickAgree;
        reject.Clicked += OnClickReject;
    }

    private static void Remember(bool isAgreed)
    {
        // Set on the running game as well as in the settings, so both agree at once.
        StandaloneGame.Instance!.userPrivacy = isAgreed;
        Utils.Setting.SetBool(Const.LocalSettingKey.UserPrivacy, isAgreed);
    }
}
