using Gloamfield.Client.Framework;
using Gloamfield.Engine;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Client.Tests;

/// <summary>The client's services on a stage without a window, with settings of their own and a record of what went wrong.</summary>
internal sealed class TestClient : IDisposable
{
    private readonly DirectoryInfo _dataFolder = Directory.CreateTempSubdirectory("gloamfield-test-");

    public TestClient()
    {
        var log = new Log();
        log.Written += (level, text, cause) =>
        {
            if (level == LogLevel.Error)
                Errors.Add(cause == null ? text : $"{text}: {cause.Message}");
        };
        Stage = GameStage.Create(log, seed: 1);
        ClientEntry.InitBuiltinComponents(Stage, _dataFolder.FullName);
        var services = new SceneObject(Stage, "Services");
        services.Add<FrameworkModules>();
        services.Add<GameObjectPoolComponent>();
        services.Add<AsynConditionComponent>();
        services.Add<SchedulerComponent>();
        services.Add<DataLoaderComponent>();
        services.Add<FrameworkLoaderComponent>();
        ClientEntry.InitClientComponents();
        ClientEntry.InitComponents();
    }

    public Stage Stage { get; }

    public List<string> Errors { get; } = [];

    public T Add<T>() where T : Component, new() => new SceneObject(Stage, typeof(T).Name).Add<T>();

    public void Dispose()
    {
        Stage.Dispose();
        _dataFolder.Delete(recursive: true);
    }
}
