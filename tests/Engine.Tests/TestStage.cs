using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Tests;

/// <summary>A stage without a window, with content of its own and a record of what went wrong.</summary>
internal sealed class TestStage : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("gloamfield-test-");

    /// <param name="files">Names with their ending, and their texts.</param>
    public TestStage(params (string Name, string Text)[] files)
    {
        foreach (var (name, text) in files)
        {
            var path = Path.Combine(_folder.FullName, name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }

        var log = new Log();
        log.Written += (level, text, cause) =>
        {
            if (level == LogLevel.Error)
                Errors.Add(cause == null ? text : $"{text}: {cause.Message}");
        };
        Stage = new Stage(new StageSettings
        {
            ContentFolder = _folder.FullName,
            Assemblies = [typeof(TestStage).Assembly],
            Layers = new Layers("Default", "Hero", "Enemy", "Weapon"),
            Seed = 1,
        }, log);
    }

    public Stage Stage { get; }

    public List<string> Errors { get; } = [];

    /// <summary>Gives the stage the game's own fonts, for whatever shows text.</summary>
    public TestStage WithFonts()
    {
        Directory.CreateSymbolicLink(Path.Combine(_folder.FullName, "Fonts"), Path.Combine(Repository.Root, "content", "Fonts"));
        return this;
    }

    public T Add<T>(string name = "Thing") where T : Component, new() => new SceneObject(Stage, name).Add<T>();

    public void Dispose()
    {
        Stage.Dispose();
        _folder.Delete(recursive: true);
    }
}
