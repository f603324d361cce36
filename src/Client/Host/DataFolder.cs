namespace Gloamfield.Client.Host;

/// <summary>Where this machine keeps the player's game and its log. One running game has it to itself.</summary>
public sealed class DataFolder : IDisposable
{
    private readonly FileStream _lock;

    public DataFolder(string? path)
    {
        FullName = Directory.CreateDirectory(path ?? Usual).FullName;
        _lock = Lock(Path.Combine(FullName, "lock"));
    }

    public string FullName { get; }

    private static string Usual => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Gloamfield");

    public void Dispose() => _lock.Dispose();

    /// <summary>The system lets go of the file when the process ends, however it ends: the one that is left behind locks nothing.</summary>
    private FileStream Lock(string file)
    {
        try
        {
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException fault) when (File.Exists(file))
        {
            throw new IOException($"It is running already, with the data in {FullName}. Close that game first.", fault);
        }
    }
}
