using Gloamfield.Server;
using Gloamfield.Server.Accounts;
using Gloamfield.Server.Storage;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Net;

/// <summary>The game server inside the game, for everybody who plays on no other. It starts while the tables are read.</summary>
public sealed class LocalServer : IClientComponent
{
    private Task<GameServer>? _server;
    private Damage? _damage;

    /// <summary>Ends when the server can be reached; at once when the game plays on another one. Fails with the reason.</summary>
    public Task Started { get; private set; } = Task.CompletedTask;

    /// <summary>Ends when the server has let go of its file, after the game.</summary>
    public Task Stopped { get; private set; } = Task.CompletedTask;

    /// <summary>Has the last word on how the server is set up: a test gives it a clock and a seed.</summary>
    public Func<ServerOptions, ServerOptions> Adjust { get; set; } = static options => options;

    /// <summary>The game is played on this one.</summary>
    public bool IsInUse => _server != null;

    public bool IsStarting => _server is { IsCompleted: false };

    /// <summary>None until it has started.</summary>
    public GameServer? Running => _server is { IsCompletedSuccessfully: true } ? _server.Result : null;

    public void Start()
    {
        _server = GameServer.StartAsync(Adjust(new ServerOptions
        {
            Database = Path.Combine(ClientEntry.DataFolder, "gloamfield.db"),
            Content = Stage.Content.Folder,
            ClientKey = StandaloneGame.Instance!.ServerKey,
            Ahead = TimeSpan.FromHours(StandaloneGame.Instance.HoursAhead),
            Testers = StandaloneGame.Instance.GM,
            Verifiers = new Dictionary<string, IIdentityVerifier> { [ServerProtocol.GoogleIdentity] = new PracticeVerifier() },
        }));
        Started = UseAsync(_server);
    }

    /// <summary>What became of a damaged save. Told once; null when all was well.</summary>
    public Damage? TakeDamage()
    {
        var damage = _damage;
        _damage = null;
        return damage;
    }

    /// <summary>Nothing is lost when the process ends before the server has: what was answered is on the disk.</summary>
    protected override void OnDestroyed()
    {
        if (_server is { } server)
            Stopped = Task.Run(async () => await (await server).DisposeAsync());
    }

    private async Task UseAsync(Task<GameServer> start)
    {
        var server = await start;
        _damage = server.Damage;
        await server.HandOverAsync(InitController.GetDeviceId());
        GameConstants.UseOnly(new Uri(server.Url));
    }
}
