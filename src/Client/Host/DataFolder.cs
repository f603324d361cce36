namespace Gloamfield.Client.Host;

/// <summary>Where this machine keeps the player's game and its log. One running game has it to itself.</summary>
public sealed class DataFolder : IDisposable
{
    /// <summary>The system lets go of it when the process ends, however it ends: the file that is left behind locks nothing.</summary>
    private readonly FileStream _lock;

    public DataFolder(string? path)
    {
        FullName = Path.GetFullPath(path ?? Usual);
        RequireRoom();
        try
        {
            _lock = new FileStream(Path.Combine(FullName, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException fault)
        {
            throw new IOException($"It is running already, with the data in {FullName}. Close that game first.", fault);
        }
        catch (UnauthorizedAccessException fault)
        {
            throw Unusable(fault);
        }
    }

    public string FullName { get; }

    private static string Usual => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Gloamfield");

    public void Dispose() => _lock.Dispose();

    /// <summary>A folder that is full, on a read-only disk or somebody else's looks like any other until something is written.</summary>
    private void RequireRoom()
    {
        try
        {
            Directory.CreateDirectory(FullName);
            var file = Path.Combine(FullName, $"trial-{Environment.ProcessId}");
            using var trial = new FileStream(file, FileMode.Create, FileAccess.Write, FileShare.None, 0, FileOptions.DeleteOnClose);
            trial.WriteByte(0);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw Unusable(fault);
        }
    }

    private IOException Unusable(Exception fault) => new(
        $"It can't keep your game in {FullName}: {fault.Message.TrimEnd('.')}. "
        + "Make room there and let yourself write to it, or start it with --data FOLDER to keep your game elsewhere.", fault);
}
