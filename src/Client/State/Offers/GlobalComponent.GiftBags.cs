using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

// The baskets of the day, the week and the month, and the gifts for orders of any kind.
public sealed partial class GlobalComponent
{
    private const int OrderGiftGroup = 1;

    public static event Action<GiftBags>? _GiftBagsUpdate;

    public GiftBags GiftBagsInfo { get; private set; } = new();

    /// <summary>The baskets for a player who has come this far.</summary>
    public List<DRGiftBag> GetGiftBag() => [.. Utils.Table.LoadAll<DRGiftBag>().Where(basket => Baskets.IsOnOffer(basket, LevelNow - 1))];

    /// <summary>How often a basket can still be had in its day, week or month.</summary>
    public int GetGiftBagsLeft(DRGiftBag basket) => Baskets.Left(basket, GiftBagsInfo, Utils.TimeHelp.CurTime);

    public List<DRTopUpAccumulate> GetTopUpAccumulate() =>
        [.. Utils.Table.LoadAll<DRTopUpAccumulate>().Where(static step => step.Group == OrderGiftGroup)];

    /// <summary>Takes a basket whose film was watched.</summary>
    public Task<GiftBags?> PrcBuyGiftBag(int cid, string _reason) => AskForGiftBags(C_SMsg.rpc_gift_bag_buy, cid, _reason);

    /// <summary>Claims a gift for so many orders.</summary>
    public Task<GiftBags?> PrcReceiveAccRefill(int cid) =>
        AskForGiftBags(C_SMsg.rpc_top_up_accumulate, cid, SDKDefine.CR_DailyDiscountTotal);

    private async Task<GiftBags?> AskForGiftBags(Call<int, GiftBags> call, int id, string reason)
    {
        if (await AskForReward(call, id, reason) is not { } baskets)
            return null;
        GiftBagsInfo = baskets;
        _GiftBagsUpdate?.Invoke(baskets);
        return baskets;
    }
}
