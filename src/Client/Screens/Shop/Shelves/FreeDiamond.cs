/*
 * Decides on waking whether the button to the offerwall is there, and checks again at each click,
 * since the VPN state and the stored gaid can change in between. A click that passes both checks
 * still only asks for the VPN state; the offerwall opens from the answer, in OnVpnState.
 */
namespace Gloamfield.Client.Screens.Shop;

/// <summary>The way to the offerwall. It is not there for those whom the offerwall would refuse.</summary>
public sealed class FreeDiamond : Component
{
    private static StandaloneGame Machine => StandaloneGame.Instance!;

    private static bool IsVpnUser => Machine.vpnState || ClientEntry.Global.VPNUser;

    /// <summary>
    /// A machine without a gaid fails; an account without one accepts any machine that has one.
    /// </summary>
    private static bool IsOwnMachine =>
        Machine.gaid.Length > 0 && (ClientEntry.Global.Gaid is "" || ClientEntry.Global.Gaid == Machine.gaid);

    protected override void OnWoken()
    {
        Object.Active = Machine.platfrom != StandaloneGame.PlatformType.IOS && !IsVpnUser && IsOwnMachine;
        Get<Button>()!.Clicked += OnClickOfferwall;
    }

    private static void OnClickOfferwall()
    {
        // The VPN comes first, so a player who fails both checks is told of the VPN.
        if (IsVpnUser)
        {
            RefuseVpn();
        }
        else if (!IsOwnMachine)
        {
            Report("gaidfail");
            Utils.UI.OpenUITips("GAID Error", language: false);
        }
        else
        {
            Report("success");
            ChannelLogic.GetVPNState(OnVpnState);
        }
    }

    private static void OnVpnState(bool isVpnOn)
    {
        ClientEntry.Global.StorageIntegralWall();
        if (isVpnOn)
        {
            RefuseVpn();
            return;
        }

        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.Offerwall_request);
        ChannelLogic.ShowOfferwall();
    }

    private static void RefuseVpn()
    {
        Report("vpnfail");
        Utils.UI.OpenUITips("VPNBanned");
    }

    private static void Report(string result) => ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.Offerwall_Click, ("result", result));
}
