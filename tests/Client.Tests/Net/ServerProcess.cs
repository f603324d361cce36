using System.Diagnostics;
using System.Net.NetworkInformation;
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
        string[] settings = ["--url", $"http://127.0.0.1:{_port}", "--database", Path.Combine(_folder, "game.db"), "--testers", "true"];
        var start = new ProcessStartInfo("dotnet", [typeof(GameServer).Assembly.Location, .. settings]) { RedirectStandardOutput = true };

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

    /// <summary>Below the ports that the system hands out by itself: other tests' servers can't get it while this one is down.</summary>
    internal static int FreePort()
    {
        var used = IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpListeners().Select(static listener => listener.Port);
        return Enumerable.Range(20_000 + Environment.ProcessId % 10_000, 100).Except(used).First();
    }
}
