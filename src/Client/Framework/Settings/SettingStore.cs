using System.Text.Json;

namespace Gloamfield.Client.Framework;

/// <summary>
/// Small things that this machine remembers between two runs, such as volumes and the language. A change lasts once
/// <see cref="Save"/> was called.
/// </summary>
public sealed class SettingStore
{
    private readonly string _file;
    private readonly bool _isSecret;
    private Dictionary<string, string> _values = [];

    /// <param name="isSecret">Nobody else on this machine may read the file.</param>
    public SettingStore(string folder, string name = "settings", bool isSecret = false)
    {
        _file = Path.Combine(folder, name + ".json");
        _isSecret = isSecret;
        if (!File.Exists(_file))
            return;
        try
        {
            _values = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(_file)) ?? [];
        }
        catch (JsonException)
        {
            File.Move(_file, _file + ".broken", overwrite: true); // kept, so that nothing is lost without a trace
        }
    }

    public bool HasSetting(string key) => _values.ContainsKey(key);

    public void RemoveAllSettings() => _values = [];

    public string GetString(string key, string otherwise = "") => _values.GetValueOrDefault(key, otherwise);

    public bool GetBool(string key, bool otherwise = false) => bool.TryParse(GetString(key), out var value) ? value : otherwise;

    public int GetInt(string key, int otherwise = 0) => int.TryParse(GetString(key), out var value) ? value : otherwise;

    public float GetFloat(string key, float otherwise = 0) => float.TryParse(GetString(key), out var value) ? value : otherwise;

    public void SetString(string key, string value) => _values[key] = value;

    public void SetBool(string key, bool value) => SetString(key, value.ToString());

    public void SetInt(string key, int value) => SetString(key, value.ToString());

    public void SetFloat(string key, float value) => SetString(key, value.ToString("R"));

    public void Save()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_file)!);
        var next = _file + ".new";
        File.Delete(next);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (_isSecret && !OperatingSystem.IsWindows()) // there the whole folder is the player's own
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = File.Open(next, options))
            JsonSerializer.Serialize(stream, _values);
        File.Move(next, _file, overwrite: true); // whole or not at all, even when the machine stops here
    }
}
