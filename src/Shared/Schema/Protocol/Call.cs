using System.Runtime.CompilerServices;

namespace Gloamfield.Shared.Schema.Protocol;

/// <summary>Something that a client can ask of the server, by its name. It reads as a text, too.</summary>
public abstract class Call(string name)
{
    public string Name => name;

    /// <summary>
    /// It changes nothing: it is simply done again when it is sent again, and its answer need not be remembered. Such a call fails when
    /// it changes anything.
    /// </summary>
    public bool OnlyReads { get; init; }

    /// <summary>Only testers may make it, on a server that is opened for them.</summary>
    public bool ForTesters { get; init; }

    public static implicit operator string(Call call) => call.Name;

    public override string ToString() => name;
}

/// <summary>A call with what it takes and gives. Whoever makes it and whoever answers it are held to that by the compiler.</summary>
/// <typeparam name="TRequest">A message, a record, a text, a whole number, or <see cref="Nothing"/>.</typeparam>
/// <typeparam name="TReply">A message, a record, or <see cref="Nothing"/>.</typeparam>
/// <param name="name">When left out, that of the field that holds the call.</param>
public sealed class Call<TRequest, TReply>([CallerMemberName] string name = "") : Call(name)
    where TReply : class;

/// <summary>An empty payload.</summary>
public sealed record Nothing
{
    public static readonly Nothing Here = new();
}
