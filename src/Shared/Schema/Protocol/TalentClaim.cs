using System.Text.Json.Serialization;

namespace Gloamfield.Shared.Schema.Protocol;

/// <summary>Asks for a talent. Both numbers travel as texts.</summary>
/// <param name="Ad">1 after a film, else 0.</param>
[JsonNumberHandling(JsonNumberHandling.WriteAsString | JsonNumberHandling.AllowReadingFromString)]
public sealed record TalentClaim(int Evolve, int Ad);
