using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The gifts for the first purchases.
public sealed partial class GlobalComponent
{
    public UserInfo UserInfo { get; private set; } = new();

    private bool IsRechargeAwardOver => UserInfo is { FirstPurchase: 2, RechargeAward: null or { State: 2 } };
}
