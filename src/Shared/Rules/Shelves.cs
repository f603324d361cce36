using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Shared.Rules;

/// <summary>The prices and limits of the day's deals, of gold and diamonds, and of the supplies for the road.</summary>
public static class Shelves
{
    /// <summary>The slot of the daily shop in which diamonds are given away.</summary>
    public const int DiamondSlot = 1;

    /// <summary>The one in which there is something for pets.</summary>
    public const int PetSlot = 3;

    private const int Tenths = 10;

    public static bool IsReduced(DailyShopItem deal) => deal.Discount is >= 1 and not Tenths;

    public static int PercentOff(DailyShopItem deal) => 100 - 100 * deal.Discount / Tenths;

    public static int Price(DailyShopItem deal) => IsReduced(deal) ? deal.Price * deal.Discount / Tenths : deal.Price;

    /// <summary>Gold or diamonds; 0 for a slot that gives away.</summary>
    public static int Currency(DRDailyShop slot) => (CurrencyType)slot.Type switch
    {
        CurrencyType.Gold => ItemIds.Gold,
        CurrencyType.Diamond => ItemIds.Diamonds,
        _ => 0,
    };

    /// <summary>What the player's privileges add to a slot each day. These takes need no film.</summary>
    public static int ExtraTakes(DRDailyShop slot, Perks perks) =>
        slot is { Type: (int)CurrencyType.Free, Position: DiamondSlot } ? perks.Times(Perk.ShopFreeDiamondCount) : 0;

    public static int TakesLeft(DailyShopItem deal, DRDailyShop slot, Perks perks) => slot.Chance + ExtraTakes(slot, perks) - deal.BuyCount;

    /// <summary>How many of the takes that are left in a slot that gives away need no film.</summary>
    public static int TakesWithoutFilm(DailyShopItem deal, DRDailyShop slot, Perks perks) =>
        ExtraTakes(slot, perks) + (slot.NoAd ? 0 : 1) - deal.BuyCount;

    /// <summary>How often a pack of gold or diamonds was handed out today without a price in diamonds.</summary>
    public static int TakenToday(DRShop pack, ShopInfo shop, long now) =>
        shop.ShopDailyGold is { } taken && Days.Same(taken.ResetTime, now) ? taken.FreeCounts.GetValueOrDefault(pack.Id) : 0;

    /// <summary>How often a pack of gold can still be had today, with or without a film, before it costs diamonds.</summary>
    public static int FreeGoldLeft(DRShop pack, ShopInfo shop, Perks perks, long now)
    {
        if (!pack.CurrencyType.Contains((int)CurrencyType.Free))
            return 0;
        return pack.Num + perks.Times(Perk.ShopFreeGoldCount) - TakenToday(pack, shop, now);
    }

    /// <summary>How many of those need no film: the day's first, and what privileges add.</summary>
    public static int GoldWithoutFilm(DRShop pack, ShopInfo shop, Perks perks, long now) =>
        FreeGoldLeft(pack, shop, perks, now) - Math.Max(pack.Num - 1, 0);

    /// <param name="highestLevel">The first main level not yet passed, or the last there is.</param>
    public static bool IsSupplyOnOffer(DRShop row, int highestLevel) =>
        row is { Type: (int)StoreType.ChapterGift, IsShow: 1 } && highestLevel >= row.LevelLimit.FirstOrDefault();
}
