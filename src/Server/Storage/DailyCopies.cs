using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using SQLitePCL;

namespace Gloamfield.Server.Storage;

/// <summary>Keeps a whole copy of the database for each of the last days, or fewer where the disk has no room.</summary>
/// <param name="turn">Held by whoever uses the source.</param>
public sealed class DailyCopies(SqliteConnection source, Lock turn, string path, TimeProvider clock, ILogger log)
{
    private const int Kept = 7;
    private const int Spare = 16 << 20; // bytes that stay free for what players do
    private const int PagesAStep = 100;

    /// <summary>The latest first, and last the one that a game has made, or an earlier version.</summary>
    public static IEnumerable<string> Of(string path) => Directory
        .GetFiles(Path.GetDirectoryName(Path.GetFullPath(path))!, Path.GetFileName(path) + ".????-??-??").OrderDescending()
        .Append(DatabaseFile.CopyOf(Path.GetFullPath(path))).Where(File.Exists);

    /// <summary>Makes one now and at each full hour, unless today has its own.</summary>
    public async Task KeepAsync(CancellationToken stop)
    {
        while (!stop.IsCancellationRequested)
        {
            var now = clock.GetUtcNow().ToUnixTimeSeconds();
            try
            {
                Keep($"{path}.{Days.Date(now):O}", stop);
            }
            catch (Exception e) when (DatabaseFile.IsDamage(e))
            {
                log.LogError("{Path} is damaged. What players do now gets into no copy. Start the server again to choose one.", path);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or SqliteException)
            {
                log.LogError("No copy of {Path} could be made: {Reason}", path, e.Message);
            }

            var rest = TimeSpan.FromSeconds(Days.Hour - now % Days.Hour);
            await Task.Delay(rest, stop).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
    }

    private void Keep(string file, CancellationToken stop)
    {
        var next = path + ".new";
        File.Delete(next); // a killed server may have left half of one
        var isKept = File.Exists(file);
        var hasRoom = MakeRoom(Spare + (isKept ? 0 : new FileInfo(path).Length));
        if (isKept)
            return;
        if (!hasRoom)
            throw new IOException("The disk has no room for it.");

        try
        {
            if (!Copy(next, stop))
                return;
            DatabaseFile.Connect(next).Dispose(); // fails if it is damaged
            DatabaseFile.PutInPlace(next, file);
            foreach (var old in Of(path).Skip(Kept))
                File.Delete(old);
        }
        finally
        {
            File.Delete(next);
        }
    }

    /// <summary>The oldest go until the disk has as many free bytes, but never the last.</summary>
    private bool MakeRoom(long bytes)
    {
        var missing = bytes - new DriveInfo(Path.GetFullPath(path)).AvailableFreeSpace;
        foreach (var old in Of(path).Skip(1).Reverse().TakeWhile(_ => missing > 0))
        {
            missing -= new FileInfo(old).Length; // reckoned, as some disks say only later what has become free
            File.Delete(old);
        }

        return missing <= 0;
    }

    /// <summary>In small steps, between which the server goes on. False when it was stopped.</summary>
    private bool Copy(string file, CancellationToken stop)
    {
        DatabaseFile.CreateForOwner(file);
        using var written = File.OpenHandle(file, access: FileAccess.Write, share: FileShare.ReadWrite);
        using var copy = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        copy.Open();
        using var command = new SqliteCommand("pragma journal_mode=off; pragma synchronous=off", copy);
        command.ExecuteNonQuery();

        using var backup = raw.sqlite3_backup_init(copy.Handle, "main", source.Handle, "main");
        var result = raw.SQLITE_OK;
        while (result == raw.SQLITE_OK && !stop.IsCancellationRequested)
        {
            lock (turn)
                result = raw.sqlite3_backup_step(backup, PagesAStep);
            RandomAccess.FlushToDisk(written); // all of it at the end would hold up the server's own writing
        }

        SqliteException.ThrowExceptionForRC(result, copy.Handle);
        return result == raw.SQLITE_DONE;
    }
}
