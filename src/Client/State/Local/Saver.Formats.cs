using Gloamfield.Engine;
using Gloamfield.Shared;
using Json = System.Text.Json.JsonSerializer;

namespace Gloamfield.Client.State;

// Other forms and places than the game's own.
public sealed partial class Saver
{
    public const string DefaultBinaryExtension = ".bin";

    public enum Formats { Binary, JSON }

    /// <summary>The player's data folder, the program's folder, the content.</summary>
    public enum PathType { PersistentDataPath, DataPath, StreamingAssetsPath }

    public Formats Format => Serializer is BinarySerializer ? Formats.Binary : Formats.JSON;

    public PathType SavePath { get; private set; }

    /// <summary>Back to how a new one is.</summary>
    public void InitializeDefault() => Initialize(Formats.JSON, DefaultJsonExtension, PathType.PersistentDataPath);

    /// <param name="preferredExtension">Empty for the format's own.</param>
    public void Initialize(Formats format, string preferredExtension, PathType pathKind)
    {
        var isJson = format == Formats.JSON;
        Serializer = isJson ? new JsonSerializer(log) : new BinarySerializer(log);
        FileExtension = preferredExtension.Length > 0 ? preferredExtension : isJson ? DefaultJsonExtension : DefaultBinaryExtension;
        SavePath = pathKind;
    }

    public string GetSavePath(PathType pathKind) => pathKind switch
    {
        PathType.DataPath => AppContext.BaseDirectory,
        PathType.StreamingAssetsPath => ContentFolder.Find(),
        _ => folder,
    };

    /// <summary>The bare bytes of the record's JSON. A file never says which class is made of it.</summary>
    public sealed class BinarySerializer(Log log) : ISerializer
    {
        public void Serialize(object record, string filePath) => new LocalFile(filePath, log).Write(Json.Serialize(record, Writing));

        public T? Deserialize<T>(string filePath) where T : class =>
            new LocalFile(filePath, log).Read(static text => Json.Deserialize<T>(text, Reading));
    }
}
