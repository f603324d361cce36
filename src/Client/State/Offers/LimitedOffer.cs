using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

/// <summary>An offer that the server has made, together with its row.</summary>
public sealed record LimitedOffer(LimitGift Gift)
{
    private const int Comfort = 180; // seconds for which a defeat is fresh

    public DRLimitGift Row => Utils.Table.Load<DRLimitGift>(Gift.GiftId)!;

    public TableDefine.LimitGiftsType Kind => Row.Kind();

    public bool IsStanding => Row.IsStanding();

    public bool IsChoice => Row.IsChoice();

    public bool IsLive => LimitedOffers.IsLive(Gift, Row, Utils.TimeHelp.CurTime);

    /// <summary>May show itself unasked. What comforts after a defeat would be out of place after the next victory.</summary>
    public bool IsTimely =>
        Kind != TableDefine.LimitGiftsType.Fail || Utils.TimeHelp.CurTime < Gift.EndTime - Row.LastTime + Comfort;

    public Dictionary<int, int> Contents => Row.Contents();

    /// <summary>With its currency's sign; empty for one that costs a film.</summary>
    public string Price => Utils.Game.GetGoodsPrice(Utils.Table.Load<DRShop>(Row.ShopID));
}
