using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Events;

/// <summary>A reward for each day on which the player comes, a week of them over and over, and boxes for all such days.</summary>
public sealed class UISignIn : UIDisplay
{
    private const int Group = 1;

    public DayCard[] awardlist = null!;
    public MedalsInfo info = null!;
    public CalendarFoot foot = null!;

    private List<DRSignInAward> tablelist = [];

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>Whether a box can be opened once today is claimed.</summary>
    private static bool FillsBox
    {
        get
        {
            var (record, rows) = (Global._SignInAward, Utils.Table.LoadAll<DRSignInCumulative>());
            return SignInBoxes.GoalOf(SignInBoxes.Next(record, rows), record, rows).Need <= record.CountDay + 1;
        }
    }

    /// <summary>Claims the day and leaves.</summary>
    public void OnClickCloseBtn()
    {
        ReceiveAward();
        CloseSelf();
    }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.SignIn);
        tablelist = [.. Utils.Table.LoadAll<DRSignInAward>().Where(static row => row.Group == Group)];
        Array.ForEach(awardlist, card => card.OnClick = ReceiveAward);
        foot.claim.Clicked += OnClickClaim;
        info.Claimed += OnRefreshView;
        this.Listen(() => GlobalComponent.NewDay += OnRefreshView, () => GlobalComponent.NewDay -= OnRefreshView);
    }

    protected internal override void OnRefreshView()
    {
        foreach (var (card, row) in awardlist.Zip(tablelist))
            card.Show(row.Days, row.Reward, StateOf(row));
        info.UpdateSignIn(Global.GetCumulativeGroup());
        foot.Show(Global.IsSignInDue);
    }

    private static RewardState StateOf(DRSignInAward row)
    {
        var (claimed, isDue) = (Global._SignInAward.SevenDay, Global.IsSignInDue);
        if (row.Days <= claimed || claimed == 0 && !isDue) // a week that was filled today stays full until tomorrow
            return RewardState.Claimed;
        return isDue && row.Days == claimed + 1 ? RewardState.Due : RewardState.ToCome;
    }

    /// <summary>While the calendar is still open, they wait their turn.</summary>
    private void FollowWithWelcomeGifts()
    {
        if (new WelcomeGiftsPopUp() is not { IsDue: true } gifts || UIMain.Current is not { } main)
            return;
        if (IsClosed)
            gifts.Open(main);
        else
            main.PushOpenUI(gifts);
    }

    /// <summary>Claims the day, and stays if a box can be opened then.</summary>
    private void OnClickClaim()
    {
        if (FillsBox)
            ReceiveAward();
        else
            OnClickCloseBtn();
    }

    private void ReceiveAward() => Stage.Begin(async () =>
    {
        if (tablelist.Find(static row => StateOf(row) == RewardState.Due) is not { } day || await Global.PrcSignInSeven() == null)
            return;
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.signin, ("signin_type", "七日签到"), ("signin_day", $"{day.Days}"));
        Global.ReportParticipation(Participation.SignIn);
        Utils.Game.PopRewardUI(Global.cacheNewItem, collected: FollowWithWelcomeGifts);
        if (!IsClosed)
            OnRefreshView();
    });
}
