using Gloamfield.Client.Framework;
using Gloamfield.Engine;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Client.Tests;

/// <summary>The client's services on a stage without a window, with settings of their own and a record of what went wrong.</summary>
internal sealed class TestClient : IDisposable
{
    private readonly DirectoryInfo _dataFolder = Directory.CreateTempSubdirectory("gloamfield-test-");

    /// <param name="contentFolder">The game's own unless given.</param>
    public TestClient(string? contentFolder = null)
    {
        var log = new Log();
        log.Written += (level, text, cause) =>
        {
            if (level == LogLevel.Error)
                Errors.Add(cause == null ? text : $"{text}: {cause.Message}");
        };
        Stage = GameStage.Create(log, seed: 1, contentFolder);
        ClientEntry.InitBuiltinComponents(Stage, _dataFolder.FullName);
        Stage.Content.Template("Logic/Launch").Create(Stage);
        ClientEntry.InitFrameworkComponents();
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
        _dataFolder.Delete(recursive: true);
    }
}
