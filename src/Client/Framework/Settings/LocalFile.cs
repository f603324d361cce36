using System.Text;
using System.Text.Json;
using Gloamfield.Engine;

namespace Gloamfield.Client.Framework;

/// <summary>
/// A small file in the data folder. It is replaced whole or not at all, even when the power fails. What goes wrong with it is
/// logged, and the game goes on.
/// </summary>
/// <param name="isSecret">Nobody else on this machine may read it.</param>
public sealed class LocalFile(string path, Log log, bool isSecret = false)
{
    /// <summary>What it holds; nothing when it isn't there. One that can't be read is put aside, not lost.</summary>
    public T? Read<T>(Func<string, T?> parse) where T : class
    {
        if (!File.Exists(path))
            return null;
        try
        {
            return parse(File.ReadAllText(path));
        }
        catch (Exception fault) when (IsOfTheDisk(fault) || fault is FormatException or JsonException)
        {
            log.Error($"{path} can't be read", fault);
            PutAside();
            return null;
        }
    }

    public void Write(string text)
    {
        var next = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (isSecret && !OperatingSystem.IsWindows()) // there the whole folder is the player's own
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.Delete(next);
            using (var stream = File.Open(next, options))
            {
                stream.Write(Encoding.UTF8.GetBytes(text));
                stream.Flush(flushToDisk: true); // or the new name could reach the disk before what it names
            }

            File.Move(next, path, overwrite: true);
        }
        catch (Exception fault) when (IsOfTheDisk(fault))
        {
            log.Error($"{path} can't be written", fault);
        }
    }

    private static bool IsOfTheDisk(Exception fault) => fault is IOException or UnauthorizedAccessException;

    private void PutAside()
    {
        try
        {
            File.Move(path, path + ".broken", overwrite: true);
        }
        catch (Exception fault) when (IsOfTheDisk(fault))
        {
            log.Error($"{path} can't be put aside", fault);
        }
    }
}
