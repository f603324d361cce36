using System.Reflection;
using System.Security.Cryptography.X509Certificates;
using Gloamfield.Server.Accounts;
using Gloamfield.Server.Http;
using Microsoft.Extensions.Logging;

namespace Gloamfield.Server;

/// <summary>How a server is set up. The defaults serve one game on this machine.</summary>
public sealed record ServerOptions
{
    /// <summary>The file that keeps every player, or ":memory:" for a server that forgets.</summary>
    public required string Database { get; init; }

    /// <summary>
    /// Keeps a copy of the database for each of the last days. A damaged one is then left alone until <see cref="Restore"/> names the
    /// copy that takes its place; else that of the last good start does, by itself.
    /// </summary>
    public bool DailyCopies { get; init; }

    public string? Restore { get; init; }

    /// <summary>Where to listen; several addresses with semicolons between them. Port 0 takes a free one.</summary>
    public string Url { get; init; } = "http://127.0.0.1:0";

    /// <summary>What the server proves itself with at addresses that begin with https.</summary>
    public X509Certificate2? Certificate { get; init; }

    /// <summary>The certificates that lead from it to one that clients know.</summary>
    public X509Certificate2Collection CertificateChain { get; init; } = [];

    /// <summary>How many connections there may be at once; as many as the system has room for unless given.</summary>
    public int MostConnections { get; init; } = Entrance.Room();

    /// <summary>The key that clients of this server log in with; empty lets every client try.</summary>
    public string ClientKey { get; init; } = "";

    /// <summary>The game's content; the one that belongs to this program unless given.</summary>
    public string? Content { get; init; }

    /// <summary>Lets every player use the testers' calls, which give whatever they ask for.</summary>
    public bool Testers { get; init; }

    /// <summary>Takes orders without taking money. A server for many gives everything away with it.</summary>
    public bool PracticeStore { get; init; } = true;

    /// <summary>A folder whose "serverState.json" and "announcement.json" are given out in place of our own.</summary>
    public string? Documents { get; init; }

    /// <summary>Who vouches for other identities than this device's, by kind. A kind without a verifier is refused.</summary>
    public IReadOnlyDictionary<string, IIdentityVerifier> Verifiers { get; init; } = new Dictionary<string, IIdentityVerifier>();

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>How far the game's calendar is ahead of the clock, so that testers can see tomorrow. Sessions go by the clock.</summary>
    public TimeSpan Ahead { get; init; }

    /// <summary>With a seed the same calls roll the same things.</summary>
    public int? Seed { get; init; }

    public Action<ILoggingBuilder> Log { get; init; } = log => log.AddSimpleConsole().SetMinimumLevel(LogLevel.Warning);

    /// <summary>Where the calls are, and everything else that <see cref="Features"/> finds.</summary>
    public IReadOnlyList<Assembly> Calls { get; init; } = [typeof(ServerOptions).Assembly];
}
