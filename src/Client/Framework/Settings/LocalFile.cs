using System.Text;
using System.Text.Json;
using Gloamfield.Engine;

namespace Gloamfield.Client.Framework;

/// <summary>
/// A small file in the data folder. It is replaced whole or not at all, even when the power fails, and it can be replaced on a full
/// disk: the version before it is kept, and gives its room to the next. It also counts again when the last one is damaged. What goes
/// wrong is logged, and the game goes on.
/// </summary>
/// <param name="isSecret">Nobody else on this machine may read it. Nor can it be made anew: a lost one gives way to the one before.</param>
public sealed class LocalFile(string path, Log log, bool isSecret = false)
{
    private static Task _writing = Task.CompletedTask; // of all files, one after another

    private readonly string _before = path + ".before";

    /// <summary>What it holds; nothing when it isn't there. One that can't be read is put aside, not lost.</summary>
    public T? Read<T>(Func<string, T?> parse) where T : class
    {
        FinishWriting();
        if (isSecret && !File.Exists(path)) // whoever removes the others wants to begin anew
            GiveWay();
        return ReadPresent(parse) ?? ReadPresent(parse); // a damaged one has given way to the version before
    }

    /// <summary>Goes on beside the game, since a disk can take as long as three frames.</summary>
    public void Write(string text)
    {
        _writing = _writing.ContinueWith(_ => Replace(text), TaskScheduler.Default);
        if (isSecret)
            FinishWriting(); // the server may know it in a moment, and then it must not be lost
    }

    /// <summary>Waits until whatever was written, to any file, lies on the disk.</summary>
    public static void FinishWriting() => _writing.Wait();

    private void Replace(string text)
    {
        var next = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (isSecret && !OperatingSystem.IsWindows()) // there the whole folder is the player's own
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.Delete(_before);
            File.Delete(next);
            using (var stream = File.Open(next, options))
            {
                stream.Write(Encoding.UTF8.GetBytes(text));
                stream.Flush(flushToDisk: true); // or the new name could reach the disk before what it names
            }

            if (File.Exists(path))
                File.Replace(next, path, _before);
            else
                File.Move(next, path);
        }
        catch (Exception fault) when (IsOfTheDisk(fault))
        {
            log.Error($"{path} can't be written", fault);
        }
    }

    private static bool IsOfTheDisk(Exception fault) => fault is IOException or UnauthorizedAccessException;

    private T? ReadPresent<T>(Func<string, T?> parse) where T : class
    {
        if (!File.Exists(path))
            return null;
        try
        {
            return parse(File.ReadAllText(path)) ?? throw new FormatException("It holds nothing");
        }
        catch (Exception fault) when (IsOfTheDisk(fault) || fault is FormatException or JsonException)
        {
            log.Error($"{path} can't be read", fault);
            GiveWay();
            return null;
        }
    }

    /// <summary>
    /// Puts aside what is damaged, and the version before takes its place. That is one step: on a full disk, or when the game ends
    /// here, the player keeps what he has.
    /// </summary>
    private void GiveWay()
    {
        var (aside, hasBefore) = (path + ".broken", File.Exists(_before));
        try
        {
            if (!File.Exists(path) && hasBefore)
                File.Move(_before, path);
            else if (hasBefore)
                File.Replace(_before, path, aside);
            else if (File.Exists(path))
                File.Move(path, aside, overwrite: true);
            if (hasBefore)
                log.Warning($"{path} was lost; the version before it takes its place");
        }
        catch (Exception fault) when (IsOfTheDisk(fault))
        {
            log.Error($"{path} can't be put aside or brought back", fault);
        }
    }
}
