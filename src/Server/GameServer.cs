using System.Net.Sockets;
using Gloamfield.Server.Accounts;
using Gloamfield.Server.ClientStorage;
using Gloamfield.Server.Documents;
using Gloamfield.Server.Http;
using Gloamfield.Server.Pushes;
using Gloamfield.Server.Shop;
using Gloamfield.Server.Storage;
using Gloamfield.Shared;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Gloamfield.Server;

/// <summary>
/// The game server. The game starts one inside itself and talks to it by its <see cref="Url"/>, just as it would to one
/// that serves many.
/// </summary>
public sealed class GameServer : IAsyncDisposable
{
    private const int LargestRequest = 64 * 1024;
    private static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(10);

    private readonly WebApplication _app;
    private readonly GameDatabase _database;

    private GameServer(WebApplication app, GameDatabase database)
    {
        _app = app;
        _database = database;
    }

    public string Url => _app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First();

    /// <summary>What became of a damaged database at the start, so that the player can be told; else null.</summary>
    public Damage? Damage => _database.Damage;

    private PlayerBook Players => _app.Services.GetRequiredService<PlayerBook>();

    /// <summary>Starts a server. Fails with an <see cref="IOException"/> that says why when it cannot.</summary>
    public static Task<GameServer> StartAsync(ServerOptions options) =>
        Task.Run(() => StartHereAsync(options)); // it takes a third of a second that no frame can spare

    public Task<long> CountPlayersAsync() => _database.Run(static db => db.One<long>("select count(*) from player"));

    /// <summary>Looks at a player as he is stored, past all calls. Nothing is saved.</summary>
    public Task<T> ReadPlayerAsync<T>(string id, Func<Player, T> read) => _database.Run(db => read(Players.Open(db, id)));

    /// <summary>Changes a player as a call would, for tests and tools. His devices learn of it when they next ask.</summary>
    public Task ChangePlayerAsync(string id, Action<Player> change) => _database.Run(db =>
    {
        var player = Players.OpenToday(db, id);
        change(player);
        player.Save();
    });

    /// <inheritdoc cref="AccountBook.HandOverAsync"/>
    public Task HandOverAsync(string deviceId) => _app.Services.GetRequiredService<AccountBook>().HandOverAsync(deviceId);

    public async ValueTask DisposeAsync()
    {
        await _app.StopAsync().ConfigureAwait(false);
        await _app.DisposeAsync().ConfigureAwait(false);
        await _database.DisposeAsync().ConfigureAwait(false);
    }

    private static async Task<GameServer> StartHereAsync(ServerOptions options)
    {
        var builder = OpenDoor(options);
        using var startLog = LoggerFactory.Create(options.Log);
        var database = new GameDatabase(
            options.Database, options.Clock, startLog.CreateLogger<GameDatabase>(), options.DailyCopies, options.Restore);
        try
        {
            var signer = await TokenSigner.CreateAsync(database, options.Clock).ConfigureAwait(false);
            AddGame(builder.Services, options, database, signer);

            var app = builder.Build();
            // A server that stands before this one, on the same machine, says for whom it asks. Nobody else is believed.
            app.UseForwardedHeaders(new() { ForwardedHeaders = ForwardedHeaders.XForwardedFor | ForwardedHeaders.XForwardedProto });
            app.UseWebSockets();
            app.UseRouting();
            app.Services.GetRequiredService<Endpoints>().Map(app);
            await app.StartAsync().ConfigureAwait(false);
            return new GameServer(app, database);
        }
        catch (Exception fault) when (fault is SocketException or IOException { InnerException: AddressInUseException })
        {
            await database.DisposeAsync().ConfigureAwait(false);
            throw new IOException($"The server can't listen at {options.Url}: {fault.GetBaseException().Message.TrimEnd('.')}. "
                + "End the program that uses this port, or choose another address with --url.", fault);
        }
        catch
        {
            await database.DisposeAsync().ConfigureAwait(false);
            throw;
        }
    }

    /// <summary>How anybody gets in, and what is logged.</summary>
    private static WebApplicationBuilder OpenDoor(ServerOptions options)
    {
        // The empty builder starts 40 ms sooner than the usual one and watches no files.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions { ContentRootPath = AppContext.BaseDirectory });
        builder.WebHost.UseKestrelCore().UseUrls(options.Url).ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = LargestRequest;
            kestrel.Limits.RequestHeadersTimeout = LongestSilence;
            var doorman = kestrel.ApplicationServices.GetRequiredService<Doorman>();
            kestrel.ConfigureEndpointDefaults(door =>
                door.Use(inside => connection => doorman.ServeAsync(connection, inside)));
        });
        if (options.Certificate is { } certificate)
        {
            builder.WebHost.UseKestrelHttpsConfiguration().ConfigureKestrel(kestrel => kestrel.ConfigureHttpsDefaults(https =>
                (https.ServerCertificate, https.ServerCertificateChain) = (certificate, options.CertificateChain)));
        }

        options.Log(builder.Logging);
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None); // why it can't start is told to whoever starts it
        return builder;
    }

    private static void AddGame(IServiceCollection services, ServerOptions options, GameDatabase database, TokenSigner signer) =>
        services
            .AddRoutingCore()
            .AddSingleton<IHostLifetime, NoLifetime>()
            .Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.FromSeconds(3))
            .AddSingleton(options)
            .AddSingleton(options.Clock)
            .AddSingleton(options.Verifiers)
            .AddSingleton(new GameTables(options.Content ?? ContentFolder.Find()))
            .AddSingleton<Features>()
            .AddSingleton<PlayerBook>()
            .AddSingleton<Store>()
            .AddSingleton(database)
            .AddSingleton(signer)
            .AddSingleton<Sessions>()
            .AddSingleton<AccountBook>()
            .AddSingleton<ObjectListing>()
            .AddSingleton<CallGate>()
            .AddSingleton<CallTable>()
            .AddSingleton(provider => new PushHub(provider.GetRequiredService<IHostApplicationLifetime>().ApplicationStopping))
            .AddSingleton(new PublicDocuments(options.Documents))
            .AddSingleton(provider => new Doorman(
                LongestSilence, options.MostConnections, provider.GetRequiredService<ILogger<Doorman>>()))
            .AddSingleton<IConnectionListenerFactory>(provider => new Entrance(
                ActivatorUtilities.CreateInstance<SocketTransportFactory>(provider), options.MostConnections,
                provider.GetRequiredService<Doorman>()))
            .AddSingleton<LoginLimits>()
            .AddSingleton<Endpoints>();

    /// <summary>The usual lifetime catches Ctrl+C, and the game around the server would run on.</summary>
    private sealed class NoLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
