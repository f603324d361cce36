namespace Gloamfield.Client.State;

public sealed partial class GlobalComponent
{
    /// <summary>Collects what the offerwall has earned and shows it, if there is anything.</summary>
    public void RpcOfferwallChange() => Stage.Begin(async () =>
    {
        if (!IsOffline && await CollectOfferwall() is > 0 and var diamonds)
            OfferwallReward(new() { [Const.DiamondID] = diamonds });
    });

    private static void OfferwallReward(Dictionary<int, int> _reward) =>
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIOfferwallReward, new Utils.UIParameter.UIOfferwallReward { reward = _reward });
}
