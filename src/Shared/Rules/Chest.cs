using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Shared.Rules;

/// <summary>One of the shop's chests as it stands for a player at a moment: what it costs, how often it opens, what it promises.</summary>
public sealed class Chest(DRShop row, ShopInfo shop, SuperGachaActivityList festivals, long now)
{
    /// <summary>The finer chests can also be opened so many times at once.</summary>
    public const int Ten = 10;

    public DRShop Row => row;

    /// <summary>Opened one at a time, and now and then for a film.</summary>
    public bool IsPlain => row.Type == (int)StoreType.NormalSupplyBox;

    /// <summary>Its festival, while that runs.</summary>
    public SuperGachaActivity? Festival => festivals.List.GetValueOrDefault(row.Id) is { } known && now < known.EndTime ? known : null;

    public int DrawsLeft => Math.Max(row.Num - (Days.Same(Record.Day, now) ? Record.Draws : 0), 0);

    /// <summary>The row's first promise is for ordinary days; a festival has those after it.</summary>
    public List<Guarantee> Guarantees => [.. row.BoxGuarantee.Skip(Festival == null ? 0 : 1)
        .Select(promise => new Guarantee(promise.Key, promise.Value, Record.Missed?.GetValueOrDefault(promise.Key) ?? 0))];

    public bool TakesKeys => row.CurrencyType.Contains((int)CurrencyType.Item);

    private NormalGacha? Plain => shop.ShopNormalGacha?.NormalGachas.GetValueOrDefault(row.Id);

    private (long Day, int Draws, IReadOnlyDictionary<int, int>? Missed) Record
    {
        get
        {
            if (Festival is { } festival)
                return (festival.ResetTime, festival.DailyCount, festival.BuyCounts);
            if (Plain is { } plain)
                return (shop.ShopNormalGacha.ResetTime, plain.DailyCount, plain.BuyCounts);
            if (shop.ShopSuperGachaList?.List.GetValueOrDefault(row.Id) is { } fine)
                return (fine.ResetTime, fine.DailyCount, fine.BuyCounts);
            return default;
        }
    }

    /// <summary>Keys while there are enough for all the draws, or when the chest takes nothing else.</summary>
    /// <param name="constant">Reads the table of constants.</param>
    public (int Item, int Count) Price(int draws, long keys, Func<consts, int> constant)
    {
        if (TakesKeys && (keys >= draws || row.CurrencyType.Count == 1))
            return (row.ItemId, draws);

        var currency = row.CurrencyType.Contains((int)CurrencyType.Diamond) ? ItemIds.Diamonds : ItemIds.Gold;
        if (draws != Ten)
            return (currency, (int)row.Price);
        return (currency, Festival is { FirstTenBox: true } festival ? festival.FirstPrice : constant(consts.TenBoxDiscountedPrice));
    }

    /// <summary>From when a film opens it again.</summary>
    /// <param name="place">Among the plain chests, from 1.</param>
    /// <param name="constant">Reads the table of constants.</param>
    public long FreeAt(int place, Perks perks, Func<consts, int> constant)
    {
        var hours = place switch
        {
            1 => constant(consts.SupplyBoxAdTime) - perks.Times(Perk.NormalBoxADTime),
            2 => constant(consts.LargeBoxAdOpenCdTime) - perks.Times(Perk.AdvancedBoxADTime),
            _ => 0,
        };
        return Plain is { FreeTime: > 0 and var last } ? last + (long)hours * Days.Hour : 0;
    }
}
