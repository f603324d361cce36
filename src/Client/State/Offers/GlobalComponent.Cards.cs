using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Platform.AnalyticsUserProperties;
using PrivilegeType = Gloamfield.Shared.Tables.TableDefine.PrivilegeType;

namespace Gloamfield.Client.State;

// The month cards and their privileges.
public sealed partial class GlobalComponent
{
    public const int PlainCard = 1;
    public const int SuperCard = 2;

    /// <summary>What the super card gives and costs; none when the shop has no such card.</summary>
    public static DRMonth? SuperCardRow => Utils.Table.LoadAll<DRMonth>().FirstOrDefault(static row => row.Card == SuperCard);

    public MonthCards MonthCardsInfo { get; private set; } = new();

    /// <summary>What the running cards and the track of films add up to.</summary>
    public Perks Perks { get; private set; } = Perks.None;

    /// <summary>Films count as watched without being shown.</summary>
    public bool NoAD => Perks.NoAds;

    /// <summary>Free rerolls of the weapon choice beyond the hero's own.</summary>
    public int PrivilegeWeaponRefresh => (int)GetPrivilege(PrivilegeType.SkillRefreshTimes);

    /// <summary>What month cards and the like add, mostly in percent.</summary>
    public float GetPrivilege(PrivilegeType type) => Perks.Of(type);

    /// <summary>None when it was never bought or has run out.</summary>
    public MonthCard? RunningCard(int id) => MonthCardsInfo.Running(id, Utils.TimeHelp.CurTime);

    /// <summary>The player has had the super card, even if it has run out.</summary>
    public bool HasPurchaseHighMonthCard() =>
        MonthCardsInfo.MonthCardList.Any(static card => Utils.Table.Load<DRMonth>(card.CardId) is { Card: SuperCard });

    /// <summary>The cards have changed, or the day has. Cards end at midnight, so no privilege outlasts its card.</summary>
    public void UpdateMonthCardPower()
    {
        SumPerks();
        ReportCard(PlainCard, current_monthpass, current_monthpass_endtime);
        ReportCard(SuperCard, current_super_monthpass, current_super_monthpass_endtime);
        RedDotManage.Instance.UpdateRedHot(RedDotType.MonthCard);
    }

    /// <summary>Claims what a card pays today.</summary>
    public async Task<MonthCards?> RpcReceiveMonthAward(int cid, Action? _callBack = null)
    {
        SDKDefine.SetReason(cid == PlainCard ? SDKDefine.CR_MonthCard : SDKDefine.CR_SuperMonthCard);
        if (await Ask(C_SMsg.rpc_month_card_award, cid) is not { } cards)
            return null;
        MonthCardsInfo = cards;
        UpdateMonthCardPower();
        _callBack?.Invoke();
        return cards;
    }

    private void SumPerks() =>
        Perks = new Perks(MonthCardsInfo, AdTotalInfo, Utils.TimeHelp.CurTime, Utils.Table.Load<DRMonth>, Utils.Table.Load<DRKeyEvolved>);

    private void ReportCard(int id, string isRunning, string daysLeft)
    {
        var card = RunningCard(id);
        ChannelLogic.SetAnalyticsUserProperties(isRunning, card == null ? "false" : "true", AnalyticsSetType.user_set);
        if (card == null)
            return;
        var days = Utils.TimeHelp.GetDayBetweenStamp(Utils.TimeHelp.CurTime, card.EndTime);
        ChannelLogic.SetAnalyticsUserProperties(daysLeft, $"{days}", AnalyticsSetType.user_set);
    }
}
