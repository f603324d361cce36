/*
 * Runs a game server inside the test process and serves as its log. StartAsync hands the server
 * this object's clock and the object itself as a log provider, so time moves when a test moves it
 * and warnings land in Problems. A test starts it, logs devices in, makes its calls and disposes
 * of it; the problems can still be read after that.
 */
using Gloamfield.Server.Accounts;
using Gloamfield.Shared;
using Microsoft.Extensions.Logging;

namespace Gloamfield.Server.Tests;

/// <summary>A whole server of its own for one test, with a clock that the test sets and a log that it can read.</summary>
public sealed class TestServer : IAsyncDisposable, ILoggerProvider, ILogger
{
    /// <summary>
    /// Null until StartAsync has its server, so Game, Url, Damage and LogInAsync cannot be used
    /// before that, not even from setUp.
    /// </summary>
    private GameServer? _server;

    private TestServer()
    {
    }

    /// <summary>What the server goes by.</summary>
    public static GameTables Tables { get; } = new(ContentFolder.Find());

    public TestClock Clock { get; } = new();

    public List<string> Problems { get; } = [];

    public GameServer Game => _server!;

    public string Url => _server!.Url;

    public Server.Storage.Damage? Damage => _server!.Damage;

    public static async Task<TestServer> StartAsync(
        string database = ":memory:", bool testers = true, string clientKey = "", Dictionary<string, IIdentityVerifier>? verifiers = null,
        Func<ServerOptions, ServerOptions>? setUp = null)
    {
        var server = new TestServer();
        var options = new ServerOptions
        {
            Seed = 1,
            Database = database,
            Testers = testers,
            ClientKey = clientKey,
            Clock = server.Clock,
            Verifiers = verifiers ?? [],
            Log = log => log.AddProvider(server).SetMinimumLevel(LogLevel.Warning),
        };
        // setUp gets the finished options and its result is used in their place, so it can
        // overrule the other arguments, and the clock and the log too.
        server._server = await GameServer.StartAsync(setUp?.Invoke(options) ?? options);
        return server;
    }

    /// <summary>A client that is logged in; the same name is the same device.</summary>
    public async Task<TestDevice> LogInAsync(string name = "first")
    {
        var device = new TestDevice(Url);
        await device.LogInAsync("device", $"device id of {name}");
        return device;
    }

    public ValueTask DisposeAsync() => _server!.DisposeAsync();

    public ILogger CreateLogger(string categoryName) => this;

    public IDisposable? BeginScope<TState>(TState state)
        where TState : notnull => null;

    public bool IsEnabled(LogLevel logLevel) => logLevel >= LogLevel.Warning;

    public void Log<TState>(LogLevel level, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter)
    {
        // A server may log from several threads at once, which a List does not bear.
        lock (Problems)
            Problems.Add(exception == null ? formatter(state, null) : $"{formatter(state, exception)}: {exception}");
    }

    /// <summary>
    /// Empty, since DisposeAsync ends the server and the list has to outlive it.
    /// </summary>
    void IDisposable.Dispose()
    {
    }
}

public sealed class TestClock : TimeProvider
{
    public DateTimeOffset Now { get; set; } = DateTimeOffset.FromUnixTimeSeconds(1_800_000_000); // a Friday, 08:00 UTC

    public override DateTimeOffset GetUtcNow() => Now;
}
