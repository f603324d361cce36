using System.Text;
using System.Text.Json;
using Gloamfield.Engine;
using Json = System.Text.Json.JsonSerializer;

namespace Gloamfield.Client.State;

/// <summary>Keeps records in files of this machine.</summary>
public sealed partial class Saver(string folder, Log log)
{
    public const string DefaultJsonExtension = ".json";

    private static readonly JsonSerializerOptions Writing = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    /// <summary>A null where the game counts on a value is damage, too.</summary>
    private static readonly JsonSerializerOptions Reading = new(Writing) { RespectNullableAnnotations = true };

    public event Action<object>? OnSaved;

    public event Action<object>? OnLoaded;

    public ISerializer Serializer { get; private set; } = new JsonSerializer(log);

    public string FileExtension { get; private set; } = DefaultJsonExtension;

    /// <summary>What is not named is done the usual way.</summary>
    public void Save(object record, string fileName, ISerializer? serializer = null, string? extension = null, PathType? pathKind = null)
    {
        (serializer ?? Serializer).Serialize(record, GetFilePath(fileName, extension, pathKind));
        OnSaved?.Invoke(record);
    }

    /// <summary>The record as it was saved, or a new one. A damaged file is put aside.</summary>
    public T Load<T>(string fileName, ISerializer? serializer = null, string? extension = null, PathType? pathKind = null)
        where T : class, new()
    {
        var record = (serializer ?? Serializer).Deserialize<T>(GetFilePath(fileName, extension, pathKind)) ?? new T();
        OnLoaded?.Invoke(record);
        return record;
    }

    public string GetFilePath(string fileName, string? extension = null, PathType? pathKind = null) =>
        Path.Combine(GetSavePath(pathKind ?? SavePath), fileName + (extension ?? FileExtension));

    /// <summary>One line of Base64 over the record's JSON.</summary>
    public sealed class JsonSerializer(Log log) : ISerializer
    {
        public void Serialize(object record, string filePath) =>
            new LocalFile(filePath, log).Write(Convert.ToBase64String(Json.SerializeToUtf8Bytes(record, Writing)));

        public T? Deserialize<T>(string filePath) where T : class => new LocalFile(filePath, log)
            .Read(static line => Json.Deserialize<T>(Encoding.UTF8.GetString(Convert.FromBase64String(line)), Reading));
    }
}
