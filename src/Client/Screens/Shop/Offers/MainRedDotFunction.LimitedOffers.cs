namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    /// <summary>The battle page's entry has an offer to show.</summary>
    public bool LimitGiftRedDot() => Global.ListedOffers.Any();

    /// <summary>The gift for the first purchase, or one for their total, can be claimed.</summary>
    public bool IsFirstCharge() =>
        Global.UserInfo is { FirstPurchase: (int)OnceStateType.ActiveUnclaimed }
            or { RechargeAward.State: (int)OnceStateType.ActiveUnclaimed };
}
