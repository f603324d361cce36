using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The shop's chests. A callback is called only when the draw was made; the caches know of it by then.
public sealed partial class GlobalComponent
{
    /// <summary>The festivals of the chests.</summary>
    public SuperGachaActivityList SuperGachaInfo { get; private set; } = new();

    /// <summary>How a chest stands at this moment.</summary>
    public Chest GetChest(DRShop row) => new(row, ShopInfo, SuperGachaInfo, Utils.TimeHelp.CurTime);

    /// <summary>What the server will take for so many draws.</summary>
    public (int Item, int Count) GetChestPrice(DRShop row, int draws) =>
        GetChest(row).Price(draws, GetItemCount(row.ItemId), Const.GetTableConst);

    /// <summary>From when a film opens a plain chest again.</summary>
    /// <param name="place">Among the plain chests, from 1.</param>
    public long GetChestFreeTime(DRShop row, int place) => GetChest(row).FreeAt(place, Perks, Const.GetTableConst);

    /// <summary>One of the things that a chest's promise can bring, by chance; 0 for none.</summary>
    public int AnalysisGuarantee(int dropId)
    {
        var sample = new List<DropInfo>();
        ProcessDropData(dropId, sample);
        return sample.FirstOrDefault().type;
    }

    public async Task<RetNormalGacha?> PrcBuyNormalGacha(ReqNormalGacha request, Action<RetNormalGacha>? callBack)
    {
        if (await Ask(C_SMsg.rpc_shop_normal_gacha, request) is not { } reply)
            return null;
        ShopInfo.ShopNormalGacha = reply.ShopNormalGacha;
        callBack?.Invoke(reply);
        return reply;
    }

    public async Task<RetSuperGacha?> PrcBuySuperGacha(ReqSuperGacha request, Action<RetSuperGacha>? callBack)
    {
        SDKDefine.SetReason(SDKDefine.CR_ShopEquipS);
        if (await Ask(C_SMsg.rpc_shop_super_gacha, request) is not { } reply)
            return null;
        ShopInfo.ShopSuperGachaList = reply.ShopSuperGacha;
        callBack?.Invoke(reply);
        ReportFineChest();
        return reply;
    }

    /// <summary>Draws from the Festival Chest.</summary>
    public async Task<SuperGachaActivityList?> PrcReceiveSuperGachaActivity(ReqSuperGacha request, Action<RetSuperGachaActivity>? callBack)
    {
        SDKDefine.SetReason(SDKDefine.CR_ShopEquipS);
        if (await Ask(C_SMsg.rpc_super_gacha_activity, request) is not { } reply)
            return null;
        SuperGachaInfo = reply.SuperGachaActivity;
        callBack?.Invoke(reply);
        ReportFineChest();
        return SuperGachaInfo;
    }

    private void ReportFineChest()
    {
        ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.TreasureBox_buy, ("box_type", "S装备宝箱"), ("buy_type", "钻石"));
        Milestone_NewUserFirstBuyBox();
    }

    private void UpdateSuperGachaActivity(string content) =>
        SuperGachaInfo = Pushed<SuperGachaActivityList>("UpdateSuperGachaActivity:", content).LastOrDefault(SuperGachaInfo);
}
