/*
 * Offers the sign-in calendar as a pop-up while its function is unlocked and today is unclaimed;
 * it opens by the main screen's own click handler, then reports CountDay.
 */
using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The sign-in shows itself while today's reward waits.</summary>
public sealed class SignInPopUp : PopUpRule
{
    public override UIMain.PopUI Kind => UIMain.PopUI.SignIn;

    public override bool IsDue => ClientEntry.Global.FuncUnLock(Function.DailySignIn) && ClientEntry.Global.IsSignInDue;

    public override void Open(UIMain main)
    {
        main.OnClickSignIn();
        ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.series_login_days, ("default", $"{ClientEntry.Global._SignInAward.CountDay}"));
    }
}
