using Gloamfield.Server.Shop.Deals;
using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Items;

/// <summary>Coats for pets and pieces of heroes, of which one can have enough.</summary>
public class KeepsakeTests
{
    private const int Penguin = 700001;
    private const int PenguinsCoat = 701012;
    private const int Coat = 221001;
    private const int Gown = 221002;
    private const int WrensShard = 225002;
    private const int CoatOffer = 1051;
    private const int DiamondSlot = 5; // where coats are sold

    [Theory]
    [InlineData(Coat, 0, 1, 1, 0)]
    [InlineData(Coat, 1, 1, 0, 150)]
    [InlineData(WrensShard, 38, 5, 2, 15)] // 40 call the hero
    [InlineData(WrensShard, 45, 5, 0, 25)]
    public async Task What_he_has_enough_of_comes_as_diamonds(int thing, int held, int given, int kept, int diamonds)
    {
        await using var player = await Start();
        await player.Set(thing, held);
        await player.Set(ItemIds.Diamonds, 0);

        await player.Change(player => player.Goods.Grant(thing, given));

        Assert.Equal((held + kept, diamonds), (await player.Owned(thing), await player.Owned(ItemIds.Diamonds)));
    }

    [Fact]
    public async Task Nobody_is_sold_a_coat_that_he_has()
    {
        await using var player = await Start(passed: 10);
        var penguin = new Pet { PetId = Penguin, Star = 1, Level = 1, SkinList = { PenguinsCoat } };
        await player.Change<RspPetAction>(pets => pets.Pets.Add(penguin));
        await player.Set(Gown, 1); // in his bag
        await player.Set(ItemIds.Diamonds, 5000);

        var slot = Tables.Row<DRDailyShop>(DiamondSlot);
        var deals = await player.Read(player =>
            Enumerable.Range(0, 300).Select(_ => DailyDeals.Roll(player, slot).Rewards.Keys.Single()).ToHashSet());
        Assert.True(deals.Count > 3);
        Assert.Empty(deals.Intersect([$"{Coat}", $"{Gown}"]));

        await player.Call(CallNames.rpc_daily_shop_info);
        var coat = new DailyShopItem { ShopId = DiamondSlot, Price = 1200, Rewards = { [$"{Coat}"] = 1 } };
        await player.Change<ShopInfo>(shop => shop.DailyShop.ShopItems[DiamondSlot] = coat);
        Assert.Equal(err.AlreadyBought, await player.Try(CallNames.rpc_daily_shop_buy, DiamondSlot));
        Assert.Equal(5000, await player.Owned(ItemIds.Diamonds));

        Assert.DoesNotContain(CoatOffer, (await player.Call(CallNames.rpc_create_limit_gift)).LimitGifts_.Keys);
    }
}
