using System.Text;
using System.Text.Json;

namespace Gloamfield.Client.Platform;

/// <summary>Where the desktop's analytics end: one JSON line each, in a file that never leaves the machine and never grows large.</summary>
/// <param name="limit">Bytes at which the older half is cut off.</param>
public sealed class AnalyticsFile(string folder, int limit = 4 << 20)
{
    public const string Name = "analytics.log";

    private readonly string _path = Path.Combine(folder, Name);
    private bool _hasFailed;

    /// <param name="json">An object.</param>
    public void Write(string channel, string name, string json)
    {
        if (_hasFailed)
            return;
        var (time, safeName) = (Utils.TimeHelp.CurTime, JsonEncodedText.Encode(name));
        var line = $$"""{"time":{{time}},"channel":"{{channel}}","name":"{{safeName}}","data":{{json}}}""";
        try
        {
            if (Append(line) > limit)
                CutOlderHalf();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            _hasFailed = true; // a full disk shall not spoil the game
            Utils.Debugger.LogWarning($"{_path} can't be written; analytics are dropped: {fault.Message}");
        }
    }

    /// <returns>The file's new length.</returns>
    private long Append(string line)
    {
        Directory.CreateDirectory(folder);
        using var file = new FileStream(_path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite);
        file.Write(Encoding.UTF8.GetBytes(line + "\n"));
        return file.Length;
    }

    private void CutOlderHalf()
    {
        var bytes = File.ReadAllBytes(_path);
        var lineEnd = Array.IndexOf(bytes, (byte)'\n', bytes.Length - limit / 2);
        File.WriteAllBytes(_path, bytes.AsSpan(lineEnd + 1));
    }
}
