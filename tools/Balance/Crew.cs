using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;

namespace Gloamfield.Balance;

/// <summary>Plays battles side by side. The game's services are there once in a process, so each worker is one.</summary>
internal sealed class Crew : IDisposable
{
    public const string WorkerCommand = "work";

    private readonly BlockingCollection<(Bout Bout, TaskCompletionSource<Outcome> Result)> _waiting = [];
    private readonly Task[] _leaders;

    public Crew(int workers) =>
        _leaders = [.. Enumerable.Range(0, workers).Select(_ => Task.Factory.StartNew(Lead, TaskCreationOptions.LongRunning))];

    /// <summary>The workers' side: a bout on each line comes in, an outcome goes out.</summary>
    public static void Work()
    {
        var answers = Console.Out;
        Console.SetOut(Console.Error); // a slow machine makes the server complain
        while (Console.ReadLine() is { } line)
            answers.WriteLine(JsonSerializer.Serialize(Match.Play(JsonSerializer.Deserialize<Bout>(line)!)));
    }

    /// <summary>Bouts are taken in the order in which they were asked for.</summary>
    public Task<Outcome> Play(Bout bout)
    {
        var result = new TaskCompletionSource<Outcome>(TaskCreationOptions.RunContinuationsAsynchronously);
        _waiting.Add((bout, result));
        return result.Task;
    }

    public Task<Outcome[]> Play(IEnumerable<Bout> bouts) => Task.WhenAll(bouts.Select(Play));

    /// <summary>What has not begun is dropped.</summary>
    public void Dispose()
    {
        _waiting.CompleteAdding();
        while (_waiting.TryTake(out var dropped))
            dropped.Result.SetCanceled();
        Task.WaitAll(_leaders);
        _waiting.Dispose();
    }

    /// <summary>Every bout that it takes is answered, whatever becomes of its worker: someone waits for it.</summary>
    private void Lead()
    {
        var worker = new Lazy<Process>(static () => StartWorker(WorkerCommand));
        foreach (var (bout, result) in _waiting.GetConsumingEnumerable())
        {
            try
            {
                result.SetResult(Ask(worker.Value, bout));
            }
            catch (Exception cause)
            {
                result.SetException(new InvalidOperationException($"A worker broke off in {bout}", cause));
            }
        }

        if (!worker.IsValueCreated)
            return;
        worker.Value.Kill(); // it is idle, or dead already
        worker.Value.Dispose();
    }

    private static Outcome Ask(Process worker, Bout bout)
    {
        worker.StandardInput.WriteLine(JsonSerializer.Serialize(bout));
        return JsonSerializer.Deserialize<Outcome>(worker.StandardOutput.ReadLine() ?? throw new EndOfStreamException())!;
    }

    /// <summary>This program once more.</summary>
    public static Process StartWorker(params string[] args)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardInput = true, RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet")
            start.ArgumentList.Add(typeof(Crew).Assembly.Location);
        Array.ForEach(args, start.ArgumentList.Add);
        return Process.Start(start)!;
    }
}
