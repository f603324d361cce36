using Gloamfield.Client.Framework;
using Gloamfield.Server;

namespace Gloamfield.Client.Net;

/// <summary>The game server inside the game, for everybody who plays on no other. It starts while the tables are read.</summary>
public sealed class LocalServer : IClientComponent
{
    private Task<GameServer>? _server;

    /// <summary>Ends when the server can be reached; at once when the game plays on another one. Fails with the reason.</summary>
    public Task Started { get; private set; } = Task.CompletedTask;

    /// <summary>Where a damaged save was put before a new one was begun; null when all was well.</summary>
    public string? SetAside => _server is { IsCompletedSuccessfully: true } ? _server.Result.SetAside : null;

    public void Start()
    {
        _server = GameServer.StartAsync(new ServerOptions
        {
            Database = Path.Combine(ClientEntry.DataFolder, "gloamfield.db"),
            ClientKey = StandaloneGame.Instance!.ServerKey,
            Testers = StandaloneGame.Instance.GM,
        });
        Started = UseAsync(_server);
    }

    protected override void OnDestroyed()
    {
        // Nothing is lost when the process ends before: what was answered is on the disk.
        _server?.ContinueWith(static server => server.Result.DisposeAsync().AsTask(), TaskContinuationOptions.OnlyOnRanToCompletion);
    }

    private static async Task UseAsync(Task<GameServer> start) => GameConstants.UseOnly(new Uri((await start).Url));
}
