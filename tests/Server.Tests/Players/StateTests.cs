/*
 * Checks the rules that a player's stored state keeps: how it begins, that one owner answers for
 * each type, that reading calls leave it alone, and what happens to records that cannot be read.
 * Damage is made by writing raw text into the player's objects, and is then looked for in replies,
 * in the server's Problems and among the objects put aside. The last test covers which functions
 * are open at a given progress.
 */
using Gloamfield.Server.Storage;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Tests.Players;

public class StateTests
{
    [Fact]
    public async Task A_state_begins_as_its_owner_says_whoever_asks_first()
    {
        await using var player = await Witness.Watch();

        // This word matches no named deed in Witness, so the call merely reads several states, the
        // roles among them. It comes first so that the roles are created by a reader other than
        // their own feature.
        await player.Call(Witness.Reading, "everything");

        var heroes = await player.Call(CallNames.RpcRoleAction, new ReqRoleAction { Action = InventoryAction.RoleGet });
        Assert.Equal(1, heroes.List.Single(hero => hero.Battle).RoleId);
    }

    [Fact]
    public void No_state_has_two_owners()
    {
        // The owners are made without running a constructor, so their Type must not depend on
        // anything a constructor sets.
        var owned = typeof(IState).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(IState)) && !type.IsAbstract)
            .Select(owner => ((IState)System.Runtime.CompilerServices.RuntimeHelpers.GetUninitializedObject(owner)).Type.Name);

        // Names are compared rather than types, because a state is stored under its type's name
        // and two of the same name would share a record.
        Assert.Distinct(owned);
    }

    [Theory]
    [InlineData("gold")]
    [InlineData("state")]
    [InlineData("new state")]
    [InlineData("piece")]
    [InlineData("no piece")]
    public async Task A_call_that_reads_can_change_nothing(string what)
    {
        await using var player = await Witness.Watch();
        // The deeds on a piece take the first one in the inventory, so there has to be one.
        await player.Give(310101);

        Assert.Equal(err.SystemError, await player.Try(Witness.Reading, what));

        // RemoveAll returns how many it took out, so this both counts the complaint and clears it.
        Assert.Equal(1, player.Server.Problems.RemoveAll(problem => problem.Contains("OnlyReads")));
        // Read after the failed call: no gold, no talent, and the one piece still there at level
        // 1.
        Assert.Equal((0, 0, 1),
            await player.Read(hero => (hero.Wallet[ItemIds.Gold], hero.Get<EvolveData>().Commons, hero.Inventory.All.Single().Lvl)));
    }

    /// <summary>
    /// An unknown field is ignored and the rest kept. Text that is cut short, of the wrong type or
    /// empty counts as damaged, and the state begins anew at 0.
    /// </summary>
    [Theory]
    [InlineData("""{ "commons": 4, "since": "an older game" }""", 4, 0)]
    [InlineData("""{ "commons": 4""", 0, 1)]
    [InlineData("""{ "commons": "many" }""", 0, 1)]
    [InlineData("", 0, 1)]
    public async Task A_stored_record_is_read_leniently_or_put_aside(string stored, int talents, int complaints)
    {
        await using var player = await TestPlayer.Start();
        await player.Change(hero => hero.Objects.Write(Player.UserCollection, nameof(EvolveData), stored));

        Assert.Equal(talents, (await player.Call(CallNames.rpc_get_evolve)).Commons);
        // Asked twice on purpose: the second call must give the same answer without a second
        // complaint.
        Assert.Equal(talents, (await player.Call(CallNames.rpc_get_evolve)).Commons);

        Assert.Equal(complaints, player.Server.Problems.RemoveAll(problem => problem.Contains("put aside")));
        // The damaged text is kept word for word under its collection and key; for a readable
        // record the fallback shows that nothing was put aside.
        Assert.Equal(complaints > 0 ? stored : "nothing",
            await player.Read(hero => hero.Objects.Get(StoredObjects.DamagedCollection, "user/EvolveData", () => "nothing")));
    }

    [Fact]
    public async Task A_damaged_piece_is_left_out_of_the_listing()
    {
        await using var player = await TestPlayer.Start();
        await player.Give(310101, count: 2);
        // A lone brace is unreadable JSON; it replaces the first of the two pieces, and the
        // listing must go on to the second.
        await player.Change(hero => hero.Objects.Write(Inventory.Collection, "00000001", "{"));

        var listing = await player.Device.SendAsync(HttpMethod.Get,
            $"{ServerProtocol.Storage}{Inventory.Collection}?owner={player.Device.User}&limit=100");

        Assert.Equal("00000002", Assert.Single(WireJson.Read<StoragePage>(listing.Text).Objects).Key);
        Assert.Equal(1, player.Server.Problems.RemoveAll(problem => problem.Contains("put aside")));
    }

    /// <summary>
    /// Shop opens after 1 passed level and Talent after 2. Equip and Accessory follow what is
    /// owned: a ring does not open Equip even with 5 levels passed, and a bat opens it with none.
    /// </summary>
    [Theory]
    [InlineData(Function.Shop, 0, 0, false)]
    [InlineData(Function.Shop, 1, 0, true)]
    [InlineData(Function.Talent, 1, 0, false)]
    [InlineData(Function.Talent, 2, 0, true)]
    [InlineData(Function.Equip, 5, 410101, false)]
    [InlineData(Function.Equip, 0, 310101, true)]
    [InlineData(Function.Accessory, 0, 410101, true)]
    [InlineData(Function.Resurrection, 0, 0, true)]
    public async Task Functions_open_with_the_players_progress(Function function, int passed, int owned, bool open)
    {
        await using var player = await TestPlayer.Start(passed);
        if (owned > 0)
            await player.Give(owned, 1);

        Assert.Equal(open, await player.Read(hero => hero.IsOpen(function)));
    }
}
