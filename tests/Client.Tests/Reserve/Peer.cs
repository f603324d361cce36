/*
 * Plays the server in network tests with a loopback listener and one accepted line. Accept must
 * come before anything is sent or read, and a new Accept drops the earlier line. Waiting goes
 * through TestClient.RunUntil, because the awaited call or bytes come from the game itself.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Gloamfield.Client.Tests.Reserve;

/// <summary>The other end of a connection, on this machine. Its bytes are written by hand, so no codec is tested against itself.</summary>
internal sealed class Peer : IDisposable
{
    private readonly TestClient _client;
    /// <summary>
    /// Port 0 lets the system pick a free port, which can be read once Start has run.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private Socket? _line;

    public Peer(TestClient client)
    {
        _client = client;
        _listener.Start();
    }

    public int Port => ((IPEndPoint)_listener.LocalEndpoint).Port;

    public string Url => $"http://127.0.0.1:{Port}";

    public bool IsCalled => _listener.Pending();

    public static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));

    public static string Hex(string text) => Convert.ToHexString(Encoding.UTF8.GetBytes(text));

    /// <summary>Lets the game run until it calls.</summary>
    public void Accept()
    {
        _client.RunUntil(_listener.Pending);
        _line?.Dispose();
        _line = _listener.AcceptSocket();
        // Small pieces go out at once instead of being gathered, so a frame sent byte by byte is
        // not held back.
        _line.NoDelay = true;
    }

    public void Send(string hex) => _line!.Send(Bytes(hex));

    public void Expect(string hex) => Assert.Equal(Bytes(hex), Take(Bytes(hex).Length));

    public void HangUp() => _line!.Close();

    /// <summary>Takes one HTTP request and answers it.</summary>
    public (string Head, string Body) Answer(string hex, int status = 200)
    {
        Accept();
        var head = "";
        // Reads byte by byte so as not to take any of the body, whose length is known only from
        // the finished head.
        while (!head.EndsWith("\r\n\r\n"))
            head += (char)Take(1)[0];
        var body = Take(int.Parse(Header(head, "Content-Length")!));
        Send(Hex($"HTTP/1.1 {status} X\r\nConnection: close\r\nContent-Length: {Bytes(hex).Length}\r\n\r\n") + hex);
        HangUp();
        return (head, Convert.ToHexString(body));
    }

    public static string? Header(string head, string name) =>
        head.Split("\r\n").FirstOrDefault(line => line.StartsWith(name + ": "))?[(name.Length + 2)..];

    public void Dispose()
    {
        _line?.Dispose();
        _listener.Dispose();
    }

    private byte[] Take(int count)
    {
        // Receive may return less than was asked for, so it is not called until the whole count
        // has arrived.
        _client.RunUntil(() => _line!.Available >= count);
        var bytes = new byte[count];
        if (count > 0)
            _line!.Receive(bytes);
        return bytes;
    }
}
