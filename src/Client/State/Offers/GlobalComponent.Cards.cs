using Gloamfield.Client.Util;
using Gloamfield.Shared.Rules;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;
using PrivilegeType = Gloamfield.Shared.Tables.TableDefine.PrivilegeType;

namespace Gloamfield.Client.State;

// The month cards and their privileges.
public sealed partial class GlobalComponent
{
    private const int SuperCard = 2;

    public MonthCards MonthCardsInfo { get; private set; } = new();

    /// <summary>What the running cards and the track of films add up to.</summary>
    public Perks Perks { get; private set; } = Perks.None;

    /// <summary>Free rerolls of the weapon choice beyond the hero's own.</summary>
    public int PrivilegeWeaponRefresh => (int)GetPrivilege(PrivilegeType.SkillRefreshTimes);

    /// <summary>What month cards and the like add, mostly in percent.</summary>
    public float GetPrivilege(PrivilegeType type) => Perks.Of(type);

    /// <summary>The player has had the super card, even if it has run out.</summary>
    public bool HasPurchaseHighMonthCard() =>
        MonthCardsInfo.MonthCardList.Any(static card => Utils.Table.Load<DRMonth>(card.CardId) is { Card: SuperCard });

    /// <summary>Cards or the track of films have changed, or the day has.</summary>
    public void UpdateMonthCardPower() =>
        Perks = new Perks(MonthCardsInfo, AdTotalInfo, Utils.TimeHelp.CurTime, Utils.Table.Load<DRMonth>, Utils.Table.Load<DRKeyEvolved>);
}
