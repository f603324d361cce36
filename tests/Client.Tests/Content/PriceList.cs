namespace Gloamfield.Client.Tests.Content;

/// <summary>
/// What things cost in the game itself, in diamonds: the least that anybody asks for them, so that no offer looks better than it is.
/// </summary>
/// <param name="passed">Levels that the player has passed: the farther he is, the cheaper is gold.</param>
internal sealed class PriceList(GameContent content, int passed)
{
    private const int AnyPetFragment = 220099;

    /// <summary>What is sold nowhere.</summary>
    private static readonly Dictionary<int, double> Estimates = new()
    {
        [218003] = 320, // any blue piece: the daily shop sells each for so much
        [310304] = 1500, // a purple sickle: any purple piece costs so much
        [310207] = 7500, // golden weapons: five purple pieces merge into one
        [310307] = 7500,
        [310407] = 7500,
    };

    private readonly ILookup<int, double> _asked =
        Asked(content, GoldPrice(content, passed)).ToLookup(price => price.Thing, price => price.Each);

    /// <summary>The diamonds that money buys: the largest pack that it is enough for, and the same again for the rest.</summary>
    public static double InDiamonds(GameContent content, float money)
    {
        var pack = content.All<DRShop>().Where(row => row.Type == (int)StoreType.Diamond && row.Price <= money).MaxBy(row => row.Price)!;
        return pack.ShopNum * money / pack.Price;
    }

    /// <summary>Complains about what has no price, and takes it for priceless.</summary>
    public double Of(IEnumerable<KeyValuePair<int, int>> things) => things.Sum(thing => thing.Value * Of(thing.Key));

    private double Of(int thing)
    {
        if (thing == ItemIds.Diamonds)
            return 1;
        if (content.Find<DRItem>(thing)?.Type == (int)ItemType.PetFragment)
            thing = AnyPetFragment;
        if (_asked.Contains(thing))
            return _asked[thing].Min();
        if (Estimates.TryGetValue(thing, out var estimate))
            return estimate;
        var complaint = $"An offer holds {thing}, which is sold nowhere: PriceList.{nameof(Estimates)} needs its worth in diamonds";
        if (!content.Complaints.Contains(complaint))
            content.Complaints.Add(complaint);
        return double.PositiveInfinity;
    }

    private static double GoldPrice(GameContent content, int passed)
    {
        var patrol = content.Find<DRPatrol>(Patrol.RowId(passed + 1));
        return content.All<DRShop>()
            .Where(row => row.Type == (int)StoreType.Gold && row.CurrencyType.Contains((int)CurrencyType.Diamond))
            .Min(row => (double)row.Price / Patrol.Gold(patrol, bonus: 0, row.ShopNum));
    }

    /// <summary>Gold, keys at the price of their chests, and all that the daily shop has.</summary>
    private static IEnumerable<(int Thing, double Each)> Asked(GameContent content, double gold)
    {
        yield return (ItemIds.Gold, gold);
        foreach (var chest in content.All<DRShop>().Where(row => row.ItemId > 0))
            yield return (chest.ItemId, chest.Price);
        foreach (var goods in content.All<DRDailyGoods>().Where(goods => goods.Price > 0))
        {
            var isForGold = content.Row<DRDailyShop>(goods.Slot).Type == (int)CurrencyType.Gold;
            yield return (goods.Goods, (double)goods.Price / goods.Count * (isForGold ? gold : 1));
        }
    }
}
