/*
 * Answers whether either calendar has something to claim; a sign-in box counts once CountDay is at
 * least DaysApart beyond AwardDay.
 */
namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    /// <summary>Today's reward or a box waits.</summary>
    public bool IsSignIn() => Global.IsSignInDue || Global._SignInAward.CountDay >= Global._SignInAward.AwardDay + SignInBoxes.DaysApart;

    public bool NewbieSignInRedDot() => Global.FuncUnLock(Function.NoviceSignIn) && AnyDue(Global.WelcomeGifts);
}
