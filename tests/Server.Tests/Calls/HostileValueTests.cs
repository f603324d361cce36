/*
 * Fires random but well-formed requests at the calls open to ordinary players, and watches what
 * the player owns. Prepare makes the player rich and collects real ids and texts; Make then builds
 * requests by reflection from the type that each call takes. TryAll sends every request over and
 * over for as long as IsGain reports something for nothing, first at once and then 45 days later.
 * Prepare has to run before Make, which draws on the lists it fills.
 */
using System.Collections;
using Google.Protobuf;

namespace Gloamfield.Server.Tests.Calls;

/// <summary>
/// Every call gets requests of its own form, filled with what a cheat would try: negative and huge numbers, the ids of real rows that
/// he has not earned, pieces that he does not own, and the same piece twice; and all of it again when his offers, events and letters
/// have run out. Whoever adds a call has it tried here.
/// </summary>
public sealed class HostileValueTests
{
    private const int RequestsPerCall = 60;
    private const int MostRepeats = 40; // more than any reward may be claimed in a day

    /// <summary>
    /// The 1 is listed twice and so comes up twice as often as the others.
    /// </summary>
    private static readonly int[] Extremes = [0, 1, 1, 2, 3, 10, -1, -1000, int.MinValue, int.MaxValue, 1_000_000];

    /// <summary>
    /// The fixed seed makes a failure repeatable, since xUnit builds a new instance for each case.
    /// Prepare draws from it too, so a change there also changes the requests.
    /// </summary>
    private readonly Random _random = new(1);
    private int[] _ids = [];
    private string[] _texts = [];

    /// <summary>
    /// Only the names are handed to xUnit; the test looks the call itself up again.
    /// </summary>
    public static TheoryData<string> Calls => [.. AllCalls.Keys];

    /// <summary>
    /// Calls for testers are left out. Two calls of the same name would make ToDictionary throw.
    /// </summary>
    private static Dictionary<string, Call> AllCalls => typeof(CallNames).GetFields().Select(static entry => (Call)entry.GetValue(null)!)
        .Append(ServerProtocol.StorageWrite).Where(static call => !call.ForTesters).ToDictionary(static call => call.Name);

    [Theory]
    [MemberData(nameof(Calls))]
    public async Task A_refusal_changes_nothing_and_nothing_is_given_without_end(string call)
    {
        await using var player = await TestPlayer.Start(passed: 9);
        await Prepare(player);
        // The first type argument of a call is the form of its request.
        var form = AllCalls[call].GetType().GetGenericArguments()[0];
        // Written out as text first, so that Distinct can drop equal requests; a call that takes
        // Nothing keeps a single one. ToList fixes the set, so that both rounds send the same
        // requests.
        var requests = Enumerable.Range(0, RequestsPerCall).Select(_ => Payload.Write(Make(form))).Distinct().ToList();

        await TryAll();
        await player.Wait(days: 45);
        // Credits the energy that came back while waiting, which could otherwise pass for a gain
        // of the first request tried.
        await player.Call(CallNames.rpc_get_energe_info);
        await TryAll();

        async Task TryAll()
        {
            foreach (var request in requests)
            {
                var gains = 0;
                // Up to 39 gains in a row from one request are accepted and the 40th fails. The
                // loop ends at a refusal, or at a call that gives nothing or takes something.
                while (await IsGain(player, call, request))
                    Assert.True(++gains < MostRepeats, $"{call} {request} gives again and again, for nothing");
            }
        }
    }

    /// <summary>Makes the call, and tells whether the player has more of something and less of nothing.</summary>
    private static async Task<bool> IsGain(TestPlayer player, string call, string request)
    {
        var (before, owned) = (await Stored(player), await Owned(player));
        if (await player.Try(call, request) is { } refusal)
        {
            // SystemError stands for a fault in the server, not for a proper refusal, so it fails
            // the test with the last logged problem.
            Assert.False(refusal == err.SystemError, $"{call} {request}: {player.Server.Problems.LastOrDefault()}");
            Assert.Equal(before, await Stored(player));
            return false;
        }

        var now = await Owned(player);
        Assert.DoesNotContain(now, static amount => amount.Value < 0);
        // A purchase is no gain: gold may rise, but diamonds fall. An item that is gone from the
        // new count reads as 0 and so counts as less.
        return now.Any(amount => amount.Value > owned.GetValueOrDefault(amount.Key))
            && owned.All(amount => amount.Value <= now.GetValueOrDefault(amount.Key));
    }

    private static Task<string> Stored(TestPlayer player) => player.Read(static self => string.Join('\n', self.Objects.Everything()));

    private static Task<Dictionary<string, long>> Owned(TestPlayer player) => player.Read(static self =>
    {
        var owned = WireJson.Read<Dictionary<string, long>>(self.Wallet.ToString());
        // A piece adds its level under its Cid, so two of one kind at levels 1 and 3 count as 4. A
        // new piece and a raised level thus both show as more.
        foreach (var piece in self.Inventory.All)
            owned[$"{piece.Cid}"] = owned.GetValueOrDefault($"{piece.Cid}") + piece.Lvl;
        return owned;
    });

    private async Task Prepare(TestPlayer player)
    {
        (int, int)[] wealth = [(ItemIds.Gold, 1_000_000), (ItemIds.Diamonds, 100_000), (213001, 500), (310101, 4), (410104, 3)];
        // Enough to pay with, so that requests get past the price to the checks behind it.
        foreach (var (id, count) in wealth)
            await player.Give(id, count);
        // Starts a real run, so that its seed can be among the texts tried.
        var run = await player.Call(CallNames.RpcLevelStart, 1);
        await player.Wait(hours: 1);
        await player.Call(CallNames.rpc_get_energe_info);

        var tables = TestPlayer.Tables;
        IEnumerable<GameDataRowBase>[] rows =
        [
            tables.All<DRShop>(), tables.All<DRTask>(), tables.All<DRLevel>(), tables.All<DRItem>(), tables.All<DRActivity>(),
            tables.All<DRGiftBag>(), tables.All<DRLimitGift>(), tables.All<DRSevenDays>(), tables.All<DRBattlePass>(),
            tables.All<DRPet>(), tables.All<DRPetGuise>(), tables.All<DREvolved>(), tables.All<DRFund>(), tables.All<DRAdCumulative>(),
        ];
        // Takes eight ids from each table, perhaps the same one twice, so a long table does not
        // crowd out a short one: 14 tables give 112 ids.
        _ids = [.. rows.SelectMany(table => _random.GetItems([.. table.Select(static row => row.Id)], 8))];
        var uids = await player.Read(static self => self.Inventory.All.Select(static piece => piece.Uid).ToList());
        _texts = [.. uids, "99999999", run.Seed, "", "-1", "1", "3", "True", "gem", "ad", "time", "FollowUs:1", new string('9', 400)];
    }

    private int Number() => _random.Next(2) == 0 ? Extremes[_random.Next(Extremes.Length)] : _ids[_random.Next(_ids.Length)];

    /// <summary>
    /// Builds a random value of the given type, calling itself for the parts. The order of the
    /// checks matters: bool is a primitive too and has to be caught before the numbers.
    /// </summary>
    private object Make(Type type)
    {
        if (type == typeof(Nothing))
            return Nothing.Here;
        if (type == typeof(string))
            return _random.Next(4) == 0 ? $"{Number()}" : _texts[_random.Next(_texts.Length)];
        if (type == typeof(bool))
            return _random.Next(2) == 0;
        // One time in eight the value is -1, whether or not the enum has such a member.
        if (type.IsEnum)
            return _random.Next(8) == 0
                ? Enum.ToObject(type, -1)
                : Enum.GetValues(type).GetValue(_random.Next(Enum.GetValues(type).Length))!;
        // ChangeType throws when the number does not fit, so a request form needs numbers wide
        // enough for the whole range of int.
        if (type.IsPrimitive)
            return Convert.ChangeType(Number(), type);
        if (type.IsArray)
            return (string[])[.. Enumerable.Range(0, _random.Next(5)).Select(_ => (string)Make(typeof(string)))];
        if (type.IsAssignableTo(typeof(IMessage)))
            return Fill((IMessage)Activator.CreateInstance(type)!);
        if (type.IsGenericType)
            return FillCollection(Activator.CreateInstance(type)!);
        // What remains is taken for a record with exactly one public constructor; Single throws
        // for any other type.
        var constructor = type.GetConstructors().Single();
        return constructor.Invoke([.. constructor.GetParameters().Select(parameter => Make(parameter.ParameterType))]);
    }

    private IMessage Fill(IMessage message)
    {
        foreach (var field in message.Descriptor.Fields.InDeclarationOrder())
        {
            // Repeated fields, maps among them, have no setter, so their existing collection is
            // filled in place.
            if (field.IsRepeated)
                FillCollection(field.Accessor.GetValue(message));
            else
                field.Accessor.SetValue(message, Make(message.GetType().GetProperty(field.PropertyName)!.PropertyType));
        }

        return message;
    }

    private object FillCollection(object collection)
    {
        var parts = collection.GetType().GetGenericArguments();
        for (var count = _random.Next(4); count > 0; count--)
        {
            // Setting by key lets the same random key come twice, where Add would throw; the map
            // then ends up with fewer entries.
            if (collection is IDictionary map)
                map[Make(parts[0])] = Make(parts[1]);
            else
                ((IList)collection).Add(Make(parts[0]));
        }

        return collection;
    }
}
