using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Gloamfield.Client.Net;
using Gloamfield.Server;

namespace Gloamfield.Client.Tests.Net;

/// <summary>The server as a program of its own, so that it can be killed without a word.</summary>
public sealed class ServerProcess : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("gloamfield").FullName;
    private readonly int _port = FreePort();
    private Process? _process;

    public GameClient NewClient() => new("http", "127.0.0.1", _port, "");

    public void Start()
    {
        var start = new ProcessStartInfo("dotnet") { RedirectStandardOutput = true };
        foreach (var argument in (string[])[typeof(GameServer).Assembly.Location, "--url", $"http://127.0.0.1:{_port}",
            "--database", Path.Combine(_folder, "game.db"), "--testers", "true"])
            start.ArgumentList.Add(argument);

        _process = Process.Start(start)!;
        Assert.StartsWith("Gloamfield is open", _process.StandardOutput.ReadLine());
    }

    public void Kill()
    {
        _process!.Kill();
        _process.WaitForExit();
        _process.Dispose();
        _process = null;
    }

    public void Dispose()
    {
        if (_process is not null)
            Kill();
        Directory.Delete(_folder, recursive: true);
    }

    private static int FreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }
}
