/*
 * Collects the names under which the game stores what a player has and compares them with
 * stored-names.txt in both directions: a listed name that is gone fails the test, and so does a
 * new one that is not listed. Names gathers them from a game played for the purpose (Places) and,
 * by reflection, from the stored types (NamesIn and MembersOf), walking down from each type into
 * the types of its members.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using System.Text.RegularExpressions;
using Gloamfield.Client.Net;
using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Records;
using Google.Protobuf;

namespace Gloamfield.Client.Tests.Framework;

/// <summary>
/// What players have is stored under names of classes and fields. What lies under a name that the code no longer has is passed over, so
/// whoever renames a field empties it for everybody who plays already.
/// </summary>
public class StoredNameTests
{
    private const string List = "tests/Client.Tests/Framework/stored-names.txt";

    /// <summary>
    /// Counts public fields too, which the serializer passes over by default.
    /// </summary>
    private static readonly JsonSerializerOptions Form = new(JsonSerializerOptions.Default) { IncludeFields = true };

    [Fact]
    public void What_players_have_is_found_under_its_old_names()
    {
        var file = Path.Combine(Repository.Root, List);
        var (listed, names) = (File.ReadAllLines(file), Names());
        // Only adds: the union keeps names that are lost, so these still fail below and have to be
        // taken out by hand. The ordinal order is the same on each machine.
        if (Environment.GetEnvironmentVariable("NEW_NAMES") == "1")
            File.WriteAllLines(file, listed = [.. listed.Union(names).Order(StringComparer.Ordinal)]);

        var (lost, added) = (string.Join("\n  ", listed.Except(names)), string.Join("\n  ", names.Except(listed)));
        Assert.True(lost == "", $"""
            Players have something stored under these names, and the game no longer looks there:
              {lost}
            Keep the old names, or carry over what lies under them. Once that is done, or if no player can have any of it yet, take them
            out of {List}.
            """);
        Assert.True(added == "", $"""
            From now on players will have something stored under these names, so they can't be changed later:
              {added}
            If they are good, add them to {List}: NEW_NAMES=1 ./test {nameof(StoredNameTests)}
            """);
    }

    private static HashSet<string> Names()
    {
        var states = States();
        // A set, since several ways can lead to the same name, as with an enum that is the key of
        // two maps. The prefixes keep equal member names of different types apart.
        return
        [
            .. Places(states),
            .. states.Append(typeof(InventoryEquip)).SelectMany(static state => NamesIn(state, state.Name)),
            .. NamesIn(typeof(ServerStorageData), "ServerStorageDataKey"),
            .. NamesIn(typeof(FunctionDataObject), "ClientFunction"),
            .. NamesIn(typeof(GuideDataObject), "ClientGuide"),
            .. NamesIn(typeof(GlobalComponent.MaiDianStorage), "MaiDianFunction"),
            .. NamesIn(typeof(SaveData), "gameData"),
            .. Enum.GetNames<Const.LocalSettingKey>().Select(static key => $"settings.{key}"),
            .. typeof(GameConstants).GetFields().Select(static key => $"settings.{key.GetRawConstantValue()}"),
        ];
    }

    /// <summary>The parts of a player's state: whatever the server's code has a Get or an owner for.</summary>
    private static List<Type> States()
    {
        // Reads the types out of the source text: the name between the angle brackets after Get,
        // State or Activity is taken. Types are then matched by this short name alone, in the
        // assemblies of Player and UserInfo.
        var code = Directory.GetFiles(Path.Combine(Repository.Root, "src/Server"), "*.cs", SearchOption.AllDirectories);
        var named = code.SelectMany(static file => Regex.Matches(File.ReadAllText(file), @"(?:Get|State|Activity)<(\w+)>"))
            .Select(static found => found.Groups[1].Value).ToHashSet();
        return [.. new[] { typeof(Player), typeof(UserInfo) }.SelectMany(static type => type.Assembly.GetTypes()).Where(IsNamed)];

        bool IsNamed(Type type) => named.Contains(type.Name);
    }

    /// <summary>Where the server keeps it all, for a player who has something of everything.</summary>
    private static List<string> Places(List<Type> states)
    {
        List<string> places = [];
        using var game = new TestGame();
        game.Give(310101);
        game.Global.SaveServerSotrageData();
        game.Global.SaveFuncIds();
        game.Global.SaveGuideIds();
        game.Global.SaveMaidian();
        game.Settle();
        // Called for its effect, not its result: each state has to exist in the player before the
        // next line lists what is stored.
        game.ChangePlayer(player => states.ForEach(state =>
            typeof(Player).GetMethod(nameof(Player.Get))!.MakeGenericMethod(state).Invoke(player, [])));
        game.ChangePlayer(player => places = player.Objects.Everything().ConvertAll(static stored => $"{stored.Collection}/{stored.Key}"));
        return places;
    }

    private static IEnumerable<string> NamesIn(Type type, string place)
    {
        // The container has no name of its own to store, so a map of enum keys to numbers gives
        // just the names of the keys.
        if (type.IsGenericType) // a list or a map
            return type.GetGenericArguments().SelectMany(held => NamesIn(held, place));
        if (type.IsEnum) // the keys of a map, each stored by its name
            return type.GetEnumNames().Select(name => $"{type.Name}.{name}");
        if (type.Namespace?.StartsWith(nameof(Gloamfield)) != true)
            return [];
        // The member itself, then what lies in it: gameData.fightData comes before
        // gameData.fightData.LevelID.
        return MembersOf(type).SelectMany(member => NamesIn(member.Type, $"{place}.{member.Name}").Prepend($"{place}.{member.Name}"));
    }

    /// <summary>
    /// For Protocol Buffers messages the descriptor tells the JSON names; for other types the JSON
    /// serializer tells which properties and fields it handles.
    /// </summary>
    private static IEnumerable<(string Name, Type Type)> MembersOf(Type type) => type.IsAssignableTo(typeof(IMessage))
        ? ((IMessage)Activator.CreateInstance(type)!).Descriptor.Fields.InDeclarationOrder()
            .Select(field => (field.JsonName, type.GetProperty(field.PropertyName)!.PropertyType))
        : Form.GetTypeInfo(type).Properties.Where(IsReadBack)
            .Select(static member => (member.Name, member.PropertyType));

    private static bool IsReadBack(JsonPropertyInfo member)
    {
        if (member.Set != null || member.PropertyType.IsGenericType) // lists and maps need no setter
            return true;
        // CanWrite is true for a private setter as well, while Set is null then: that pair marks
        // the mistake.
        Assert.False(member.AttributeProvider is PropertyInfo { CanWrite: true },
            $"{member.DeclaringType.Name}.{member.Name} is stored but never read back: its setter has to be public.");
        return false; // worked out from others
    }
}
