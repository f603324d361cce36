using Google.Protobuf;

namespace Gloamfield.Server.Shop;

/// <summary>What an order came to.</summary>
/// <param name="Price">In dollars, as the table has it.</param>
/// <param name="Changed">The states that the client has to replace.</param>
public sealed record Sale(float Price, params IMessage[] Changed);
