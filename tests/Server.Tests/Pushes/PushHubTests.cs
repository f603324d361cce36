/*
 * Checks that the hub stops serving a connection whose other end falls silent, using a real
 * loopback pair whose client never answers.
 */
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using Gloamfield.Server.Pushes;

namespace Gloamfield.Server.Tests.Pushes;

public sealed class PushHubTests
{
    [Fact]
    public async Task Who_vanishes_without_a_goodbye_is_let_go()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        using var silent = new TcpClient();
        await silent.ConnectAsync((IPEndPoint)listener.LocalEndpoint);
        using var line = await listener.AcceptTcpClientAsync();
        var patience = TimeSpan.FromMilliseconds(50);
        // Made straight from the stream, so no handshake is needed; the client's missing answers
        // run into the 50 ms timeout. The 20 seconds below only keep a failure from hanging.
        var socket = WebSocket.CreateFromStream(
            line.GetStream(), new WebSocketCreationOptions { IsServer = true, KeepAliveInterval = patience, KeepAliveTimeout = patience });

        await new PushHub(CancellationToken.None)
            .ServeAsync(new SessionToken(SessionToken.Auth, "ann", "session", 0), () => Task.FromResult(socket))
            .WaitAsync(TimeSpan.FromSeconds(20));
    }
}
