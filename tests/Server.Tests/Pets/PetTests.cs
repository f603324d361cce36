/*
 * Checks what a player can do with pets: unlock, upgrade, evolve, send to battle, dress and order
 * them. Nearly all of it goes through one call that takes an action, a pet id and an extra number,
 * whose meaning depends on the action: the payment when unlocking, the skin when dressing. Tests
 * either unlock pets with diamonds through that call or write a pet straight into storage when
 * they need a certain star and level.
 */
using static Gloamfield.Server.Tests.TestPlayer;
using static Gloamfield.Shared.Schema.InventoryAction;

namespace Gloamfield.Server.Tests.Pets;

public class PetTests
{
    private const int Penguin = 700001;
    private const int Chick = 700003;
    private const int Owl = 700004;
    private const int Chipmunk = 700006; // a helper
    private const int PenguinFragment = 220001;
    private const int Plain = 701011;
    private const int Coat = 701012;
    private const int CoatItem = 221001;
    private const int OwlsGown = 701042;

    /// <summary>
    /// Fragments cost 30, so 31 leave 1 and 29 are too few; diamonds cost 1200. The owl cannot be
    /// had for diamonds at all, being sold through the store.
    /// </summary>
    [Theory]
    [InlineData(Penguin, 1, PenguinFragment, 31, null, 1)]
    [InlineData(Penguin, 1, PenguinFragment, 29, err.CostNotEnough, 29)]
    [InlineData(Penguin, 2, ItemIds.Diamonds, 1200, null, 0)]
    [InlineData(Penguin, 2, ItemIds.Diamonds, 1199, err.GemNotEnough, 1199)]
    [InlineData(Penguin, 0, ItemIds.Diamonds, 5000, err.BadInput, 5000)]
    [InlineData(Owl, 2, ItemIds.Diamonds, 5000, err.BadInput, 5000)]
    public async Task A_pet_is_unlocked_once_for_fragments_or_diamonds(int id, int payment, int item, int held, err? refusal, int left)
    {
        await using var player = await Start();
        // Sets the exact amount held, so the price can be tested one unit either side of it.
        await player.Set(item, held);

        Assert.Equal(refusal, await Try(player, PetActive, id, payment));

        Assert.Equal(left, await player.Owned(item));
        var welcomed = new Pet { PetId = id, Star = 1, Level = 1, WearSkin = Plain, SkinList = { Plain } };
        // A locked pet is still listed, with its id alone and every other field at its default.
        Assert.Equal(refusal == null ? welcomed : new Pet { PetId = id }, await Listed(player, id));
        // After a success the pet is already there, and this is reported ahead of the now missing
        // payment.
        Assert.Equal(refusal ?? err.AlreadyRecieved, await Try(player, PetActive, id, payment));
    }

    /// <summary>
    /// One star allows levels up to 10, and six stars are the most. Star 0 stands for a pet not yet
    /// unlocked, for which growing and fighting are not allowed, however much is held.
    /// </summary>
    [Theory] // level 9 costs under 2,000 gold and 32 food; a second star 10 fragments
    [InlineData(PetUpgrade, 1, 9, 32, null, 1, 10, 0)]
    [InlineData(PetUpgrade, 1, 9, 31, err.CostNotEnough, 1, 9, 31)]
    [InlineData(PetUpgrade, 1, 10, 99, err.TimesMaxLimit, 1, 10, 99)]
    [InlineData(PetUpgrade, 0, 0, 99, err.NotAllowed, 0, 0, 99)]
    [InlineData(PetEvolution, 1, 3, 12, null, 2, 3, 2)]
    [InlineData(PetEvolution, 1, 3, 9, err.CostNotEnough, 1, 3, 9)]
    [InlineData(PetEvolution, 6, 3, 99, err.TimesMaxLimit, 6, 3, 99)]
    [InlineData(PetEvolution, 0, 0, 99, err.NotAllowed, 0, 0, 99)]
    [InlineData(PetBattle, 0, 0, 99, err.NotAllowed, 0, 0, 99)]
    public async Task A_pet_grows_as_far_as_its_stars_allow(
        InventoryAction action, int star, int level, int held, err? refusal, int starAfter, int levelAfter, int left)
    {
        await using var player = await Start();
        var item = action == PetUpgrade ? ItemIds.PetFood : PenguinFragment;
        // Writes the pet as it should be instead of growing it there, which also leaves it without
        // skins, as the comparison below expects.
        await player.Change<RspPetAction>(all => all.Pets.Add(new Pet { PetId = Penguin, Star = star, Level = level }));
        await player.Set(item, held);
        await player.Set(ItemIds.Gold, 2000);

        Assert.Equal(refusal, await Try(player, action, Penguin));

        Assert.Equal(new Pet { PetId = Penguin, Star = starAfter, Level = levelAfter }, await Listed(player, Penguin));
        Assert.Equal(left, await player.Owned(item));
        // Gold goes only when the level rises, and its price is on the row of the level being
        // left. Evolving costs none.
        Assert.Equal(2000 - (levelAfter > level ? Tables.Row<DRPetUpgrade>(level).Gold : 0), await player.Owned(ItemIds.Gold));
    }

    [Fact]
    public async Task One_fighter_and_one_helper_go_to_battle()
    {
        await using var player = await StartWith(Penguin, Chick, Chipmunk);
        // The second fighter takes the place of the first, while the helper between them keeps its
        // own.
        foreach (var id in new[] { Penguin, Chipmunk, Chick })
            Assert.Null(await Try(player, PetBattle, id));
        // Stored pets keep the order in which they were unlocked, so the chick comes before the
        // chipmunk although it went to battle later.
        Assert.Equal([Chick, Chipmunk], await InBattle());

        Assert.Null(await Try(player, PetRest, Chick));
        Assert.Equal([Chipmunk], await InBattle());

        async Task<IEnumerable<int>> InBattle() =>
            (await player.Stored<RspPetAction>()).Pets.Where(pet => pet.Battle).Select(pet => pet.PetId);
    }

    [Fact]
    public async Task A_skin_is_paid_once_and_only_then_worn_by_its_own_pet()
    {
        await using var player = await StartWith(Penguin);
        Assert.Equal(err.CostNotEnough, await Try(player, PetSkinActive, Penguin, Coat));
        Assert.Equal(err.NotAllowed, await Try(player, PetSkinWear, Penguin, Coat));
        // Two are given so that a second payment would show: one must be left at the end.
        await player.Give(CoatItem, 2);
        // The owl's gown belongs to another pet, so it is refused as bad input before any question
        // of cost.
        Assert.Equal(err.BadInput, await Try(player, PetSkinActive, Penguin, OwlsGown));

        Assert.Null(await Try(player, PetSkinActive, Penguin, Coat));
        Assert.Equal(err.AlreadyRecieved, await Try(player, PetSkinActive, Penguin, Coat));
        Assert.Null(await Try(player, PetSkinWear, Penguin, Coat));

        Assert.Equal((Coat, 1), ((await Listed(player, Penguin)).WearSkin, await player.Owned(CoatItem)));
    }

    [Fact]
    public async Task Only_the_pet_of_the_store_can_be_ordered_and_only_once()
    {
        await using var player = await Start();
        Assert.Equal(err.IllegalShop, await Order(Penguin));

        Assert.Null(await Order(Owl));
        // An order's own answer does not list pets, so the new one is looked for in the pushed
        // update. Star 1 picks it out from the locked pets, which have no star.
        Assert.Equal(Owl, player.Pushed<RspPetAction>(GameNoticeCode.PetUpdate).Single().Pets.Single(pet => pet.Star == 1).PetId);
        Assert.Equal(err.AlreadyBought, await Order(Owl));

        Task<err?> Order(int pet) => player.TryOrder(OrderType.LockPet, pet);
    }

    /// <summary>
    /// Unlocks the pets in the order given, at full price. The caller owns the returned player and
    /// must dispose of it.
    /// </summary>
    private static async Task<TestPlayer> StartWith(params int[] pets)
    {
        var player = await Start();
        await player.Set(ItemIds.Diamonds, 5000);
        foreach (var id in pets)
            Assert.Null(await Try(player, PetActive, id, PetGrowth.WithDiamonds));
        return player;
    }

    private static Task<err?> Try(TestPlayer player, InventoryAction action, int id, int extra = 0) =>
        player.Try(CallNames.RpcPetAction, new ReqPetAction { Action = action, PetId = id, Extra = extra });

    /// <summary>
    /// Single also checks that the listing holds the pet exactly once, whether or not it is
    /// unlocked.
    /// </summary>
    private static async Task<Pet> Listed(TestPlayer player, int id) =>
        (await player.Call(CallNames.RpcPetAction, new ReqPetAction { Action = PetGet })).Pets.Single(pet => pet.PetId == id);
}
