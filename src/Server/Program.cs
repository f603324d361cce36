/*
 * Starts the game server from the command line's options and keeps it running until SIGINT or
 * SIGTERM arrives. It prints the address and the number of players once the server is up, then
 * waits on a task that the signal handler completes; leaving the try block disposes of the server.
 * The exit code is 0 after help or a signal, and 1 after an IOException or FormatException, whose
 * message alone goes to the error output.
 */
using System.Runtime.InteropServices;
using Gloamfield.Server;

// A game server for many players.

const string usage =
    """
    dotnet run -c Release --project src/Server --            for games on this machine: ./play --ServerAddress 127.0.0.1
        --url "https://0.0.0.0:57350;https://0.0.0.0:59090"  for everybody: ./play --ServerAddress HOST, which needs both ports
        --certificate chain.pem --certificateKey key.pem     needed for https, which games insist on from elsewhere: the server's own
                                                             certificate and, after it, those that lead to one that everybody knows
        --database gloamfield.db                             where the players are kept, and a copy for each of seven days
        --restore gloamfield.db.2027-01-31                   the copy that takes its place if it is damaged
        --clientKey KEY                                      only clients with this key may play
        --documents FOLDER                                   with your own serverState.json and announcement.json
        --testers true                                       gives players whatever they ask for
        --practice-store                                     lets players order for nothing what would cost money
        --days-ahead 1.5                                     moves the game's calendar, for testers
        --seed 7                                             the same calls roll the same things

    Each can also be an environment variable, such as GLOAMFIELD_DATABASE or GLOAMFIELD_PRACTICESTORE=true.
    """;

if (args is ["--help"])
{
    Console.WriteLine(usage);
    return 0;
}

try
{
    var options = CommandLine.Read(args);
    await using var server = await GameServer.StartAsync(options);
    var players = await server.CountPlayersAsync();
    Console.WriteLine($"Gloamfield is open at {server.Url}, with {players} players in {Path.GetFullPath(options.Database)}");

    var stop = new TaskCompletionSource();
    // The handlers are registered once the server is up, so a signal during the start still ends
    // the process in the system's way.
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
    // On return the registrations are disposed of before the server, in reverse order of
    // declaration, so a second signal during the shutdown is no longer held back.
    await stop.Task;
    return 0;

    void Stop(PosixSignalContext signal)
    {
        signal.Cancel = true; // not at once: what is being answered gets its answer
        // A repeated signal finds the task completed already, where SetResult would throw.
        stop.TrySetResult();
    }
}
catch (Exception e) when (e is IOException or FormatException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
