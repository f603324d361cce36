/*
 * Starts BusyPlayer as a process of its own, kills it and starts it again on the same folder, so
 * that each start can be checked against what the run before announced. The test equips a player
 * and copies his files to a temporary folder. KillAgainAndAgain then keeps the bounds for the next
 * start, and PlayAndKill plays one run and returns its opening counts with its lines.
 */
using System.Diagnostics;
using static Gloamfield.Client.Tests.Walks.BusyPlayer;

namespace Gloamfield.Client.Tests.Walks;

/// <summary>
/// The real game is killed at random moments while it buys, draws, merges, claims and settles. KILLS=25 makes it a hundred times.
/// </summary>
[Trait("Category", "Slow")]
public sealed class KilledGameTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public async Task Nothing_is_lost_and_nothing_doubled(int seed)
    {
        var kills = int.TryParse(Environment.GetEnvironmentVariable("KILLS"), out var wanted) ? wanted : 4;
        var folder = Directory.CreateTempSubdirectory("gloamfield-test-");
        using (var game = new TestGame(passed: 30))
        {
            Equip(game);
            game.Quit();
            foreach (var file in new DirectoryInfo(ClientEntry.DataFolder).GetFiles())
                file.CopyTo(Path.Combine(folder.FullName, file.Name));
            game.StartAgain();
        }

        await Task.Run(() => KillAgainAndAgain(folder.FullName, kills, new Random(seed)));
        // A failed run throws before this, so its folder stays and can be examined.
        folder.Delete(recursive: true);
    }

    private static void KillAgainAndAgain(string folder, int kills, Random random)
    {
        (long[] Least, long[] Most)? due = null;
        // The first run has nothing to be compared with, so that kills + 1 runs give as many
        // comparisons as there are kills.
        for (var start = 0; start <= kills; start++)
        {
            var (counted, said) = PlayAndKill(folder, start, random);
            foreach (var deed in due == null ? [] : Enum.GetValues<Deed>())
            {
                var (least, count, most) = (due!.Value.Least[(int)deed], counted[(int)deed], due.Value.Most[(int)deed]);
                Assert.True(least <= count && count <= most,
                    $"After kill {start}, {deed} counts {count} times in place of {least} to {most}");
            }

            // A deed that was done must be counted, and one that was only begun may be. With 5
            // counted at the start, 3 begun and 2 done, the next start must count 7 or 8.
            due = (Plus("done"), Plus("begun"));
            long[] Plus(string word) =>
                [.. Enum.GetValues<Deed>().Select(deed => counted[(int)deed] + said.Count($"{word} {deed}".Equals))];
        }
    }

    private static (long[] Counted, List<string> Said) PlayAndKill(string folder, int start, Random random)
    {
        string[] arguments = [typeof(BusyPlayer).Assembly.Location, folder, $"{start}"];
        var launch = new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        using var game = Process.Start(launch)!;
        // Read alongside, since a full error pipe would block the game.
        var complaints = game.StandardError.ReadToEndAsync();
        var said = new List<string>();
        for (var lines = 2 + random.Next(16); said.Count < lines && game.StandardOutput.ReadLine() is { } line;)
            said.Add(line);
        Thread.Sleep(random.Next(random.Next(2) == 0 ? 5 : 200));
        // The complaints are awaited only after an exit, because that stream does not end while
        // the game lives.
        Assert.False(game.HasExited, game.HasExited ? complaints.Result : "");
        game.Kill();
        game.WaitForExit();
        // Deeds told during the sleep are still in the pipe. Without them the bounds would be too
        // low.
        said.AddRange(game.StandardOutput.ReadToEnd().Split('\n'));
        Assert.StartsWith("counted ", said[0]);
        return ([.. said[0].Split(' ').Skip(1).Select(long.Parse)], said);
    }
}
