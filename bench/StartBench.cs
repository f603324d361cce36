using System.Diagnostics;

namespace Gloamfield.Bench;

/// <summary>How long a player waits for the title.</summary>
public static class StartBench
{
    /// <summary>Seconds from the command to the title, the median of five starts after a first one.</summary>
    public static double TitleSeconds(string game)
    {
        Start(game);
        return Median.Of([.. Enumerable.Range(0, 5).Select(_ => Start(game))]);
    }

    private static double Start(string game)
    {
        var watch = Stopwatch.StartNew();
        using var process = Process.Start("dotnet", [game, "--leave-at-title"]);
        process.WaitForExit();
        return process.ExitCode == 0 ? watch.Elapsed.TotalSeconds : throw new InvalidOperationException("The game did not start");
    }
}
