using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Gloamfield.Shared.Schema.Records;

/// <summary>
/// The JSON of the records that the client keeps on the server for itself: one member per public field, in the order
/// of the class and under its exact name. Unknown members are skipped, missing ones keep the value of a new record.
/// </summary>
public static class RecordJson
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true, // a null for a list makes the record unreadable, not its first reader fail
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static string Write<T>(T record) where T : class => JsonSerializer.Serialize(record, Options);

    public static T Read<T>(string json) where T : class =>
        JsonSerializer.Deserialize<T>(json, Options) ?? throw new JsonException($"No {typeof(T).Name} in \"{json}\".");
}
