using System.Diagnostics;
using Gloamfield.Shared;

namespace Gloamfield.Bench;

/// <summary>How long a player waits for the game: seconds from the command on, the median of five starts after a first one.</summary>
public sealed class StartBench : IDisposable
{
    private readonly string _game = Path.Combine(ContentFolder.Find(), "../src/Client/bin/Release/net10.0/Gloamfield.Client.dll");
    private readonly DirectoryInfo _data = Directory.CreateTempSubdirectory("gloamfield-bench-"); // never the player's own game

    public double TitleSeconds() => Measure(() => Run("--leave-at-title"));

    /// <summary>For a player who comes back, with all that the loading bars take to fill and to go.</summary>
    public double MainSeconds() => Measure(() => Run("--leave-at-main"));

    /// <summary>
    /// The same without the bars' own time: a game that takes a picture steps as fast as it can. It counts until the main screen is
    /// drawn and in its file.
    /// </summary>
    public double MainWorkSeconds() => Measure(() =>
    {
        var picture = Path.Combine(_data.FullName, "main.png");
        var seconds = Run("--leave-at-main", "--shot", picture, "--after", "0");
        return seconds - (DateTime.UtcNow - File.GetLastWriteTimeUtc(picture)).TotalSeconds;
    });

    public void Dispose() => _data.Delete(recursive: true);

    private static double Measure(Func<double> start)
    {
        start();
        return Median.Of([.. Enumerable.Range(0, 5).Select(_ => start())]);
    }

    private double Run(params string[] options)
    {
        var start = new ProcessStartInfo("dotnet", [_game, .. options, "--data", _data.FullName]) { RedirectStandardOutput = true };
        var watch = Stopwatch.StartNew();
        using var process = Process.Start(start)!;
        process.StandardOutput.ReadToEnd(); // the bench prints figures only
        process.WaitForExit();
        return process.ExitCode == 0 ? watch.Elapsed.TotalSeconds : throw new InvalidOperationException("The game did not start");
    }
}
