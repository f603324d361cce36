using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Gloamfield.Shared.Schema.Protocol;

/// <summary>A proof of who the player is: a device id, a token, or a record of several fields as JSON.</summary>
public sealed record LoginRequest(string Proof, bool Create = false);

/// <summary>The two tokens of a session. What they say can be read with <see cref="SessionToken"/>.</summary>
public sealed record SessionReply(string Auth, string Refresh);

/// <summary>The player's account. <see cref="LastCall"/> is the highest call id that this session has used.</summary>
public sealed record AccountReply(string UserId, string UserName, string GoogleId, string CreateTime, string Wallet, long LastCall);

/// <summary>Something that the server tells without being asked; the code says what the content is.</summary>
public sealed record Push(int Code, string Content);

/// <summary>The answer to a named call, with the pushes that it caused and that come before it.</summary>
public sealed record CallReply(string Payload, List<Push>? Pushes = null);

/// <summary>Asks for what was earned out of the server's sight. The reward is what the client showed; only the reason counts.</summary>
public sealed record ClientReward(string Reward, string Reason);

/// <summary>Why a request was not done.</summary>
public sealed record Refusal(int Code, string Message);

/// <summary>A named text that the server keeps for a player.</summary>
public sealed record StorageObject(string Collection, string Key, string Value);

/// <summary>A page of a collection; the cursor asks for the next one and is missing on the last.</summary>
public sealed record StoragePage(List<StorageObject> Objects, string? Cursor = null);

/// <summary>Orders the product of a table row in the store.</summary>
public sealed record OrderRequest(OrderType Type, int Id);

/// <summary>The order's number, and the JSON of each message that it changed, by the message's name.</summary>
public sealed record OrderReply(string Order, Dictionary<string, string> State);

/// <summary>How everything around the game's own messages is written: camelCase names, no blanks, nulls left out.</summary>
[JsonSerializable(typeof(LoginRequest))]
[JsonSerializable(typeof(SessionReply))]
[JsonSerializable(typeof(AccountReply))]
[JsonSerializable(typeof(PassClaim))]
[JsonSerializable(typeof(OrderRequest))]
[JsonSerializable(typeof(OrderReply))]
[JsonSerializable(typeof(Push))]
[JsonSerializable(typeof(CallReply))]
[JsonSerializable(typeof(ClientReward))]
[JsonSerializable(typeof(Refusal))]
[JsonSerializable(typeof(List<StorageObject>))]
[JsonSerializable(typeof(StoragePage))]
[JsonSerializable(typeof(WearRequest))]
[JsonSerializable(typeof(string[]))]
[JsonSerializable(typeof(MedalClaim))]
[JsonSerializable(typeof(TalentClaim))]
[JsonSerializable(typeof(Dictionary<string, int>))]
[JsonSerializable(typeof(Dictionary<int, long>))]
[JsonSerializable(typeof(Dictionary<string, long>))]
[JsonSerializable(typeof(Dictionary<string, string>))]
public sealed partial class WireJson : JsonSerializerContext
{
    private static readonly WireJson Wire = new(new JsonSerializerOptions(JsonSerializerDefaults.Web)
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        // Payloads are JSON inside JSON; the relaxed form spares them four bytes a quotation mark.
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    });

    public static byte[] Write<T>(T value) => JsonSerializer.SerializeToUtf8Bytes(value, typeof(T), Wire);

    public static string WriteText<T>(T value) => JsonSerializer.Serialize(value, typeof(T), Wire);

    /// <summary>Fails with a <see cref="JsonException"/> on anything but a whole value of the type.</summary>
    public static T Read<T>(ReadOnlySpan<byte> json) =>
        (T)(JsonSerializer.Deserialize(json, typeof(T), Wire) ?? throw new JsonException($"null is no {typeof(T).Name}."));

    public static T Read<T>(string json) =>
        (T)(JsonSerializer.Deserialize(json, typeof(T), Wire) ?? throw new JsonException($"null is no {typeof(T).Name}."));
}
