/*
 * Relays TCP connections between a game and its server on a loopback port of its own. For each
 * accepted connection it opens one to the server and runs two loops, one that passes requests on
 * and notes the address last asked, and one that brings answers back. The second loop consults the
 * two address properties before it passes anything on, so a test can change them while the game is
 * running.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Gloamfield.Client.Net;

namespace Gloamfield.Client.Tests.Net;

/// <summary>Passes every request on to the server, but may hang up where its answer would come.</summary>
internal sealed class BadLine : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port, which Port reads back.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly ConcurrentBag<TcpClient> _clients = [];
    private int _lost;

    public BadLine(int serverPort)
    {
        _listener.Start();
        _ = Task.Run(async () =>
        {
            while (true)
                _ = CarryAsync(await _listener.AcceptTcpClientAsync(), serverPort);
        });
    }

    /// <summary>A game that plays over one, once it is connected.</summary>
    public static BadLine LogIn(ConnectedGame game)
    {
        // The server's port has to be read before SetServer replaces it, or the line would connect
        // to itself.
        var line = new BadLine(GameConstants.ServerPort);
        GameConstants.SetServer("127.0.0.1", line.Port);
        var socket = game.LogIn().Socket!;
        game.RunUntil(() => socket.IsConnected);
        return line;
    }

    public int Port => ((IPEndPoint)_listener.LocalEndpoint).Port;

    /// <summary>The beginnings of addresses.</summary>
    public string[] LosesAnswersTo { get; set; } = [];

    /// <summary>The beginning of an address whose answers have to wait; null lets them go.</summary>
    public string? HoldsAnswersTo { get; set; }

    public int Lost => Volatile.Read(ref _lost);

    public void HangUp()
    {
        while (_clients.TryTake(out var client))
            client.Dispose();
    }

    /// <summary>
    /// Ends the accepting only; connections already carried go on until one side closes or HangUp
    /// is called.
    /// </summary>
    public void Dispose() => _listener.Dispose();

    private async Task CarryAsync(TcpClient accepted, int serverPort)
    {
        using var client = accepted;
        using var server = new TcpClient("127.0.0.1", serverPort);
        _clients.Add(client);
        // Shared by both loops: the request loop writes it, the answer loop compares it.
        var address = "";
        _ = PassRequestsAsync();
        var answer = new byte[64 * 1024];
        while (await server.GetStream().ReadAsync(answer) is > 0 and var length)
        {
            // Both values are read anew on every turn, so setting the property to null lets the
            // waiting answer go.
            while (HoldsAnswersTo is { } held && address.StartsWith(held))
                await Task.Delay(1);
            if (LosesAnswersTo.Any(address.StartsWith))
            {
                Interlocked.Increment(ref _lost);
                // Leaving disposes both sockets, so the game sees its connection close after the
                // server has already handled the request.
                return;
            }

            await client.GetStream().WriteAsync(answer.AsMemory(0, length));
        }

        async Task PassRequestsAsync()
        {
            var request = new byte[64 * 1024];
            while (await client.GetStream().ReadAsync(request) is > 0 and var length)
            {
                // "GET /account HTTP/1.1" gives "/account"; a chunk that continues a body matches
                // nothing and leaves the address as it was. It is noted before the request goes
                // out, so the answer cannot overtake it.
                if (Encoding.ASCII.GetString(request, 0, length).Split(' ') is ["GET" or "POST", var asked, ..])
                    address = asked;
                await server.GetStream().WriteAsync(request.AsMemory(0, length));
            }
        }
    }
}
