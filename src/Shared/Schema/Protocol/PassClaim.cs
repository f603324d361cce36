namespace Gloamfield.Shared.Schema.Protocol;

/// <summary>Which rewards of a pass are claimed. It travels as JSON in the request's extra, its numbers as texts.</summary>
/// <param name="Id">Rows of the pass, parted by commas.</param>
/// <param name="Type">The pass.</param>
/// <param name="Gear">The tier.</param>
public sealed record PassClaim(string Id, string Type, string Gear);
