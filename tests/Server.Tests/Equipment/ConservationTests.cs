/*
 * Plays random equipment calls against a new player and compares what he owned before each call
 * with what he owns after it. AnyCall draws the call, Owned takes the snapshots, and Worth turns a
 * snapshot into totals that merging, lowering and levelling must not move. Supply fills up the bag
 * between comparisons, not within one. The seed fixes the dice, so each of the three cases draws
 * its own repeatable sequence.
 */
using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Equipment;

/// <summary>Nothing is made from nothing and nothing vanishes, whatever a player asks for.</summary>
public class ConservationTests
{
    private const int Steps = 1000;
    private const int FirstDrawing = 213001;

    private static readonly int[] Props = [212014, 212015, 212024, 212025];
    private static readonly int[] Items = [ItemIds.Gold, FirstDrawing, FirstDrawing + 1, .. Props];
    private static readonly int[] Families = [310100, 310200, 320100, 410100, 420100, 450100];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public async Task Bag_and_wallet_keep_their_worth(int seed)
    {
        var dice = new Random(seed);
        await using var player = await Start();
        var done = new HashSet<string>();
        var before = await Owned(player);
        for (var step = 0; step < Steps; step++)
        {
            if (before.Pieces.Count < 40)
            {
                // Supply adds worth, so the snapshot has to be taken anew; with the old one the
                // next comparison would count the gift as made from nothing.
                await player.Change(own => Supply(own, dice));
                before = await Owned(player);
            }

            var (call, request) = AnyCall(before.Pieces, dice);
            var refusal = await player.Try(call, request);
            var after = await Owned(player);

            Assert.Equal(Worth(before), Worth(after));
            // A charm has no DREquipment row, so its range is 1 to 1 and it must never gain a
            // level.
            Assert.All(after.Pieces, piece => Assert.InRange(piece.Lvl, 1, Tables.Find<DREquipment>(piece.Cid)?.MaxLevel ?? 1));
            var worn = after.Pieces.Where(piece => piece.Use != 0);
            // Gear is keyed by its part alone, so two worn weapons clash; charms share kind 0 and
            // are keyed by slot, so two in one slot clash.
            Assert.Distinct(worn.Select(piece => (KindOf(piece.Cid), IsGear(piece) ? 0 : piece.Use)));
            // A refused call must leave the same pieces in the same order and the same amounts,
            // which is stricter than equal worth.
            if (refusal is null)
                done.Add(call);
            else
                Assert.True(before.Pieces.SequenceEqual(after.Pieces) && before.Items.SequenceEqual(after.Items), $"{call} was refused");
            before = after;
        }

        Assert.Equal(8, done.Count); // every call has also succeeded
    }

    /// <summary>
    /// Adds twelve lots of three equal pieces, so that merges find materials. Family plus quality
    /// makes the id: 310100 + 4 is 310104. The repeated 4 and 7 make those qualities likelier.
    /// </summary>
    private static void Supply(Player player, Random dice)
    {
        player.Goods.Refund(ItemIds.Gold, 30_000);
        player.Goods.Refund(FirstDrawing + dice.Next(2), 40);
        player.Goods.Refund(Props[dice.Next(Props.Length)], 1);
        for (var i = 0; i < 12; i++)
            player.Goods.Refund(Families[dice.Next(Families.Length)] + dice.GetItems([1, 2, 3, 4, 4, 4, 6, 7, 7, 9, 11, 14, 15], 1)[0], 3);
    }

    /// <summary>Mostly with pieces that might do; now and then a foreign one, and often the same one twice.</summary>
    private static (string Call, object Request) AnyCall(List<InventoryEquip> pieces, Random dice)
    {
        var main = pieces[dice.Next(pieces.Count)];
        var uid = dice.Next(20) == 0 ? "99999999" : main.Uid;
        // A charm for which the dice show 1 falls through to the last case, because props replace
        // gear only. That last case also contains the main piece, which may thus be offered as its
        // own material.
        string[] likely = dice.Next(3) switch
        {
            0 => [.. pieces.Where(piece => KindOf(piece.Cid) == KindOf(main.Cid)).Select(piece => piece.Uid), "99999999"],
            1 when IsGear(main) => [.. Props.Select(prop => $"{prop}")],
            _ => [.. pieces.Where(piece => piece.Cid == main.Cid).Select(piece => piece.Uid)],
        };
        string[] merged = [uid, .. dice.GetItems(likely, dice.Next(1, 3))];
        // The arms are tried from the top, so their order sets the shares: 0 merges all, 1 to 19
        // raise a level, 20 to 26 lower it, 27 to 34 lower the grade, 35 to 44 wear, and 45 to 99
        // merge.
        return (dice.Next(100), IsGear(main)) switch
        {
            (0, _) => ((string)CallNames.rpc_onekey_merge_equip, (object)dice.Next(3, 5)),
            ( < 20, _) => (CallNames.rpc_up_level_equip, new[] { uid, $"{dice.Next(5) == 0}" }),
            ( < 27, _) => (CallNames.rpc_down_level_equip, uid),
            ( < 35, _) => (CallNames.rpc_down_grade_equip, uid),
            ( < 45, true) => (CallNames.rpc_use_equip, new WearRequest(uid, "")),
            ( < 45, false) => (CallNames.rpc_use_accessory, new Dictionary<string, int> { [uid] = dice.Next(7) }),
            (_, true) => (CallNames.rpc_merge_equip, merged),
            (_, false) => (CallNames.rpc_merge_accessory, merged),
        };
    }

    /// <summary>Gold, drawings, and for each slot and each family of charms the white pieces that it would take to make it all.</summary>
    private static SortedDictionary<int, long> Worth((List<InventoryEquip> Pieces, long[] Items) owned)
    {
        var worth = new SortedDictionary<int, long>();
        foreach (var (item, count) in Items.Select(Tables.Row<DRItem>).Zip(owned.Items))
        {
            // A prop counts under its part as the white pieces it replaces, so getting props back
            // for materials moves no total.
            if (Props.Contains(item.Id))
                Add(item.Part, count * Whites(item.QualityLevel, isGear: true));
            else
                Add(item.Id, count);
        }

        foreach (var piece in owned.Pieces)
        {
            // Gear can merge across families of one part and is summed by part. Charms are summed
            // by family under a negative key that meets no part or item id: 410103 gives key -4101
            // and quality 3.
            Add(IsGear(piece) ? KindOf(piece.Cid) : -piece.Cid / 100, Whites(piece.Cid % 100, IsGear(piece)));
            // A piece at level 3 has paid the first two rows, and one at level 1 none.
            foreach (var paid in Tables.All<DREquipUpgradeCfg>().Take(piece.Lvl - 1))
            {
                Add(ItemIds.Gold, paid.UpGold);
                Add(FirstDrawing - 1 + KindOf(piece.Cid), paid.UpDrawing);
            }
        }

        return worth;

        void Add(int kind, long amount) => worth[kind] = worth.GetValueOrDefault(kind) + amount;
    }

    private static long Whites(int qualityLevel, bool isGear)
    {
        if (qualityLevel == 1)
            return 1;
        // Row n - 1 tells what raises quality n - 1 to n, as a quality followed by a count. With
        // two more white pieces for the first step, quality 2 is worth 1 + 2 * 1 = 3.
        var step = Tables.Row<DREquipComposite>(qualityLevel - 1);
        List<int> materials = isGear ? [.. step.SameEquip, .. step.AnyEquip] : Tables.Row<DRAccessoryComposite>(step.Id).SameAccessory;
        var main = Whites(step.Id, isGear);
        return main + materials[1] * (materials[0] == step.Id ? main : Whites(materials[0], isGear));
    }

    private static bool IsGear(InventoryEquip piece) => ItemIds.IsEquipment(piece.Cid);

    /// <summary>The part of gear; 0 for all charms.</summary>
    private static int KindOf(int id) => Tables.Find<DREquipment>(id)?.Part ?? 0;

    /// <summary>
    /// The amounts stand in the order of Items, which Worth relies on when it zips the two.
    /// </summary>
    private static Task<(List<InventoryEquip> Pieces, long[] Items)> Owned(TestPlayer player) =>
        player.Read(own => (own.Inventory.All.ToList(), Array.ConvertAll(Items, item => own.Wallet[item])));
}
