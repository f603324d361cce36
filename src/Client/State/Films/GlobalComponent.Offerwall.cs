namespace Gloamfield.Client.State;

// Diamonds for tasks outside the game. An account earns them on one machine only, and never behind a VPN.
public sealed partial class GlobalComponent
{
    /// <summary>The advertising id that the account is bound to; empty until it has met one.</summary>
    public string Gaid => storageData.gaid ?? "";

    public bool VPNUser => storageData.vpnUser;

    /// <summary>Keeps for good the first advertising id, and that a VPN was seen.</summary>
    public void StorageIntegralWall()
    {
        var (machine, before) = (StandaloneGame.Instance!, (Gaid, VPNUser));
        if (Gaid.Length == 0 && machine.gaid.Length > 0)
            storageData.gaid = machine.gaid;
        storageData.vpnUser |= machine.vpnState;
        if ((Gaid, VPNUser) != before)
            SaveServerSotrageData();
    }

    /// <summary>Has the server hand over what was earned.</summary>
    /// <returns>The diamonds that it brought.</returns>
    private async Task<int> CollectOfferwall()
    {
        var marks = GetItemCount(Const.OfferwallID); // one comes with each of its diamonds, and with no other
        SDKDefine.SetReason(SDKDefine.CR_Offerwall);
        var reply = await ShowingWalletAtOnce(() => Ask(C_SMsg.RpcOfferwallChange));
        SDKDefine.ClearAllReason();
        if (reply == null)
            return 0;

        var total = $"{reply.GetValueOrDefault("offerwall")}";
        ChannelLogic.SetAnalyticsUserProperties(AnalyticsUserProperties.acc_offerwall_rewards, total, AnalyticsSetType.user_set);
        ChannelLogic.SetStaticAnalyticsSuperProperties(AnalyticsSuperProperties.acc_offerwall_rewards, total);
        return GetItemCount(Const.OfferwallID) - marks;
    }
}
