using System.Text;
using System.Text.Json;
using Gloamfield.Engine;

namespace Gloamfield.Client.State;

/// <summary>Keeps records in files of this machine, each as one line of Base64 over its JSON.</summary>
public sealed class Saver(string folder, Log log)
{
    private static readonly JsonSerializerOptions Format = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    public void Save(object record, string fileName)
    {
        var path = PathOf(fileName);
        try
        {
            Directory.CreateDirectory(folder);
            File.WriteAllText(path + ".new", Convert.ToBase64String(JsonSerializer.SerializeToUtf8Bytes(record, record.GetType(), Format)));
            File.Move(path + ".new", path, overwrite: true); // the old one stands until the new one is whole
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            log.Error($"{path} can't be written", fault);
        }
    }

    /// <summary>The record as it was saved, or a new one. A damaged file is put aside.</summary>
    public T Load<T>(string fileName) where T : class, new()
    {
        var path = PathOf(fileName);
        if (!File.Exists(path))
            return new T();
        try
        {
            var json = Encoding.UTF8.GetString(Convert.FromBase64String(File.ReadAllText(path)));
            return JsonSerializer.Deserialize<T>(json, Format) ?? new T();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or FormatException or JsonException)
        {
            log.Error($"{path} can't be read", fault);
            if (File.Exists(path))
                File.Move(path, path + ".broken", overwrite: true);
            return new T();
        }
    }

    private string PathOf(string fileName) => Path.Combine(folder, fileName + ".json");
}
