using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

/// <summary>An offer that the server has made, together with its row.</summary>
public sealed record LimitedOffer(LimitGift Gift)
{
    public DRLimitGift Row => Utils.Table.Load<DRLimitGift>(Gift.GiftId)!;

    public TableDefine.LimitGiftsType Kind => Row.Kind();

    public bool IsStanding => Row.IsStanding();

    public bool IsChoice => Row.IsChoice();

    public bool IsLive => LimitedOffers.IsLive(Gift, Row, Utils.TimeHelp.CurTime);

    public Dictionary<int, int> Contents => Row.Contents();

    /// <summary>With its currency's sign; empty for one that costs a film.</summary>
    public string Price => Utils.Game.GetGoodsPrice(Utils.Table.Load<DRShop>(Row.ShopID));
}
