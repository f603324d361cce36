using Gloamfield.Server.Films;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Offers.LimitedGifts;

/// <summary>Drawings for a film. All parts of gear share one limit for the day.</summary>
public sealed class OfferFilmReward : IEarnedReward
{
    public string Kind => "LimitGifts";

    public void Grant(Player player, int id)
    {
        var row = player.Tables.Row<DRLimitGift>(id);
        Refuse.Unless(row.Kind() == LimitGiftsType.AdMaterial && new Stall(player).Find(row) != null, err.IllegalShop);
        player.Videos.Use(nameof(OfferFilmReward), player.Tables.Constant(ConstType.MaterialFilm_Limit));
        player.Goods.Grant(row.Content2);
    }
}
