/*
 * Turns an order's row into the picture, name and price that the practice checkout shows before
 * the server is asked. A month card is priced by its own row, any other offer by the shop row it
 * leads to.
 */
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Platform;

/// <summary>An offer as the store's checkout shows it.</summary>
public readonly record struct StoreProduct(string Picture, string Name, string Price)
{
    public static StoreProduct Of(OrderType type, GameDataRowBase offer)
    {
        if (offer is DRMonth card)
        {
            var key = card.Card == 1 ? "Practice_Card_1" : "Practice_Card_2";
            return new($"cards/month-{card.Card}", Utils.Text.GetLanguageText(key), Utils.Game.GetGoodsPrice(card));
        }

        // The id is that of a shop row here, since month cards, whose ids belong to another table,
        // have already returned.
        var priced = Utils.Table.Load<DRShop>(ChannelLogic.GetIDByTable(offer, out _))!;
        var name = Utils.Text.GetLanguageText(offer is DRLimitGift gift ? gift.Name : priced.Name);
        // Only null falls through to the next choice, so the order type decides just where neither
        // a pet's icon nor a gift's banner exists.
        var picture = (offer as DRPet)?.Icon ?? (offer as DRLimitGift)?.Banner_Pic ?? PictureOf(type);
        return new(picture, name, Utils.Game.GetGoodsPrice(priced));
    }

    private static string PictureOf(OrderType type) => type switch
    {
        OrderType.Diamond => "items/large/diamond",
        OrderType.Fund => "icons/large/fund",
        OrderType.GoldenPig => "cards/bank",
        OrderType.BattlePass => "icons/large/battle-pass",
        _ => "icons/large/newcomer",
    };
}
