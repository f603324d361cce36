using System.Xml;
using System.Xml.Linq;

namespace Gloamfield.Engine.Templates;

/// <summary>
/// The files under the content folder. Names go without the folder and without the ending; "Assets/Data/" in front, as tables
/// write it, means the folder itself.
/// </summary>
public sealed class ContentLoader
{
    private const string TablePrefix = "Assets/Data/";

    private readonly Dictionary<string, Template> _templates = [];
    private readonly Dictionary<string, DataAsset> _assets = [];
    private readonly Dictionary<string, XElement> _documents = [];
    private readonly TypeCatalog _types;
    private readonly ValueReader _values = new();
    private readonly Layers _layers;

    internal ContentLoader(StageSettings settings)
    {
        Folder = Path.GetFullPath(settings.ContentFolder);
        _layers = settings.Layers;
        _types = new TypeCatalog(settings.Assemblies);
        _values.Register(typeof(Template), written => Exists(written.Text)
            ? Template(written.Text)
            : throw new FormatException("there is no such file"));
    }

    public string Folder { get; }

    /// <summary>Lets attributes of a type be written as a name, such as a picture's.</summary>
    public void Register<T>(Func<string, T> find) => _values.Register(typeof(T), written => find(written.Text));

    /// <summary>The same, for who also wants to say where the name was written.</summary>
    public void Register<T>(Func<string, string, T> find) => _values.Register(typeof(T), written => find(written.Text, written.ToString()));

    /// <summary>The full path of a file of content.</summary>
    public string PathOf(string name, string ending) =>
        Path.Combine(Folder, NameOf(name).Replace('/', Path.DirectorySeparatorChar) + ending);

    public bool Exists(string name, string ending = ".xml") => File.Exists(PathOf(name, ending));

    /// <summary>A template by name. It is read at its first use.</summary>
    public Template Template(string name)
    {
        name = NameOf(name);
        if (_templates.TryGetValue(name, out var template))
            return template;
        if (!Exists(name))
            throw new ContentException(name + ".xml", 0, "there is no such template");
        return _templates[name] = new Template(name, () => Reader(name).ReadTemplate(Document(name)));
    }

    public T Data<T>(string name) where T : DataAsset => (T)Data(typeof(T), name);

    /// <summary>All names of templates and data assets below a folder, for checks and lists.</summary>
    public IEnumerable<string> NamesBelow(string folder = "")
    {
        var root = Path.Combine(Folder, folder);
        return !Directory.Exists(root)
            ? []
            : Directory.EnumerateFiles(root, "*.xml", SearchOption.AllDirectories)
                .Select(file => Path.ChangeExtension(Path.GetRelativePath(Folder, file), null).Replace(Path.DirectorySeparatorChar, '/'))
                .Order(StringComparer.Ordinal);
    }

    /// <summary>Reads a file, whichever kind it is, and throws what is wrong with it.</summary>
    public void Check(string name)
    {
        if (TemplateReader.IsTemplate(Document(NameOf(name)), _types))
            Template(name).Load();
        else
            Data(typeof(DataAsset), name);
    }

    internal DataAsset Data(Type type, string name)
    {
        name = NameOf(name);
        if (!_assets.TryGetValue(name, out var asset))
            _assets[name] = asset = Reader(name).ReadAsset(Document(name));

        return type.IsInstanceOfType(asset)
            ? asset
            : throw new ContentException(name + ".xml", 1, $"holds a {asset.GetType().Name}, wanted is a {type.Name}");
    }

    internal XElement Document(string name)
    {
        if (_documents.TryGetValue(name, out var known))
            return known;
        var file = PathOf(name, ".xml");
        if (!File.Exists(file))
            throw new ContentException(name + ".xml", 0, "there is no such file");
        try
        {
            return _documents[name] = XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException fault)
        {
            throw new ContentException(name + ".xml", fault.LineNumber, fault.Message, fault);
        }
    }

    private TemplateReader Reader(string name) => new(this, _types, _values, _layers, name);

    private static string NameOf(string name)
    {
        name = name.StartsWith(TablePrefix, StringComparison.Ordinal) ? name[TablePrefix.Length..] : name;
        return name.EndsWith(".xml", StringComparison.Ordinal) ? name[..^4] : name;
    }
}
