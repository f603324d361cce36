using System.Text;
using System.Text.Json;
using Gloamfield.Client.Framework;
using Gloamfield.Engine;

namespace Gloamfield.Client.State;

/// <summary>Keeps records in files of this machine, each as one line of Base64 over its JSON.</summary>
public sealed class Saver(string folder, Log log)
{
    private static readonly JsonSerializerOptions Format = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    /// <summary>A null where the game counts on a value is damage, too.</summary>
    private static readonly JsonSerializerOptions Reading = new(Format) { RespectNullableAnnotations = true };

    public void Save(object record, string fileName) =>
        FileOf(fileName).Write(Convert.ToBase64String(JsonSerializer.SerializeToUtf8Bytes(record, record.GetType(), Format)));

    /// <summary>The record as it was saved, or a new one. A damaged file is put aside.</summary>
    public T Load<T>(string fileName) where T : class, new() => FileOf(fileName).Read(Parse<T>) ?? new T();

    private static T? Parse<T>(string line) =>
        JsonSerializer.Deserialize<T>(Encoding.UTF8.GetString(Convert.FromBase64String(line)), Reading);

    private LocalFile FileOf(string fileName) => new(Path.Combine(folder, fileName + ".json"), log);
}
