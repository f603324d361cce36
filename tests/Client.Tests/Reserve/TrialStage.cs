using Gloamfield.Engine;
using Gloamfield.Reserve;

namespace Gloamfield.Client.Tests.Reserve;

/// <summary>A client whose tests write their templates in place, and a record of all that it logs.</summary>
public abstract class TrialStage : IDisposable
{
    private protected readonly TestClient Client = new(parts: typeof(SpareServices).Assembly);

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("gloamfield-trial-");
    private int _files;

    protected TrialStage() => Stage.Log.Written += (_, text, _) => Logged.Add(text);

    protected Stage Stage => Client.Stage;

    protected List<string> Logged { get; } = [];

    protected string Folder => _folder.FullName;

    public virtual void Dispose()
    {
        Client.Dispose();
        _folder.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Writes a file of content and gives its name.</summary>
    protected string Write(string xml)
    {
        var name = Path.Combine(Folder, $"File{++_files}");
        File.WriteAllText(name + ".xml", xml);
        return name;
    }

    /// <summary>Makes a template and lets it start.</summary>
    protected SceneObject Make(string xml)
    {
        var made = Stage.Content.Template(Write(xml)).Create(Stage);
        Stage.Step();
        return made;
    }
}
