/*
 * Holds the JSON of the protobuf messages to exact texts, spaces included. Texts pairs messages
 * with their writing and is checked in both directions; the other tests cover reading alone:
 * spellings that are allowed, texts that are refused, and the order of maps.
 */
using Gloamfield.Shared.Schema;
using Google.Protobuf;

namespace Gloamfield.Shared.Tests.Schema;

/// <summary>The texts that travel between game and server, byte for byte.</summary>
public class MessageJsonTests
{
    /// <summary>
    /// The pairs show what is left out and what is not. A plain field at its default vanishes, but
    /// a message that is set stays as { }, and a map entry stays even with value 0. 64-bit numbers
    /// are written as text, 32-bit ones as numbers, enums by their schema names.
    /// </summary>
    public static TheoryData<IMessage, string> Texts => new()
    {
        { new ServerInfo(), "{ }" },
        { new ServerInfo { ServerTime = 1700000000, Version = 7 }, """{ "serverTime": "1700000000", "version": 7 }""" },
        { new UserInfo { RechargeAward = new RechargeAward() }, """{ "rechargeAward": { } }""" },
        { new ReqBattlePass { Action = ActivityAction.Get }, """{ "action": "GET" }""" },
        { new ReqPetAction { Action = InventoryAction.PetUpgrade, PetId = 3 }, """{ "action": "PET_UPGRADE", "petId": 3 }""" },
        { new ArgLevelSettle { LevelNow = 2, DropItem = { [204001] = 0 } }, """{ "levelNow": 2, "dropItem": { "204001": 0 } }""" },
        { new UserFrunds { UserFrunds_ = { [5] = new UserFrund() } }, """{ "userFrunds": { "5": { } } }""" },
        { new RspPetAction { Pets = { new Pet { PetId = 1, Battle = true } } }, """{ "pets": [ { "petId": 1, "battle": true } ] }""" },
        {
            new RetGetTask { TaskId = "4", TaskNode = new TaskNode { Id = "5", Value = 9, State = (int)TaskState.TaskFinished } },
            """{ "taskId": "4", "taskNode": { "id": "5", "value": "9", "state": 1 } }"""
        },
    };

    [Theory]
    [MemberData(nameof(Texts))]
    public void Reads_as_written(IMessage message, string text)
    {
        Assert.Equal(text, message.ToString());
        // The parser is taken from the descriptor, since the test knows the message only as
        // IMessage.
        Assert.Equal(message, message.Descriptor.Parser.ParseJson(text));
    }

    /// <summary>
    /// In the second text levelBox comes twice and the later 13 wins over 1, while null leaves
    /// patrolLast at its default.
    /// </summary>
    [Theory]
    [InlineData("""{"level_now":3,"level_box":"13"}""")] // schema names, a number as text
    [InlineData("""{ "levelBox": 1, "levelNow": 3, "levelBox": 13, "patrolLast": null } """)]
    public void Reads_every_allowed_spelling(string text) =>
        Assert.Equal(new LevelInfo { LevelNow = 3, LevelBox = 13 }, LevelInfo.Parser.ParseJson(text));

    /// <summary>
    /// An unknown field, one more than an int can hold, a fraction, text after the end, and a text
    /// cut short. ThrowsAny also accepts exceptions derived from IOException.
    /// </summary>
    [Theory]
    [InlineData("""{ "serverTime": "1", "zone": 2 }""")]
    [InlineData("""{ "version": 2147483648 }""")]
    [InlineData("""{ "version": 1.5 }""")]
    [InlineData("""{ "version": 1 } x""")]
    [InlineData("""{ "version": """)]
    public void Refuses_what_the_schema_does_not_know(string text) =>
        Assert.ThrowsAny<IOException>(() => ServerInfo.Parser.ParseJson(text));

    [Fact]
    public void A_map_keeps_the_order_of_its_text()
    {
        // Key 3 comes twice: the second entry replaces the value but keeps the first one's place.
        var groups = CoiledRechargeList.Parser.ParseJson("""{ "list": { "3": { }, "1": { }, "2": { }, "3": { "recharge": 5 } } }""");

        Assert.Equal([3, 1, 2], groups.List.Keys);
        Assert.Equal(5, groups.List[3].Recharge);
    }
}
