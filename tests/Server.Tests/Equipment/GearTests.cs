/*
 * Checks single equipment calls with small, hand-made bags: wearing, levelling, lowering, merging
 * and placing charms. Owning starts a player and gives him the listed pieces in order, so that
 * Uid(1) is the first of them and Pieces returns them in that same order. A test then sends one or
 * more calls and looks at the refusal, the pieces and the wallet. Refused calls are checked for
 * what they leave behind as well as for their code.
 */
using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Equipment;

public class GearTests
{
    private const int Bat = 310101;
    private const int Dagger = 310201;
    private const int Medal = 320101;
    private const int Ring = 410101;
    private const int Clover = 420101;
    private const int Feather = 450101;
    private const int WeaponDrawing = 213001;
    private const int PurpleWeaponProp = 212014;
    private const int GoldenWeaponProp = 212015;

    [Fact]
    public async Task One_piece_is_worn_in_each_slot()
    {
        await using var player = await Owning(Bat, Dagger, Medal, Ring);

        // The dagger goes on last and pushes the bat out of the slot they share, while the medal
        // has another slot and stays.
        foreach (var piece in (int[])[1, 3, 2])
            await player.Call(CallNames.rpc_use_equip, new WearRequest(Uid(piece), ""));
        Assert.Equal([0, 1, 1, 0], (await Pieces(player)).Select(piece => piece.Use));

        // The first argument names the piece to put on and the second the one to take off; an
        // empty text leaves that half out.
        await player.Call(CallNames.rpc_use_equip, new WearRequest("", Uid(3)));
        // Piece 4 is a ring, which this call does not wear. The dagger named for taking off must
        // stay on, so the request is refused as a whole.
        Assert.Equal(err.BadInput, await player.Try(CallNames.rpc_use_equip, new WearRequest(Uid(4), Uid(2))));
        Assert.Equal([0, 1, 0, 0], (await Pieces(player)).Select(piece => piece.Use));
    }

    /// <summary>
    /// The first three levels cost 110, 160 and 220 gold and a drawing each. "True" goes on while
    /// both last: 500 gold pays 490 for level 4 and leaves 10, but with two drawings it stops at
    /// level 3 and leaves 230. It is refused only if it cannot pay even the first level.
    /// </summary>
    [Theory]
    [InlineData("False", 110, 1, null, 2, 0)]
    [InlineData("False", 109, 1, err.GoldNotEnough, 1, 109)]
    [InlineData("True", 110, 0, err.CostNotEnough, 1, 110)]
    [InlineData("False", 500, 9, null, 2, 390)]
    [InlineData("True", 500, 9, null, 4, 10)]
    [InlineData("True", 500, 2, null, 3, 230)]
    [InlineData("yes", 500, 9, err.BadInput, 1, 500)]
    public async Task Levels_cost_gold_and_drawings(string auto, int gold, int drawings, err? refusal, int level, int goldLeft)
    {
        await using var player = await Owning(Bat);
        await player.Set(ItemIds.Gold, gold);
        await player.Set(WeaponDrawing, drawings);

        Assert.Equal(refusal, await player.Try(CallNames.rpc_up_level_equip, new[] { Uid(1), auto }));

        Assert.Equal((level, goldLeft), ((await Pieces(player))[0].Lvl, await player.Owned(ItemIds.Gold)));
        // The task counts levels gained, not calls: an automatic rise from 1 to 4 counts three.
        Assert.Equal(level - 1, await player.Counted(TaskMainType.UpLevelEquipCount));
    }

    [Fact]
    public async Task Levels_end_at_the_top_of_the_quality()
    {
        await using var player = await Owning(Bat);
        await player.Set(ItemIds.Gold, 1_000_000);
        await player.Set(WeaponDrawing, 1000);

        // Gold and drawings are ample here, so only the top level of a white piece can stop the
        // automatic rise. One more call is refused instead of doing nothing.
        Assert.Equal(10, (await player.Call(CallNames.rpc_up_level_equip, new[] { Uid(1), "True" })).Lvl);
        Assert.Equal(err.NotAllowed, await player.Try(CallNames.rpc_up_level_equip, new[] { Uid(1), "False" }));
    }

    /// <summary>
    /// A piece falls to the first step of its colour, 310106 to 310104 and 310109 to 310107, and
    /// each material put in since then comes back as one prop. A piece already on that first step
    /// has nothing to give back.
    /// </summary>
    [Theory]
    [InlineData(310106, null, 310104, 2, 0)]
    [InlineData(310109, null, 310107, 2, 1)] // the first step above golden takes purple materials
    [InlineData(310107, err.NotAllowed, 310107, 0, 0)]
    [InlineData(310103, err.NotAllowed, 310103, 0, 0)]
    public async Task Lowering_gives_back_a_prop_for_each_material(int id, err? refusal, int becomes, int purple, int golden)
    {
        await using var player = await Owning(id);

        Assert.Equal(refusal, await player.Try(CallNames.rpc_down_grade_equip, Uid(1)));

        Assert.Equal(becomes, (await Pieces(player))[0].Cid);
        Assert.Equal((purple, golden), (await player.Owned(PurpleWeaponProp), await player.Owned(GoldenWeaponProp)));
    }

    /// <summary>
    /// The numbers in the second list are positions in the first, and those above 100 are item ids;
    /// the main piece comes first. White pieces need two more of the same id, while purple ones
    /// also take another family of the same part, as 310104 takes 310204 but not 320104. Naming a
    /// piece twice, or the main piece as material, is bad input.
    /// </summary>
    [Theory]
    [InlineData(new[] { Bat, Bat, Bat }, new[] { 1, 2, 3 }, null)]
    [InlineData(new[] { Bat, Bat, Bat }, new[] { 1, 2 }, err.BadInput)]
    [InlineData(new[] { Bat, Bat, Bat }, new[] { 1, 2, 2 }, err.BadInput)]
    [InlineData(new[] { Bat, Bat, Bat }, new[] { 1, 2, 1 }, err.BadInput)]
    [InlineData(new[] { Bat, Bat, Dagger }, new[] { 1, 2, 3 }, err.BadInput)]
    [InlineData(new[] { 310103, 310103 }, new[] { 1, 2, PurpleWeaponProp }, err.BadInput)]
    [InlineData(new[] { 310104, 310204 }, new[] { 1, 2 }, null)]
    [InlineData(new[] { 310104, 310205 }, new[] { 1, 2 }, err.BadInput)]
    [InlineData(new[] { 310104, 320104 }, new[] { 1, 2 }, err.BadInput)]
    [InlineData(new[] { 310106, 310204 }, new[] { 1, PurpleWeaponProp, 2 }, null)]
    [InlineData(new[] { 310106 }, new[] { 1, PurpleWeaponProp, PurpleWeaponProp }, err.CostNotEnough)]
    [InlineData(new[] { 310108 }, new[] { 1, PurpleWeaponProp }, err.BadInput)]
    [InlineData(new[] { 310115, 310107 }, new[] { 1, 2 }, err.NotAllowed)]
    [InlineData(new[] { Ring, Ring, Ring }, new[] { 1, 2, 3 }, err.BadInput)]
    public async Task A_merge_takes_exactly_its_materials(int[] owned, int[] named, err? refusal)
    {
        // One prop is given on top of the listed pieces, so the case that names two of them fails
        // for want of the second.
        await using var player = await Owning([.. owned, PurpleWeaponProp]);

        Assert.Equal(refusal, await player.Try(CallNames.rpc_merge_equip, named.Select(name => name > 100 ? $"{name}" : Uid(name))));

        // In the cases that succeed, the pieces named are all there are, so only the main one may
        // remain, one quality higher.
        Assert.Equal(refusal is null ? [owned[0] + 1] : owned, (await Pieces(player)).Select(piece => piece.Cid));
    }

    [Fact]
    public async Task The_main_piece_keeps_its_level_and_is_worn_for_a_material_whose_levels_come_back()
    {
        await using var player = await Owning(Bat, Bat, Bat);
        // The third piece is both worn and levelled, and it is about to be used up as a material.
        await player.Change(own => (own.Inventory[Uid(1)].Lvl, own.Inventory[Uid(3)].Lvl, own.Inventory[Uid(3)].Use) = (5, 3, 1));

        var reply = await player.Call(CallNames.rpc_merge_equip, new[] { Uid(1), Uid(2), Uid(3) });

        // The main piece keeps its own level 5 and takes over the slot of the material that was
        // worn.
        Assert.Equal([new InventoryEquip { Uid = Uid(1), Cid = Bat + 1, Lvl = 5, Use = 1 }], reply.Equips);
        // Level 3 had cost 110 + 160 = 270 gold and two drawings, and this comes back when the
        // piece is used up.
        Assert.Equal((270, 2), (reply.ChangeWallets[$"{ItemIds.Gold}"], reply.ChangeWallets[$"{WeaponDrawing}"]));
        // The pushed notice lists the used pieces too, with level 0 as the sign that they are
        // gone.
        Assert.Equal([0, 0, 5], player.Pushed<InventoryEquip>(GameNoticeCode.EquipUpdate).Select(piece => piece.Lvl).Order());
    }

    [Theory]
    [InlineData(Merges.AllGear, Bat, TaskMainType.MergeEquipCount)]
    [InlineData(Merges.AllCharms, Ring, TaskMainType.MergeRelicsCount)]
    public async Task Merging_all_goes_on_up_to_purple_and_keeps_what_is_worn(int kind, int id, TaskMainType counter)
    {
        // Of 28 white pieces 27 are used, in 9 + 3 + 1 = 13 merges, which gives one purple piece
        // beside the two already there and leaves one white.
        await using var player = await Owning([.. Enumerable.Repeat(id, 28), id + 3, id + 3]);
        await player.Change(own => own.Inventory[Uid(28)].Use = 1);

        var reply = await player.Call(CallNames.rpc_onekey_merge_equip, kind);

        // The worn piece was the last one given, yet it must be the one that survives the merges.
        // The reply lists the end result and not the steps between.
        Assert.Equal([new InventoryEquip { Uid = Uid(28), Cid = id + 3, Lvl = 1, Use = 1 }], reply.Equips);
        Assert.Equal((1, 3, 13), (await player.Owned(id), await player.Owned(id + 3), await player.Counted(counter)));
        // The three purple pieces stay as they are, and a call that finds nothing to merge
        // succeeds with an empty list.
        Assert.Empty((await player.Call(CallNames.rpc_onekey_merge_equip, kind)).Equips);
    }

    /// <summary>
    /// Charms are named by position: 1 and 2 are rings, 3 the clover, 4 the feather and 5 a bat,
    /// which is no charm at all. Ring 1 already sits in slot 1, so putting it there again is
    /// allowed.
    /// </summary>
    [Theory]
    [InlineData(3, 2, null)]
    [InlineData(4, 4, null)]
    [InlineData(1, 1, null)]
    [InlineData(3, 1, err.NotAllowed)] // the slot is taken
    [InlineData(2, 2, err.NotAllowed)] // a second ring
    [InlineData(4, 2, err.NotAllowed)] // health in a slot for attack
    [InlineData(3, 7, err.BadInput)]
    [InlineData(3, -1, err.BadInput)]
    [InlineData(5, 2, err.BadInput)]
    public async Task A_charm_needs_a_free_slot_of_its_type_and_no_kin_beside_it(int charm, int slot, err? refusal)
    {
        await using var player = await Owning(Ring, Ring + 1, Clover, Feather, Bat);
        await player.Call(CallNames.rpc_use_accessory, new Dictionary<string, int> { [Uid(1)] = 1 });

        Assert.Equal(refusal, await player.Try(CallNames.rpc_use_accessory, new Dictionary<string, int> { [Uid(charm)] = slot }));

        // None of the refused cases names ring 1, so the refused piece was not worn before and
        // must still show 0.
        Assert.Equal(refusal is null ? slot : 0, (await Pieces(player))[charm - 1].Use);
    }

    private static Task<List<InventoryEquip>> Pieces(TestPlayer player) => player.Read(own => own.Inventory.All.ToList());

    /// <summary>
    /// The caller owns the player and has to dispose of him. The ids are given one at a time,
    /// because their order decides the numbers that Uid takes.
    /// </summary>
    private static async Task<TestPlayer> Owning(params int[] ids)
    {
        var player = await Start();
        await player.Change(own => Array.ForEach(ids, id => own.Goods.Refund(id, 1)));
        return player;
    }
}
