namespace Gloamfield.Server.Calls;

/// <summary>
/// One named call, and only its rule. Session, input, repeated sending, saving and pushes are taken care of around it.
/// </summary>
/// <typeparam name="TRequest">A message, a record, a text, a whole number, or <see cref="Nothing"/>.</typeparam>
/// <typeparam name="TReply">The same.</typeparam>
public interface ICall<in TRequest, out TReply>
{
    /// <summary>Does it, or throws <see cref="CallRefused"/>.</summary>
    TReply Handle(Player player, TRequest request);
}

/// <summary>An empty payload.</summary>
public sealed record Nothing
{
    public static readonly Nothing Here = new();
}
