using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;

namespace Gloamfield.Balance;

/// <summary>Plays many battles side by side. The game's services are there once in a process, so each battle has one for itself.</summary>
internal static class Crew
{
    /// <summary>Plays a level with all its seeds.</summary>
    public static List<Outcome> Play(Order order, int level)
    {
        var seeds = new ConcurrentQueue<int>(Enumerable.Range(1, order.Seeds));
        var outcomes = new ConcurrentBag<Outcome>();
        var workers = Enumerable.Range(0, Math.Min(order.Workers, order.Seeds))
            .Select(_ => Task.Factory.StartNew(Lead, TaskCreationOptions.LongRunning));
        Task.WaitAll([.. workers]);
        return [.. outcomes.OrderBy(static outcome => outcome.Seed)];

        void Lead()
        {
            using var worker = Start(order, level);
            while (seeds.TryDequeue(out var seed))
            {
                worker.StandardInput.WriteLine(seed);
                var answer = worker.StandardOutput.ReadLine()
                    ?? throw new InvalidOperationException($"A worker broke off in level {level}, seed {seed}");
                outcomes.Add(JsonSerializer.Deserialize<Outcome>(answer)!);
            }

            worker.StandardInput.Close();
            worker.WaitForExit();
        }
    }

    /// <summary>The other side: a seed on each line comes in, an outcome goes out.</summary>
    public static void Work(Order order)
    {
        while (Console.ReadLine() is { } seed)
            Console.WriteLine(JsonSerializer.Serialize(Match.Play(order.Levels[0], int.Parse(seed), order.Power)));
    }

    private static Process Start(Order order, int level)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardInput = true, RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet")
            start.ArgumentList.Add(typeof(Crew).Assembly.Location);
        string[] words = ["--levels", $"{level}", "--power", $"{order.Power}", "--worker", "true"];
        foreach (var word in words)
            start.ArgumentList.Add(word);
        return Process.Start(start)!;
    }
}
