using System.Text.Json.Serialization;

namespace Gloamfield.Shared.Schema.Protocol;

/// <summary>Asks for a medal box or an achievement level.</summary>
/// <param name="Double">1 after a video, else 0.</param>
[JsonNumberHandling(JsonNumberHandling.WriteAsString | JsonNumberHandling.AllowReadingFromString)]
public sealed record MedalClaim([property: JsonPropertyName("id")] int Id, [property: JsonPropertyName("double")] int Double);
