/*
 * Follows goods from a grant to what the player sees of it: notices, rewards, counters, levels and
 * owned amounts. The Grant helper sends its dictionary through the Witness.Granting call, whose
 * handler hands it to Goods.Grant, so tests that use it must start their player with
 * Witness.Watch, which makes that call known to the server. The refusals go through rpc_add_money
 * instead, and the test of marks changes the inventory directly.
 */
using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Players;

public class GoodsTests
{
    private const int Bat = 310101, PurpleBat = 310104, Ring = 410101, Bundle = 213007, PatrolHour = 204010, ChooseGear = 228001;

    [Fact]
    public async Task Gear_and_charms_come_piece_by_piece_and_are_told_between_wallet_and_rewards()
    {
        await using var player = await Witness.Watch();

        await Grant(player, new() { [Bat] = 2, [PurpleBat] = 1, [Ring] = 1, [ItemIds.Gold] = 7 });

        // Each of these codes comes once and in this order, however many things the grant held;
        // codes above 5 are left out of the comparison.
        Assert.Equal([1, 3, 5], player.Pushes.Select(push => push.Code).Where(code => code <= 5));
        // Two bats are two pieces with uids of their own, not one piece with a count, and the uids
        // follow the order of the grant.
        Assert.Equal([("00000001", Bat, 1), ("00000002", Bat, 1), ("00000003", PurpleBat, 1), ("00000004", Ring, 1)],
            player.Pushed<InventoryEquip>(GameNoticeCode.EquipUpdate).Select(piece => (piece.Uid, piece.Cid, piece.Lvl)));
        Assert.Equal(new() { [Bat] = 2, [PurpleBat] = 1, [Ring] = 1, [ItemIds.Gold] = 7 }, player.Rewards);
        // Two bats and the purple one make 3; the ring counts as a relic instead, and of the four
        // only the purple bat is outstanding.
        Assert.Equal(3, await player.Counted(TaskMainType.GetEquipCount));
        Assert.Equal(1, await player.Counted(TaskMainType.GetOutstandEquipCount));
        Assert.Equal(1, await player.Counted(TaskMainType.GetRelicsCount));
        Assert.Equal(7, await player.Counted(TaskMainType.GetGoldCount));
        Assert.Equal(0, await player.Counted(TaskMainType.GetGemCount)); // what he started with was not earned
    }

    [Fact]
    public async Task Bags_of_chance_are_opened_at_once_and_alike_for_one_seed()
    {
        await using var player = await Witness.Watch();
        await using var twin = await Witness.Watch();

        await Grant(player, new() { [Bundle] = 30, [ChooseGear] = 1 });
        await Grant(twin, new() { [Bundle] = 30, [ChooseGear] = 1 });

        // Chance decides which of the six things a bundle becomes, so only the sum is fixed: 30
        // bundles give 30 things.
        Assert.Equal(30, player.Rewards.Where(reward => reward.Key is >= 213001 and <= 213006).Sum(reward => reward.Value));
        // No bundle stays in the wallet, while the ChooseGear item is kept unopened.
        Assert.Equal((0, 1), (await player.Owned(Bundle), await player.Owned(ChooseGear)));
        Assert.Equal(twin.Rewards, player.Rewards);
    }

    [Fact]
    public async Task Hours_of_patrol_become_gold_with_the_bonus()
    {
        await using var player = await Witness.Watch(passed: 4);
        await player.Change<AdvertisementTotal>(track => track.Privilege.Add(55)); // a tenth more

        await Grant(player, new() { [PatrolHour] = 3 });

        // Multiplying before dividing drops a fraction once, at the end: a rate of 15 would give
        // 15 * 3 * 11 / 10 = 49.
        Assert.Equal(new() { [ItemIds.Gold] = Tables.Row<DRPatrol>(4).Display1 * 3 * 11 / 10 }, player.Rewards);
    }

    [Fact]
    public async Task Experience_raises_level_after_level_and_pays_each_without_showing_it()
    {
        await using var player = await Witness.Watch();
        var levels = Tables.All<DRPlayerLevel>().ToList();

        // Enough to use up the first two rows, which leads from level 1 to level 3 with 5 left
        // over.
        await Grant(player, new() { [ItemIds.Experience] = levels[0].Exp + levels[1].Exp + 5 });

        Assert.Equal((3, 5), (player.Totals["level"], player.Totals["202001"]));
        // A level's award is paid on reaching it, so rows 2 and 3 pay and the first row does not.
        Assert.Equal(levels[1].Award[ItemIds.Gold] + levels[2].Award[ItemIds.Gold], await player.Owned(ItemIds.Gold));
        Assert.Equal([ItemIds.Experience], player.Rewards.Keys);
        Assert.Equal(3, await player.Counted(TaskMainType.UserLevel, Period.Day));

        // Added to the 5 already there this exceeds an int, so the sum must not wrap; the player
        // ends at the last level with its Exp as the ceiling.
        await Grant(player, new() { [ItemIds.Experience] = int.MaxValue });
        Assert.Equal((levels[^1].Id, levels[^1].Exp), (player.Totals["level"], player.Totals["202001"]));
    }

    /// <summary>
    /// The first three rows ask for more than a new player has, the next two name ids that do not
    /// exist. The last two use known ids and fail on the count alone; int.MinValue has no positive
    /// counterpart in an int, so it is bad input and not a lack of gold.
    /// </summary>
    [Theory]
    [InlineData(ItemIds.Gold, -1, err.GoldNotEnough)]
    [InlineData(ItemIds.Diamonds, -100_000, err.GemNotEnough)]
    [InlineData(ItemIds.Crystals, -1, err.CostNotEnough)]
    [InlineData(299_999, 1, err.BadInput)]
    [InlineData(399_999, 1, err.BadInput)]
    [InlineData(Bundle, 1_000_000, err.BadInput)]
    [InlineData(ItemIds.Gold, int.MinValue, err.BadInput)]
    public async Task Nobody_pays_what_he_lacks_or_gets_what_does_not_exist(int id, int count, err refusal)
    {
        await using var player = await Start();

        Assert.Equal(refusal, await player.Try(CallNames.rpc_add_money, new Dictionary<int, int> { [id] = count }));
    }

    [Fact]
    public async Task Marks_follow_the_pieces_and_never_fall()
    {
        await using var player = await Witness.Watch();
        await player.Change(owner =>
        {
            // Five pieces in use and a sixth, of level 9, that is only owned: one short of a full
            // set.
            foreach (var id in (int[])[PurpleBat, 320102, 330102, 340102, 350102])
                owner.Inventory.Add(id).Use = 1;
            owner.Inventory.Add(360102).Lvl = 9;
        });
        // In the order of Marks: best quality in use 4, highest level in use 1, highest level
        // owned 9, and 0 for the whole set while a piece is missing.
        Assert.Equal((4, 1, 9, 0), await Marks());

        await player.Change(owner => owner.Inventory.All.Last().Use = 1);
        Assert.Equal((4, 9, 9, 2), await Marks());
        // Risen holds the kinds of the latest report. Best quality stayed at 4 and the highest
        // owned level at 9, so neither is among them.
        Assert.Equal([TaskMainType.UseEallquipLevel, TaskMainType.UseAllEquipMaxQuality, TaskMainType.UseEquipMaxLevel],
            (await player.Stored<WitnessNotes>()).Risen);

        await player.Call(CallNames.rpc_del_equip);
        Assert.Equal((4, 9, 9, 2), await Marks());

        async Task<(long, long, long, long)> Marks() => (
            await player.Counted(TaskMainType.UseEquipMaxQuality), await player.Counted(TaskMainType.UseEquipMaxLevel),
            await player.Counted(TaskMainType.EquipMaxLevel), await player.Counted(TaskMainType.UseAllEquipMaxQuality));
    }

    private static Task Grant(TestPlayer player, Dictionary<int, int> things) => player.Call(Witness.Granting, things);
}
