using System.Diagnostics;
using Gloamfield.Client.Net;
using Gloamfield.Load;
using Gloamfield.Server;

// How long players wait for the server, by the real client and over the real protocol.
// dotnet run -c Release --project tools/Load -- PLAYERS SECONDS
var players = args.Length > 0 ? int.Parse(args[0]) : 500;
var seconds = args.Length > 1 ? int.Parse(args[1]) : 20;

var folder = Directory.CreateTempSubdirectory("gloamfield-load-");
var options = new ServerOptions { Database = Path.Combine(folder.FullName, "game.db"), Testers = true };
await using (var server = await GameServer.StartAsync(options))
{
    var address = new Uri(server.Url);
    await PlayAsync(address, players, 3); // the first calls compile the code
    var waits = await PlayAsync(address, players, seconds);

    waits.Sort();
    Console.WriteLine($"load.players: {players}");
    Console.WriteLine($"load.calls: {waits.Count}");
    Console.WriteLine($"load.median-ms: {waits[waits.Count / 2]:0.0}");
    Console.WriteLine($"load.p99-ms: {waits[waits.Count * 99 / 100]:0.0}");
    Console.WriteLine($"load.worst-ms: {waits[^1]:0.0}");
}

folder.Delete(recursive: true);

// Nobody begins before all are in.
static async Task<List<double>> PlayAsync(Uri server, int players, int seconds)
{
    var clients = Enumerable.Range(0, players).Select(_ => new GameClient(server.Scheme, server.Host, server.Port, "")).ToList();
    try
    {
        var rounds = await Task.WhenAll(clients.Select(JoinAsync));
        var each = await Task.WhenAll(rounds.Select(round => MeasureAsync(round, seconds)));
        return [.. each.SelectMany(static waits => waits)];
    }
    finally
    {
        clients.ForEach(static client => client.Dispose());
    }
}

// A player logs in and listens on his socket.
static async Task<Round> JoinAsync(GameClient client, int player)
{
    var session = await client.LogInByDeviceAsync($"device id of player {player}", create: true);
    await client.ReadAccountAsync(session);
    await client.Socket.ConnectAsync(session, TimeSpan.FromSeconds(30));
    var round = new Round(client, session);
    await round.PrepareAsync();
    return round;
}

// He makes a call a second, not at the same moment as all others.
static async Task<List<double>> MeasureAsync(Round round, int seconds)
{
    await Task.Delay(Random.Shared.Next(1000));
    var waits = new List<double>();
    using var second = new PeriodicTimer(TimeSpan.FromSeconds(1));
    for (var i = 0; i < seconds; i++)
    {
        var start = Stopwatch.GetTimestamp();
        await round.NextAsync();
        waits.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        await second.WaitForNextTickAsync();
    }

    return waits;
}
