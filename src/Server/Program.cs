using System.Runtime.InteropServices;
using System.Security.Cryptography.X509Certificates;
using Gloamfield.Server;
using Microsoft.Extensions.Configuration;

// A game server for many players.

const string usage =
    """
    dotnet run -c Release --project src/Server --            for games on this machine: ./play --ServerAddress 127.0.0.1
        --url "https://0.0.0.0:57350;https://0.0.0.0:59090"  for everybody; games ask the second port where to play
        --certificate cert.pem --certificateKey key.pem      needed for https, which games insist on from elsewhere
        --database gloamfield.db                             where the players are kept
        --clientKey KEY                                      only clients with this key may play
        --documents FOLDER                                   with your own serverState.json and announcement.json
        --testers true                                       gives players whatever they ask for

    Each can also be an environment variable, such as GLOAMFIELD_DATABASE.
    """;

if (args is ["--help"])
{
    Console.WriteLine(usage);
    return 0;
}

var settings = new ConfigurationBuilder().AddEnvironmentVariables("GLOAMFIELD_").AddCommandLine(args).Build();
var options = new ServerOptions
{
    Url = settings["url"] ?? "http://127.0.0.1:57350;http://127.0.0.1:59090",
    Certificate = settings["certificate"] is { } file ? X509Certificate2.CreateFromPemFile(file, settings["certificateKey"]) : null,
    Database = settings["database"] ?? "gloamfield.db",
    Documents = settings["documents"],
    ClientKey = settings["clientKey"] ?? "",
    Testers = bool.Parse(settings["testers"] ?? "false"),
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
