using System.Reflection;
using System.Runtime.InteropServices;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Gloamfield.Client.Tests;

/// <summary>
/// Lets several processes share the client's tests, since each can hold only one game. They all go down the same list, the slow
/// tests first, and a test is run by whoever first puts a mark for it into the folder that TAKEN_TESTS names. Without it, one runs all.
/// A mark tells the test's name and, once it has run, how many results it had: ./test misses those that have none.
/// </summary>
public sealed class SharedRun(IMessageSink diagnostics) : XunitTestFramework(diagnostics)
{
    private static readonly string? Taken = Environment.GetEnvironmentVariable("TAKEN_TESTS");

    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assembly) => string.IsNullOrEmpty(Taken)
        ? base.CreateExecutor(assembly)
        : new Executor(assembly, SourceInformationProvider, DiagnosticMessageSink);

    private static bool Is(string kind, ITestCase test) => test.Traits.TryGetValue("Category", out var kinds) && kinds.Contains(kind);

    private static string MarkOf(ITestCase test) => Path.Combine(Taken!, test.UniqueID);

    private static bool Take(ITestCase test)
    {
        var mark = MarkOf(test);
        FileStream file;
        try
        {
            file = new FileStream(mark, FileMode.CreateNew, FileAccess.Write);
        }
        catch (IOException) when (File.Exists(mark))
        {
            return false;
        }

        using var writer = new StreamWriter(file);
        writer.WriteLine(test.DisplayName);
        return true;
    }

    /// <summary>Gives back to the system what the process has freed.</summary>
    [DllImport("libc")]
    private static extern int malloc_trim(nint pad);

    private sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink diagnostics)
        : XunitTestFrameworkExecutor(assembly, sources, diagnostics)
    {
        protected override async void RunTestCases(
            IEnumerable<IXunitTestCase> tests, IMessageSink results, ITestFrameworkExecutionOptions options)
        {
            using var runner = new Runner(TestAssembly, tests, DiagnosticMessageSink, results, options);
            await runner.RunAsync();
        }
    }

    private sealed class Runner(
        ITestAssembly assembly, IEnumerable<IXunitTestCase> tests, IMessageSink diagnostics, IMessageSink results,
        ITestFrameworkExecutionOptions options) : XunitTestAssemblyRunner(assembly, tests, diagnostics, results, options)
    {
        protected override async Task<RunSummary> RunTestCollectionsAsync(IMessageBus messages, CancellationTokenSource cancellation)
        {
            var summary = new RunSummary();
            var order = TestCases.OrderByDescending(static test => Is("Slow", test))
                .ThenBy(static test => test.DisplayName, StringComparer.Ordinal);
            foreach (var test in order)
            {
                if (cancellation.IsCancellationRequested || !Take(test))
                    continue;
                var ran = await RunTestCollectionAsync(messages, test.TestMethod.TestClass.TestCollection, [test], cancellation);
                if (ran.Total > 0)
                    await File.AppendAllTextAsync(MarkOf(test), $"results: {ran.Total}\n");
                summary.Aggregate(ran);
                if (OperatingSystem.IsLinux() && Is("Window", test))
                    malloc_trim(0); // of the pictures that it drew: eight processes that keep them all fill a machine
            }

            return summary;
        }
    }
}
