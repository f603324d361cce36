/*
 * Shows the welcome gifts as day cards and claims them one at a time. Cards and the button below
 * both go through ReceiveAward; _UpdateNewbieInfo then shows the reward and redraws, and a new day
 * redraws too.
 */
namespace Gloamfield.Client.Screens.Events;

/// <summary>The welcome gifts: one for each of a new player's first days. Those that he has missed still wait.</summary>
public sealed class UINewbie : UIDisplay
{
    /// <summary>
    /// Counted from 1, so the card is at index 3.
    /// </summary>
    private const int GoldenDay = 4; // besides the last

    public DayCard[] newbiwlist = null!;
    public CountdownCommon countdown = null!;
    public CalendarFoot foot = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    private static bool IsAnyDue => Global.WelcomeGifts.Any(static gift => gift.IsDue);

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.NewbieSignIn);
        newbiwlist[GoldenDay - 1].IsGolden = true;
        // First throws if no gift is due; the foot shows this button only while one is.
        foot.claim.Clicked += () => ReceiveAward(Global.WelcomeGifts.First(static gift => gift.IsDue), leaves: true);
        this.Listen(() => GlobalComponent._UpdateNewbieInfo += UpdatePage, () => GlobalComponent._UpdateNewbieInfo -= UpdatePage);
        this.Listen(() => GlobalComponent.NewDay += OnRefreshView, () => GlobalComponent.NewDay -= OnRefreshView);
    }

    protected internal override void OnRefreshView()
    {
        // CloseFunction returns true while the gifts are still on, despite its name.
        if (!Global.CloseFunction(Function.NoviceSignIn)) // all are claimed, or their time is over
        {
            CloseSelf();
            Global.RefreshFuncUnlock(Function.NoviceSignIn);
            return;
        }

        foreach (var (card, gift) in newbiwlist.Zip(Global.WelcomeGifts))
        {
            card.Show((int)gift.Need, gift.Reward, gift.State());
            card.OnClick = () => ReceiveAward(gift);
        }

        countdown.Until(Global.WelcomeGiftsEnd);
        foot.Show(IsAnyDue);
    }

    /// <param name="leaves">Unless another waits; as the calendar's button does.</param>
    private void ReceiveAward(Goal gift, bool leaves = false) => Stage.Begin(async () =>
    {
        if (await Global.RpcReceiveNewbieSignInAward(gift.Id) == null)
            return;
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.signin, ("signin_type", "新手签到"), ("signin_day", $"{gift.Need}"));
        // This is checked after the claim: with two gifts due, the first click stays and the
        // second leaves. A click on a card never closes the screen here.
        if (leaves && !IsClosed && !IsAnyDue)
            CloseSelf();
    });

    private void UpdatePage(int claimed)
    {
        // The reward comes first, because the refresh may close this screen after the last gift.
        GlobalComponent.ShowUIAward(Global.cacheNewItem);
        OnRefreshView();
    }
}
