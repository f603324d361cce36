using System.Runtime.InteropServices;
using Gloamfield.Server;
using Microsoft.Extensions.Configuration;

// A server for many: dotnet run --project src/Server -- --url http://0.0.0.0:7350 --database gloamfield.db
var settings = new ConfigurationBuilder().AddEnvironmentVariables("GLOAMFIELD_").AddCommandLine(args).Build();
var options = new ServerOptions
{
    Url = settings["url"] ?? "http://127.0.0.1:7350",
    Database = settings["database"] ?? "gloamfield.db",
    Documents = settings["documents"],
    ClientKey = settings["clientKey"] ?? "",
    Testers = bool.Parse(settings["testers"] ?? "false"),
    ClientVersion = int.Parse(settings["clientVersion"] ?? "0"),
};

try
{
    await using var server = await GameServer.StartAsync(options);
    Console.WriteLine($"Gloamfield is open at {server.Url}");

    var stop = new TaskCompletionSource();
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
    await stop.Task;
    return 0;

    void Stop(PosixSignalContext signal)
    {
        signal.Cancel = true; // not at once: what is being answered gets its answer
        stop.TrySetResult();
    }
}
catch (IOException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
