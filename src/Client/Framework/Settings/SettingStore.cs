/*
 * Keeps settings as strings in memory, with typed getters and setters that convert on the way. The
 * constructor loads them through a LocalFile; setters and RemoveAllSettings touch only the
 * dictionary, and Save hands the whole of it to the file.
 */
using System.Text.Json;
using Gloamfield.Engine;

namespace Gloamfield.Client.Framework;

/// <summary>
/// Small things that this machine remembers between two runs, such as volumes and the language. A change lasts once
/// <see cref="Save"/> was called.
/// </summary>
public sealed class SettingStore
{
    private readonly LocalFile _file;
    private Dictionary<string, string> _values;

    /// <param name="isSecret">As for a <see cref="LocalFile"/>.</param>
    public SettingStore(string folder, Log log, string name = "settings", bool isSecret = false)
    {
        _file = new LocalFile(Path.Combine(folder, name + ".json"), log, isSecret);
        // A null from the parser counts as damage to LocalFile, which then tries the version
        // before; if that yields nothing either, the store starts empty.
        var saved = _file.Read(static text => JsonSerializer.Deserialize<Dictionary<string, string>>(text)) ?? [];
        // JSON can hold null where the type says string; such entries are dropped and count as not
        // set.
        _values = saved.Where(static entry => entry.Value is not null).ToDictionary();
    }

    public bool HasSetting(string key) => _values.ContainsKey(key);

    public void RemoveAllSettings() => _values = [];

    public string GetString(string key, string otherwise = "") => _values.GetValueOrDefault(key, otherwise);

    /// <summary>
    /// Text that doesn't parse gives the fallback, as a missing key does.
    /// </summary>
    public bool GetBool(string key, bool otherwise = false) => bool.TryParse(GetString(key), out var value) ? value : otherwise;

    public int GetInt(string key, int otherwise = 0) => int.TryParse(GetString(key), out var value) ? value : otherwise;

    public float GetFloat(string key, float otherwise = 0) => float.TryParse(GetString(key), out var value) ? value : otherwise;

    public void SetString(string key, string value) => _values[key] = value;

    public void SetBool(string key, bool value) => SetString(key, value.ToString());

    public void SetInt(string key, int value) => SetString(key, value.ToString());

    public void SetFloat(string key, float value) => SetString(key, value.ToString("R"));

    /// <summary>
    /// Serialized before the write is queued, so later changes wait for the next Save.
    /// </summary>
    public void Save() => _file.Write(JsonSerializer.Serialize(_values));
}
