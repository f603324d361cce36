using System.Diagnostics;

namespace Gloamfield.Bench;

/// <summary>How long a player waits for the title.</summary>
public static class StartBench
{
    /// <summary>Seconds from the command to the title, the median of five starts after a first one.</summary>
    public static double TitleSeconds(string game)
    {
        var data = Directory.CreateTempSubdirectory("gloamfield-bench-"); // never the player's own game
        Start(game, data.FullName);
        var seconds = Median.Of([.. Enumerable.Range(0, 5).Select(_ => Start(game, data.FullName))]);
        data.Delete(recursive: true);
        return seconds;
    }

    private static double Start(string game, string data)
    {
        var start = new ProcessStartInfo("dotnet", [game, "--leave-at-title", "--data", data]) { RedirectStandardOutput = true };
        var watch = Stopwatch.StartNew();
        using var process = Process.Start(start)!;
        process.StandardOutput.ReadToEnd(); // the bench prints figures only
        process.WaitForExit();
        return process.ExitCode == 0 ? watch.Elapsed.TotalSeconds : throw new InvalidOperationException("The game did not start");
    }
}
