using System.Reflection;
using Gloamfield.Engine;

namespace Gloamfield.Client.Tests;

/// <summary>The client's services on a stage without a window, with settings of their own and a record of what went wrong.</summary>
internal sealed class TestClient : IDisposable
{
    private readonly DirectoryInfo? _ownFolder;

    /// <param name="contentFolder">The game's own unless given.</param>
    /// <param name="dataFolder">A new one that goes with the client, unless given.</param>
    /// <param name="parts">Where else templates find their classes.</param>
    public TestClient(string? contentFolder = null, string? dataFolder = null, params Assembly[] parts)
    {
        var log = TestLog.Into(Errors);
        Stage = GameStage.Create(log, seed: 1, contentFolder, parts);
        _ownFolder = dataFolder == null ? Directory.CreateTempSubdirectory("gloamfield-test-") : null;
        GameStage.Open(Stage, dataFolder ?? _ownFolder!.FullName);
    }

    public Stage Stage { get; }

    public List<string> Errors { get; } = [];

    public T Add<T>() where T : Component, new() => new SceneObject(Stage, typeof(T).Name).Add<T>();

    /// <summary>Steps until something that goes on beside the game, such as reading files, has come to its end.</summary>
    public void RunUntil(Func<bool> isDone)
    {
        for (var steps = 0; !isDone(); steps++)
        {
            Assert.True(steps < 10_000, $"Nothing came of it: {string.Join('\n', Errors)}");
            Stage.Step();
            Thread.Sleep(1);
        }
    }

    public T Wait<T>(Task<T> work)
    {
        RunUntil(() => work.IsCompleted);
        return work.GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        Stage.Dispose();
        _ownFolder?.Delete(recursive: true);
        var heard = typeof(GlobalComponent).GetEvents(BindingFlags.Public | BindingFlags.Static)
            .Select(static told => typeof(GlobalComponent).GetField(told.Name, BindingFlags.NonPublic | BindingFlags.Static)!)
            .Where(static field => field.GetValue(null) != null).ToList();
        heard.ForEach(static field => field.SetValue(null, null)); // the next test is not to blame
        var names = string.Join(", ", heard.Select(static field => field.Name));
        Assert.True(heard.Count == 0, $"The game is over, and somebody still listens to {names}");
    }
}
