namespace Gloamfield.Client.Net;

/// <summary>Logs the player in, keeps the session, and brings the connection back when it is lost.</summary>
public sealed partial class InitController : IClientComponent
{
    private static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(5);

    private readonly GameConnection _connection = new();

    /// <summary>An existing account on this device gets the identity that the player has just signed in with.</summary>
    private bool _willBindIdentity;

    public enum DisconnectState
    {
        Normal,
        Reconnect,

        /// <summary>Given up: the player decides how to go on.</summary>
        Disconnect,
    }

    /// <summary>The sign-in that the next login uses; none after a logout.</summary>
    public static AccountInfo? curAccount { get => ClientEntry.Run.Account; set => ClientEntry.Run.Account = value; }

    /// <summary>How to reach the player's eye.</summary>
    public IGameFront Front { get; set; } = new ScreenFront();

    public DisconnectState NetState { get; private set; }

    /// <summary>A loss is over: what was not answered before it can be sent again.</summary>
    public event Action? Reconnected;

    /// <summary>
    /// This machine has played before and has no key to that account any more. The server inside the game would know its player anyway.
    /// </summary>
    public static bool HasLostKey => !ClientEntry.LocalServer.IsInUse && GetLoginType() != LoginType.None
        && !ClientEntry.Credentials.HasSetting(GameConstants.DeviceIdKey);

    /// <summary>The device's own key to its account: random, made once, and kept like a password.</summary>
    public static string GetDeviceId()
    {
        var id = ClientEntry.Credentials.GetString(GameConstants.DeviceIdKey);
        if (!string.IsNullOrWhiteSpace(id))
            return id;

        id = Guid.NewGuid().ToString("n");
        ClientEntry.Credentials.SetString(GameConstants.DeviceIdKey, id);
        ClientEntry.Credentials.Save();
        return id;
    }

    /// <summary>Forgets all credentials but the device's key: without that the account would be gone.</summary>
    public static void ForgetSignIns()
    {
        var key = GetDeviceId();
        ClientEntry.Credentials.RemoveAllSettings();
        ClientEntry.Credentials.SetString(GameConstants.DeviceIdKey, key);
    }

    public static LoginType GetLoginType() => (LoginType)ClientEntry.Setting.GetInt(GameConstants.LastLoginAccount);

    public static void SetLoginType(LoginType type)
    {
        ClientEntry.Setting.SetInt(GameConstants.LastLoginAccount, (int)type);
        ClientEntry.Setting.Save();
    }

    /// <summary>Logs in with <see cref="curAccount"/>, unless that has been done and no new login is wanted.</summary>
    /// <param name="again">Log in even with a session, and take up the one of the last run where possible.</param>
    public async Task<GameConnection> Login(bool again)
    {
        TokenExpired = false;
        if (_connection.Session != null && !again)
            return _connection;

        var isFromTitle = NetState != DisconnectState.Reconnect;
        try
        {
            await InitializeGame(again);
            return _connection;
        }
        catch when (isFromTitle)
        {
            StandaloneGame.Instance!.UnLock(); // the title locked it when the player chose to enter
            throw;
        }
    }

    /// <param name="restart">Start the game again, so that the title offers a choice.</param>
    public void LoginOut(bool restart)
    {
        ChannelLogic.SignOut();
        Stage.Begin(LogoutSession);
        EndReconnect(); // there is nobody to bring back
        curAccount = null;
        SetLoginType(LoginType.Select);
        if (restart)
            Front.Restart();
    }

    protected override void OnDestroyed() => _connection.Client?.Dispose();

    private async Task InitializeGame(bool restore)
    {
        var account = curAccount ?? throw new InvalidOperationException("Nobody has signed in.");
        var client = await OpenClient();
        if (_connection.Client is { } last) // or its calls would be dropped, and what the player has just earned
            await Task.WhenAny(last.Answered, Task.Delay(LongestFarewell));
        try
        {
            var (session, player) = await OpenAccount(client, account, restore);
            _connection.Client?.Dispose(); // its socket would go on by itself and end the new connection
            _connection.Init(client, client.Socket, player, session);
        }
        catch (GameClientException e)
        {
            client.Dispose();
            ProcessNetError(e);
            throw;
        }

        EndReconnect(); // whatever became of the last login
        client.Socket.Closed += ReplaceSocket;
        client.Socket.Connected += EndReconnect;
        Stage.Begin(() => ConnectSocket(isAfterLoss: false, hasJustAnswered: true));
        Stage.Begin(() => BindIdentity(client, _connection.Session!, account));
        Utils.Debugger.Log($"Logged in as player {_connection.Account!.User.Id}");
    }

    private async Task<GameClient> OpenClient()
    {
        await ClientEntry.LocalServer.Started;
        var key = StandaloneGame.Instance!.ServerKey;
        var client = new GameClient(GameConstants.ServerScheme, GameConstants.ServerHost, GameConstants.ServerPort, key);
        if (ClientEntry.LocalServer.IsInUse)
            client.Timeout = Timeout.InfiniteTimeSpan; // no answer gets lost on the way; it only takes longer on a busy machine
        return client;
    }

    private async Task LogoutSession()
    {
        var (client, session) = (_connection.Client, _connection.Session);
        _connection.Session = null;
        client?.Socket.Close();
        if (client == null || session == null)
            return;

        try
        {
            await client.LogOutAsync(session);
        }
        catch (GameClientException)
        {
            // The server forgets the session by itself some day.
        }
    }
}
