/*
 * Sets up a client and a real server in one process for tests of the connection. The constructor
 * starts the server, points the client at it and chooses a visitor's account; LogIn then enters
 * with whatever account is set. StopServer and StartServer may alternate, since the options keep
 * the same address and database. TestFront records what the player would see, and TestClock is the
 * server's time.
 */
using Gloamfield.Client.Net;
using Gloamfield.Engine;
using Gloamfield.Server;
using Gloamfield.Server.Accounts;

namespace Gloamfield.Client.Tests.Net;

/// <summary>The client's services beside a server that can be stopped and started. Time passes as fast as it can.</summary>
internal sealed class ConnectedGame : IDisposable
{
    private readonly TestClient _client = new();
    private readonly string _folder = Directory.CreateTempSubdirectory("gloamfield-test-").FullName;
    private readonly ServerOptions _options;
    private GameServer? _server;

    public ConnectedGame(bool withIdentities = false)
    {
        _options = new ServerOptions
        {
            Url = $"http://127.0.0.1:{ServerProcess.FreePort()}", // it comes back where it was
            Database = Path.Combine(_folder, "game.db"),
            Clock = Clock,
            Verifiers = withIdentities
                ? new Dictionary<string, IIdentityVerifier> { ["google"] = new Verifier(), ["gamecenter"] = new Verifier() }
                : [],
        };
        StartServer();
        GameConstants.UseOnly(new Uri(_server!.Url));
        ClientEntry.initController.Front = Front;
        // LogIn uses this account unless a test puts another in its place first.
        InitController.curAccount = new AccountInfo(AccountType.Visitor, "");
    }

    public Stage Stage => _client.Stage;

    public List<string> Errors => _client.Errors;

    public TestFront Front { get; } = new();

    /// <summary>The server's own.</summary>
    public TestClock Clock { get; } = new();

    public bool IsLocked => StandaloneGame.Instance!.waitLock.blocker.Active;

    public void StartServer() => _server = GameServer.StartAsync(_options).GetAwaiter().GetResult();

    /// <summary>
    /// The disposal runs on the thread pool, because Wait blocks the calling thread and a
    /// continuation that needed it would hang. Clearing the field makes a second call harmless, as
    /// when Dispose follows a test that has stopped the server itself.
    /// </summary>
    public void StopServer()
    {
        if (_server is { } server)
            Task.Run(async () => await server.DisposeAsync()).Wait();
        _server = null;
    }

    /// <summary>
    /// Meant for the time between StopServer and StartServer: the database goes with the folder's
    /// files, and the next start begins with no accounts.
    /// </summary>
    public void ForgetServer() => Directory.GetFiles(_folder).ToList().ForEach(File.Delete);

    public void SignInWithGoogle(string result) => InitController.curAccount = new AccountInfo(AccountType.Google, result);

    /// <summary>Enters as the title does, and opens the screen again as the main scene does.</summary>
    public GameConnection LogIn()
    {
        StandaloneGame.Instance!.Lock(0.35f);
        var connection = Wait(ClientEntry.initController.Login(again: true));
        // The global component has to know the connection before the lock goes, as its calls run
        // over it.
        ClientEntry.Global.ReConnectBind(connection);
        StandaloneGame.Instance.UnLock();
        return connection;
    }

    public static string GameCenterProof(string player) => $$"""
        {"app_bundle_id": "a", "player_id": "{{player}}", "public_key_url": "b", "salt": "c", "signature": "d", "timestamp": "G:1"}
        """;

    public T Wait<T>(Task<T> work) => _client.Wait(work);

    public void RunUntil(Func<bool> isDone) => _client.RunUntil(isDone);

    /// <summary>
    /// The server has to let go of its database before the folder can be deleted.
    /// </summary>
    public void Dispose()
    {
        _client.Dispose();
        StopServer();
        Directory.Delete(_folder, recursive: true);
    }

    private sealed class Verifier : IIdentityVerifier
    {
        /// <summary>
        /// "true:ann" is accepted as "ann", and a Game Center proof as its player_id. Where neither
        /// form can be read the result is null, which refuses the identity.
        /// </summary>
        public Task<string?> VerifyAsync(string proof, CancellationToken cancellation) =>
            Task.FromResult(proof.StartsWith("true:", StringComparison.Ordinal)
                ? proof[5..]
                : AccountInfo.GameCenterJsonData.Read(proof)?.player_id);
    }
}

/// <summary>Remembers what the player was shown.</summary>
internal sealed class TestFront : IGameFront
{
    private Action? _yes;

    public List<string> Tips { get; } = [];

    public string? Question { get; private set; }

    /// <summary>
    /// Needs a question asked before; it runs the consent of the latest one, since Ask overwrites
    /// both.
    /// </summary>
    public void SayYes() => _yes!();

    public void ShowTip(string text, bool isKey) => Tips.Add(text);

    public void Ask(string content, string ok, Action onOk, string? cancel, Action? onCancel) => (Question, _yes) = (content, onOk);

    /// <summary>
    /// Does nothing, so a test that expects a new login has to call LogIn itself.
    /// </summary>
    public void Restart()
    {
    }

    public void Quit()
    {
    }
}

/// <summary>
/// Stands still at the moment of its creation until a test sets Now.
/// </summary>
internal sealed class TestClock : TimeProvider
{
    public DateTimeOffset Now { get; set; } = DateTimeOffset.UtcNow;

    public override DateTimeOffset GetUtcNow() => Now;
}
