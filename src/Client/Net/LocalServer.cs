using Gloamfield.Client.Framework;
using Gloamfield.Server;

namespace Gloamfield.Client.Net;

/// <summary>The game server inside the game, for everybody who plays on no other. It starts while the tables are read.</summary>
public sealed class LocalServer : IClientComponent
{
    private Task<GameServer>? _server;
    private string? _setAside;

    /// <summary>Ends when the server can be reached; at once when the game plays on another one. Fails with the reason.</summary>
    public Task Started { get; private set; } = Task.CompletedTask;

    public void Start()
    {
        _server = GameServer.StartAsync(new ServerOptions
        {
            Database = Path.Combine(ClientEntry.DataFolder, "gloamfield.db"),
            Content = Stage.Content.Folder,
            ClientKey = StandaloneGame.Instance!.ServerKey,
            Testers = StandaloneGame.Instance.GM,
        });
        Started = UseAsync(_server);
        Stage.Begin(() => Started); // a failure is in the log even when nobody logs in
    }

    /// <summary>Where a damaged save was put before a new one was begun. Told once; null when all was well.</summary>
    public string? TakeSetAside()
    {
        var path = _setAside;
        _setAside = null;
        return path;
    }

    protected override void OnDestroyed()
    {
        // Nothing is lost when the process ends before: what was answered is on the disk.
        _server?.ContinueWith(static server => server.Result.DisposeAsync().AsTask(), TaskContinuationOptions.OnlyOnRanToCompletion);
    }

    private async Task UseAsync(Task<GameServer> start)
    {
        var server = await start;
        _setAside = server.SetAside;
        GameConstants.UseOnly(new Uri(server.Url));
    }
}
