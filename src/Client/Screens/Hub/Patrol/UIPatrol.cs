/*
 * Shows what the patrol has gathered and sends the requests that collect it. The level info is
 * asked for on opening, on a new day, on a completed order and when the local clock completes
 * another round. The answer comes back through _LevelInfoUpdate to RefreshData, which redraws the
 * list, the time and the rates. Collecting, from here or from the quick patrol panel, runs through
 * RequestPatrol.
 */
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using static Gloamfield.Client.Util.Utils.StringKey.Battle;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>What the hero has gathered on patrol since it was last collected. The server does the counting.</summary>
public sealed class UIPatrol : UIDisplay
{
    public RecyclerGridAdapter List = null!;
    public Label TimeText = null!;
    public Bar fullness = null!;
    public Label GoldNum = null!;
    public Label ExpNum = null!;
    public UILogicButton rewardBtn = null!;
    public UILogicButton quick = null!;
    public QuickPatrolPanel FastObj = null!;

    private LevelInfo? serData;
    private int _askedAtRound; // what has been gathered is asked again when another round has been walked

    public enum PatrolType { Normal, Quick, AD }

    private static GlobalComponent Global => ClientEntry.Global;

    private static int ConstMaxTime => Const.GetTableConst(consts.PatrolMaxGainTime);

    private static int Rounds => Patrol.Rounds(Global.PatrolRow, Global.PatrolTime, ConstMaxTime);

    public override bool IsEnableUpdate1S() => true;

    public override void OnUpdate1S(float elapseSeconds)
    {
        // Before the first report the tick neither draws nor asks.
        if (serData == null)
            return;
        ShowTime();
        if (Rounds != _askedAtRound)
            GetServerData();
    }

    public void OnClickGetBtn()
    {
        if (serData?.PatrolReward.Count > 0)
            RequestPatrol(PatrolType.Normal);
        else
            Utils.UI.OpenUITips(NoPatrolReward);
    }

    public void OpenFast() => FastObj.Open(RequestPatrol);

    protected internal override void OnClickBackGround()
    {
        if (FastObj.Object.Active)
            FastObj.Close();
        else
            CloseSelf();
    }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Patrol);
        // These events are static, so each handler is paired with its removal; one left behind
        // would go on being called for a closed screen.
        this.Listen(() => GlobalComponent._LevelInfoUpdate += RefreshData, () => GlobalComponent._LevelInfoUpdate -= RefreshData);
        this.Listen(() => GlobalComponent.OrderCompleted += OnOrder, () => GlobalComponent.OrderCompleted -= OnOrder);
        this.Listen(() => GlobalComponent.NewDay += GetServerData, () => GlobalComponent.NewDay -= GetServerData); // a card may have ended
        rewardBtn.Clicked += OnClickGetBtn;
        quick.Clicked += OpenFast;
        GetServerData();
        ShowRates();
    }

    private static void ShowRate(Label label, int hourly)
    {
        // WithBonus gives the whole rate, so the base is taken off again: 100 that becomes 120
        // reads as 100 with a coloured +20.
        var bonus = Patrol.WithBonus(hourly, Global.Perks.PatrolBonus) - hourly;
        label.SetText("OfflineEarningsPanel_Time_H", bonus > 0 ? $"{hourly}<color=#84ff00>+{bonus}</color>" : $"{hourly}");
    }

    private void ShowRates()
    {
        ShowRate(GoldNum, Global.PatrolRow.Display1);
        ShowRate(ExpNum, Global.PatrolRow.Display2);
    }

    /// <summary>A month card raises what the patrol brings.</summary>
    private void OnOrder(OrderType type) => GetServerData();

    private void GetServerData()
    {
        // Noted before the request goes out, so the tick does not send another every second while
        // the answer is on its way.
        _askedAtRound = Rounds;
        Stage.Begin(Global.RpcLevelInfo);
    }

    private void RefreshData(LevelInfo report)
    {
        serData = report;
        // An empty report resets this to 0: with one round walked by the local clock, the next
        // tick sees 1 against 0 and asks again. Once something has come, asking waits for the next
        // round.
        _askedAtRound = report.PatrolReward.Count > 0 ? Rounds : 0; // the server's clock may be a second behind
        List.SetItems(report.PatrolReward.Select(static thing => new ItemCommonModel(thing.Key, thing.Value)));
        ShowTime();
        ShowRates();
        if (FastObj.Object.Active)
            FastObj.Refresh();
    }

    private void ShowTime()
    {
        // Kept between 0 and the maximum, so the bar stays between 0 and 1.
        var (elapsed, round) = ((int)Math.Clamp(Global.PatrolTime, 0, ConstMaxTime), Global.PatrolRow.SingleTime);
        fullness.Amount = (float)elapsed / ConstMaxTime;
        TimeText.SetText(
            elapsed < ConstMaxTime ? OfflineEarningsPanel_TimeTitle : OfflineEarningsPanel_TimeTitleMax,
            Utils.TimeHelp.CountDownTimeToString(elapsed, true));
        // The button follows the local clock: a round of 600 with 450 walked shows 150 left. A
        // click still goes by the server's last report.
        if (elapsed < round)
            rewardBtn.SetButtonState(enable: false, Utils.TimeHelp.CountDownTimeToString(round - elapsed, false), replace: false);
        else
            rewardBtn.SetButtonState(enable: true, MissionBox_Get);
    }

    private void RequestPatrol(PatrolType type) => Stage.Begin(async () =>
    {
        if (await Global.RpcPatrolGain((int)type) == null)
            return;
        // The screen may have been closed during the wait; the reward is shown even then.
        if (!IsClosed)
            FastObj.Close();
        Utils.Game.PopRewardUI(Global.cacheNewItem);
    });
}
