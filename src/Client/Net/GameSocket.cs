using System.Net.WebSockets;
using System.Text.Json;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Net;

/// <summary>
/// The line on which the server tells news. Its events come on the thread that connected it, between two steps of the
/// game.
/// </summary>
public sealed class GameSocket(Uri server)
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(15);

    private ClientWebSocket? _socket;

    public event Action? Connected;

    /// <summary>The line broke. Closing it oneself raises nothing, nor does losing it to another game in the same session.</summary>
    public event Action? Closed;

    public event Action<Push>? ReceivedNotification;

    public bool IsConnected => _socket?.State == WebSocketState.Open;

    public async Task ConnectAsync(GameSession session, TimeSpan timeout)
    {
        Close();
        var socket = _socket = new ClientWebSocket();
        socket.Options.SetRequestHeader("Authorization", $"Bearer {session.AuthToken}");
        socket.Options.Proxy = Utils.Proxy;
        socket.Options.KeepAliveInterval = Patience;
        socket.Options.KeepAliveTimeout = Patience;

        var scheme = server.Scheme == Uri.UriSchemeHttps ? Uri.UriSchemeWss : Uri.UriSchemeWs;
        var address = new UriBuilder(new Uri(server, ServerProtocol.Pushes)) { Scheme = scheme };
        using var patience = new CancellationTokenSource(timeout);
        try
        {
            await socket.ConnectAsync(address.Uri, patience.Token);
        }
        catch when (socket != _socket)
        {
            return; // closed on purpose while it was connecting
        }

        if (socket != _socket)
            return;

        Connected?.Invoke();
        _ = ListenAsync(socket);
    }

    public void Close()
    {
        _socket?.Dispose();
        _socket = null;
    }

    /// <summary>Passes on news that came with a reply, as if they had come by this line.</summary>
    internal void Deliver(IEnumerable<Push>? news)
    {
        foreach (var push in news ?? [])
            ReceivedNotification?.Invoke(push);
    }

    private async Task ListenAsync(ClientWebSocket socket)
    {
        try
        {
            while (await ReceiveAsync(socket) is { } push)
                Deliver([push]);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or ObjectDisposedException or JsonException)
        {
            // The line is gone, one way or another.
        }

        if (socket != _socket)
            return; // closed on purpose, or replaced

        var isTakenOver = socket.CloseStatusDescription == ServerProtocol.LineTakenOver; // taking it back would have no end
        Close();
        if (!isTakenOver)
            Closed?.Invoke();
    }

    private static async Task<Push?> ReceiveAsync(ClientWebSocket socket)
    {
        var message = new MemoryStream();
        var part = new byte[4096];
        while (true)
        {
            var received = await socket.ReceiveAsync(part, CancellationToken.None).ConfigureAwait(false);
            if (received.MessageType == WebSocketMessageType.Close)
                return null;

            message.Write(part, 0, received.Count);
            if (received.EndOfMessage)
                return WireJson.Read<Push>(message.GetBuffer().AsSpan(0, (int)message.Length));
        }
    }
}
