using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using SQLitePCL;

namespace Gloamfield.Server.Storage;

/// <summary>Keeps a copy of the database for each of the last days. A copy that turns out damaged takes the place of none.</summary>
/// <param name="turn">Held by whoever uses the source.</param>
public sealed class DailyCopies(SqliteConnection source, Lock turn, string path, TimeProvider clock, ILogger log)
{
    private const int Kept = 7;
    private const int PagesAStep = 100;

    /// <summary>The latest first.</summary>
    public static IEnumerable<string> Of(string path) => Directory
        .GetFiles(Path.GetDirectoryName(Path.GetFullPath(path))!, Path.GetFileName(path) + ".????-??-??").OrderDescending();

    /// <summary>Makes one now, unless today has its own, and at each midnight.</summary>
    public async Task KeepAsync(CancellationToken stop)
    {
        while (!stop.IsCancellationRequested)
        {
            var now = clock.GetUtcNow().ToUnixTimeSeconds();
            try
            {
                Keep($"{path}.{Days.Date(now):O}", stop);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or SqliteException or InvalidDataException)
            {
                log.LogError("No copy of {Path} could be made: {Reason}", path, e.Message);
            }

            await Task.Delay(TimeSpan.FromSeconds(Days.NextDay(now) - now), stop).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
    }

    private void Keep(string file, CancellationToken stop)
    {
        if (File.Exists(file))
            return;

        var next = path + ".new";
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
            File.Delete(next); // one that has filled the disk would leave no room for the players
        }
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
