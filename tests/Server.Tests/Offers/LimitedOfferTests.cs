/*
 * Checks when limited offers appear, how long they last and how they are paid for. Offers come out
 * when the client asks for them, depending on levels passed, battles fought and days gone by;
 * tests that need a certain offer put it out directly through the stall instead. Buying goes
 * through an order, while film offers go through the advertisement call. Standing offers return
 * the next day, and timed ones come once.
 */
using Gloamfield.Server.Offers.LimitedGifts;
using Gloamfield.Server.Pets;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Tests.Offers;

public class LimitedOfferTests
{
    /// <summary>
    /// Offers start once this many levels are passed, so tests begin here or one level short of it.
    /// </summary>
    private const int Open = 8; // levels passed
    private const int Smith = 1011;
    private const int GetWell = 1031;
    private const int Choice = 1041;
    private const int TrialWand = 1071;
    private const int PenguinChoice = 1081;
    private const int Film = 1091;
    private const int FirstKeys = 1211;
    private const int Penguin = 700001;

    [Fact]
    public async Task Nothing_is_offered_before_the_eighth_level_and_then_one_thing_at_a_time()
    {
        await using var player = await TestPlayer.Start(Open - 1);
        Assert.Empty(await Offers(player));

        await Fight(player, 8);
        // The lost battle prepares the get-well offer, which has to wait its turn behind the first
        // timed one.
        await Fight(player, 9, won: false);
        Assert.Equal([FirstKeys], await Timed(player));
        Assert.Contains(Smith, await Offers(player));

        await player.Wait(days: 1);
        Assert.Equal([GetWell], await Timed(player));
        await player.Wait(days: 1);
        await Fight(player, 9, won: false);
        Assert.Empty(await Timed(player)); // each comes once
    }

    [Fact]
    public async Task Every_offer_of_the_table_comes_to_a_player_who_does_everything()
    {
        await using var player = await TestPlayer.Start(Open - 1);
        // Collects the offer ids that equipment rows name for weapons on trial, so that the loop
        // can bring up one for each level until none are left.
        var trialWeapons = new Queue<int>(TestPlayer.Tables.All<DREquipment>().Select(gear => gear.WeaponLimitGiftId).Where(id => id > 0));
        var seen = new HashSet<int>();
        for (var level = Open; level <= 24; level++)
        {
            // The level is lost first and won afterwards, so that offers hanging on either outcome
            // get their chance.
            await Fight(player, level, won: false, trialGift: trialWeapons.TryDequeue(out var gift) ? gift : 0);
            await LookForTwoDays();
            await Fight(player, level);
            await LookForTwoDays();
        }

        // Welcoming all pets at once brings on the offers that depend on owning them.
        await player.Change(owner => TestPlayer.Tables.All<DRPet>().ToList().ForEach(new Kennel(owner).Welcome));
        await LookForTwoDays();
        // Both sides are sorted, so an offer that never came and one that is not in the table
        // would both fail here.
        Assert.Equal(TestPlayer.Tables.All<DRLimitGift>().Select(row => row.Id).Order(), seen.Order());
        Assert.Equal(Enum.GetValues<LimitGiftsType>().Where(kind => kind > 0), seen.Select(id => Row(id).Kind()).Distinct().Order());

        async Task LookForTwoDays()
        {
            // The wait stands in the loop's step, so each look is followed by a day and the clock
            // is two days on at the end. Two looks are needed because timed offers come one at a
            // time.
            for (var day = 0; day < 2; day++, await player.Wait(days: 1))
                seen.UnionWith(await Offers(player));
        }
    }

    /// <param name="again">What is ordered next.</param>
    [Theory]
    [InlineData(FirstKeys, FirstKeys)]
    [InlineData(GetWell, GetWell)]
    [InlineData(Choice, Choice + 1)]
    [InlineData(Smith, Smith)]
    public async Task An_offer_is_bought_once_and_only_a_standing_one_again_the_next_day(int offer, int again)
    {
        await using var player = await TestPlayer.Start(Open);
        // An offer that has not been put out cannot be bought, even when the player has passed
        // enough levels.
        Assert.Equal(err.IllegalShop, await Buy(player, offer));
        await Show(player, offer);

        Assert.Null(await Buy(player, offer));
        Assert.Equal(Row(offer).Contents(), player.Rewards);
        // Buying one part of a choice uses up the others: after Choice, Choice + 1 counts as
        // already bought.
        Assert.Equal(err.AlreadyBought, await Buy(player, again));

        await player.Wait(days: 1);
        // Asking for the offers on the new day renews the standing ones; without it the smith's
        // offer would not have been brought up to date before the purchase.
        await Offers(player);
        Assert.Equal(offer == Smith ? null : err.AlreadyBought, await Buy(player, again));
    }

    [Theory]
    [InlineData(0, -1, null)]
    [InlineData(0, 0, err.OutDate)]
    [InlineData(-40, 0, err.OutDate)] // the clock was set back
    public async Task An_offer_lasts_its_time_and_no_longer(int daysMoved, int secondsAfterItsTime, err? refusal)
    {
        await using var player = await TestPlayer.Start(Open);
        await Show(player, FirstKeys);
        await player.Wait(daysMoved);
        // With the clock 40 days back, the old end would lie far ahead. Asking for the offers must
        // shorten it, so that the offer still ends one LastTime from the new present.
        await Offers(player);

        // The end itself is already too late: at LastTime - 1 seconds the order passes, at
        // LastTime it is refused.
        await player.Wait(seconds: Row(FirstKeys).LastTime + secondsAfterItsTime);

        Assert.Equal(refusal, await Buy(player, FirstKeys));
    }

    [Theory]
    [InlineData(Open, true, TrialWand, null)]
    [InlineData(Open, false, TrialWand, err.IllegalShop)]
    [InlineData(Open - 1, true, TrialWand, err.IllegalShop)]
    [InlineData(Open, true, FirstKeys, err.IllegalShop)]
    public async Task Only_a_weapon_on_trial_is_sold_in_battle_before_its_offer_stands(int passed, bool inBattle, int offer, err? refusal)
    {
        await using var player = await TestPlayer.Start(passed);
        // The battle is started but not settled, so the player is still in it when ordering.
        if (inBattle)
            await player.Fight(passed);

        Assert.Equal(refusal, await Buy(player, offer));
        // After a sale the second order finds the weapon already bought; after a refusal it must
        // meet the same refusal.
        Assert.Equal(refusal ?? err.AlreadyBought, await Buy(player, offer));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 30)]
    public async Task A_chosen_pet_moves_in_or_comes_as_its_fragments(bool hadIt, int fragments)
    {
        await using var player = await TestPlayer.Start(Open);
        var penguin = TestPlayer.Tables.Row<DRPet>(Penguin);
        if (hadIt)
            await player.Change(owner => new Kennel(owner).Welcome(penguin));
        await Show(player, PenguinChoice);

        Assert.Null(await Buy(player, PenguinChoice));

        Assert.True(await player.Read(owner => new Kennel(owner).Has(penguin)));
        // An owned pet is turned into 30 of its fragments; a new one moves in and brings none.
        // Single also requires that the pet has one kind of activation item.
        Assert.Equal(fragments, await player.Owned(penguin.ActivateItem.Keys.Single()));
    }

    [Fact]
    public async Task Films_bring_drawings_up_to_one_limit_for_all_parts_and_nothing_that_costs_money()
    {
        await using var player = await TestPlayer.Start(Open);
        Assert.Equal(err.IllegalShop, await Watch(Film));
        // The same film that was refused above can be watched once this call has put the offers
        // out.
        await Offers(player);
        Assert.Equal((err.IllegalShop, err.IllegalShop), (await Watch(Smith), await Buy(player, Film)));

        // A different part is watched each time, so the limit is reached only if the parts share
        // one count.
        for (var part = 0; part < TestPlayer.Tables.Constant(ConstType.MaterialFilm_Limit); part++)
        {
            Assert.Null(await Watch(Film + part));
            Assert.Equal(Row(Film + part).Content2, player.Rewards);
        }

        Assert.Equal(err.TimesMaxLimit, await Watch(Film + 5));

        // The request names a reward of its own, but the tests expect the row's Content2, so the
        // amount sent by the client must have no effect.
        Task<err?> Watch(int id) =>
            player.Try(CallNames.RpcAdvertisementClientReward, new ClientReward("""{"203001":"9999"}""", $"LimitGifts:{id}"));
    }

    private static DRLimitGift Row(int id) => TestPlayer.Tables.Row<DRLimitGift>(id);

    private static Task<err?> Buy(TestPlayer player, int id) => player.TryOrder(OrderType.LimitedGift, id);

    /// <summary>
    /// Puts out the whole group of the offer, without the levels, battles or days that would
    /// normally bring it.
    /// </summary>
    private static Task Show(TestPlayer player, int id) => player.Change(owner => new Stall(owner).PutOut(Row(id).Group));

    /// <summary>
    /// This call does more than list: it also brings out new offers and renews old ones, so tests
    /// call it for its effect as well.
    /// </summary>
    private static async Task<List<int>> Offers(TestPlayer player) =>
        [.. (await player.Call(CallNames.rpc_create_limit_gift)).LimitGifts_.Keys];

    private static async Task<List<int>> Timed(TestPlayer player) => (await Offers(player)).FindAll(id => !Row(id).IsStanding());

    /// <summary>
    /// Starts a battle and settles it at once. The report's Experience field carries the id of the
    /// trial weapon's offer, with 0 for none.
    /// </summary>
    private static async Task Fight(TestPlayer player, int level, bool won = true, int trialGift = 0)
    {
        var report = await player.Fight(level, won);
        report.Experience = trialGift;
        await player.Call(CallNames.RpcLevelSettle, report);
    }
}
