using System.Text.Json;
using System.Text.Json.Serialization;
using Google.Protobuf;

namespace Gloamfield.Server.Storage;

/// <summary>
/// The JSON in which messages and the server's own classes are stored. Saves outlive versions of the game, so a member
/// that is no longer known is passed over, and a missing one keeps its first value.
/// </summary>
public static class StoredForm
{
    private static readonly JsonParser Lenient = new(JsonParser.Settings.Default.WithIgnoreUnknownFields(true));

    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate, // lists and maps need no setter
        Converters = { new MessageConverter() },
    };

    public static string Write(object value) =>
        value is string or IMessage ? value.ToString()! : JsonSerializer.Serialize(value, value.GetType(), Options);

    /// <summary>Null for a text that is no such object.</summary>
    public static object? Read(Type type, string text)
    {
        if (type == typeof(string))
            return text;

        try
        {
            return type.IsAssignableTo(typeof(IMessage)) ? ReadMessage(type, text) : JsonSerializer.Deserialize(text, type, Options);
        }
        catch (Exception e) when (e is JsonException or InvalidProtocolBufferException or InvalidJsonException)
        {
            return null;
        }
    }

    private static IMessage ReadMessage(Type type, string text) =>
        Lenient.Parse(text, ((IMessage)Activator.CreateInstance(type)!).Descriptor);

    /// <summary>Lets a class of the server's own hold messages.</summary>
    private sealed class MessageConverter : JsonConverter<IMessage>
    {
        public override bool CanConvert(Type typeToConvert) => typeToConvert.IsAssignableTo(typeof(IMessage));

        public override IMessage Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            ReadMessage(typeToConvert, JsonElement.ParseValue(ref reader).GetRawText());

        public override void Write(Utf8JsonWriter writer, IMessage value, JsonSerializerOptions options) =>
            writer.WriteRawValue(value.ToString()!);
    }
}
