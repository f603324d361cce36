namespace Gloamfield.Client.Net;

/// <summary>The current login: how to reach the server, and as whom. One object lasts for the whole run.</summary>
public sealed class GameConnection
{
    public GameClient? Client { get; private set; }

    public GameSocket? Socket { get; private set; }

    public GameAccount? Account { get; private set; }

    /// <summary>None after a logout, and before the first login.</summary>
    public GameSession? Session { get; set; }

    public void Init(GameClient client, GameSocket socket, GameAccount account, GameSession session) =>
        (Client, Socket, Account, Session) = (client, socket, account, session);
}
