using System.Globalization;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;

namespace Gloamfield.Server.Storage;

/// <summary>
/// Opens the file that holds every player. A damaged one is set aside, never overwritten; a copy takes its place, and that of one
/// that is gone.
/// </summary>
public static class DatabaseFile
{
    public const string InMemory = ":memory:";

    private const long Version = 1;

    private const string Tables = """
        create table if not exists meta(key text primary key, value any) strict, without rowid;

        create table if not exists player(id text primary key, created int not null, banned int not null default 0)
            strict, without rowid;

        -- The ways to log in to an account. A device id is kept as its hash: who knows it is let in.
        create table if not exists identity(kind text, subject text, player text not null references player,
            primary key(kind, subject)) strict, without rowid;
        create index if not exists identity_of_player on identity(player, kind);

        -- With the last call and its answer, for a client that did not get it and sends the call again.
        create table if not exists session(id text primary key, player text not null references player,
            expires int not null, call int not null default 0, request blob, status int, reply blob) strict, without rowid;
        create index if not exists session_of_player on session(player);

        create table if not exists object(player text references player, collection text, key text, value text not null,
            primary key(player, collection, key)) strict, without rowid;
        """;

    private const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    private const int SqliteBusy = 5;
    private const int SqliteCorrupt = 11;
    private const int SqliteNotADatabase = 26;

    /// <summary>Opens the file, or creates it. Fails with an <see cref="UnusableFile"/>.</summary>
    /// <param name="path">The file, or ":memory:".</param>
    /// <param name="asks">
    /// Leaves a damaged file as it is until <paramref name="restore"/> names the copy that takes its place. Else that of the last good
    /// start does, and each good start makes one.
    /// </param>
    public static (SqliteConnection Connection, Damage? Damage) Open(
        string path, TimeProvider clock, ILogger log, bool asks = false, string? restore = null)
    {
        if (path == InMemory)
            return (Connect(path), null);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            using var turn = TakeTurn(path);
            File.Delete(CopyOf(path) + ".new"); // a killed game may have left half a copy, and with it no room
            var opened = OpenOrReplace(path, clock, log, asks, asks ? restore : CopyOf(path));
            if (!asks && opened.Damage == null)
                KeepCopy(opened.Connection, path, log);
            if (restore != null && opened.Damage == null)
                log.LogWarning("{Path} is whole, so --restore was not used. To have the copy all the same, move the file away.", path);
            return opened;
        }
        catch (Exception e) when (e is UnauthorizedAccessException or SqliteException or IOException and not UnusableFile)
        {
            throw new UnusableFile($"{path} can't be used: {e.Message.TrimEnd('.')}. "
                + "This user must be allowed to write to the file and to its folder, and the disk needs room.", e);
        }
    }

    private static (SqliteConnection Connection, Damage? Damage) OpenOrReplace(
        string path, TimeProvider clock, ILogger log, bool asks, string? copy)
    {
        try
        {
            if (!File.Exists(path) && (DailyCopies.Of(path).Any() || asks && copy != null))
                throw new InvalidDataException("The file is gone.");
            return (Connect(path), null);
        }
        catch (Exception finding) when (IsDamage(finding))
        {
            var hasCopy = File.Exists(copy);
            if (asks && !hasCopy)
                throw new UnusableFile(string.Join(Environment.NewLine, WhatToDo(path, copy, finding)), finding);

            var next = path + ".new";
            if (hasCopy)
                CopyWhole(copy!, next); // first, as the disk may have no room for it
            var aside = SetAside(path, clock);
            log.LogError(finding, "{Path} is damaged. What was left of it lies in {Aside}; {Replacement} takes its place.",
                path, aside, hasCopy ? copy : "a new one");
            if (!hasCopy)
                return (Connect(path), new Damage(aside, IsRestored: false));
            PutInPlace(next, path);
            var (connection, more) = OpenOrReplace(path, clock, log, asks, copy: null);
            return (connection, more ?? new Damage(aside, IsRestored: true));
        }
    }

    /// <summary>Only one at a time may judge, replace or begin the file. Once it is open, SQLite's own lock keeps others away.</summary>
    private static FileStream TakeTurn(string path)
    {
        var file = path + ".lock";
        try
        {
            return File.Open(file, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException e) when (File.Exists(file))
        {
            throw InUse(path, e);
        }
    }

    private static UnusableFile InUse(string path, Exception fault) =>
        new($"{path} is in use by another game or server. Close that one first.", fault);

    /// <summary>That of the last good start of a game.</summary>
    public static string CopyOf(string path) => path + ".last-good";

    private static IEnumerable<string> WhatToDo(string path, string? missing, Exception finding)
    {
        yield return $"{path} is damaged: {finding.Message}";
        if (missing != null)
            yield return $"There is no {missing} to restore.";

        var copies = DailyCopies.Of(path).OrderByDescending(File.GetLastWriteTimeUtc).ToList();
        if (copies.Count > 0)
            yield return "The server stays closed until you have chosen what takes its place. Start it once with one of these:";
        foreach (var copy in copies)
            yield return $"    --restore \"{copy}\"    as it was at {File.GetLastWriteTimeUtc(copy):u}";
        yield return copies.Count > 0
            ? "Or move it and its copies away to begin without any players."
            : "It has no copy. To begin without any players, move it away and start without --restore.";
    }

    /// <summary>Half of one would take the room that the next try needs.</summary>
    private static void CopyWhole(string file, string path)
    {
        try
        {
            File.Copy(file, path, overwrite: true);
        }
        catch
        {
            File.Delete(path);
            throw;
        }
    }

    /// <summary>Tells a file that is damaged from one that can't be reached.</summary>
    public static bool IsDamage(Exception fault) =>
        fault is InvalidDataException or SqliteException { SqliteErrorCode: SqliteCorrupt or SqliteNotADatabase };

    /// <summary>The last copy stands until the next one is whole. The game can be played without one.</summary>
    private static void KeepCopy(SqliteConnection connection, string path, ILogger log)
    {
        try
        {
            using var command = connection.CreateCommand();
            command.CommandText = "select count(*) from player";
            if (command.ExecuteScalar() is not 0L) // else it is worth no more than what the last copy holds
                Write(connection, CopyOf(path));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SqliteException)
        {
            log.LogWarning("No copy of {Path} could be made: {Reason}", path, e.Message);
        }
    }

    /// <summary>Writes all that a connection sees to a file, which is whole as soon as it is there.</summary>
    private static void Write(SqliteConnection connection, string path)
    {
        var next = path + ".new";
        try
        {
            CreateForOwner(next);
            using var command = connection.CreateCommand();
            command.CommandText = "vacuum into $file";
            command.Parameters.AddWithValue("$file", next);
            command.ExecuteNonQuery();
            PutInPlace(next, path);
        }
        finally
        {
            File.Delete(next); // half a file would leave no room for the players
        }
    }

    /// <summary>An empty file in the place of whatever was there. Whoever reads it later could log in as any of its players.</summary>
    public static void CreateForOwner(string path)
    {
        File.Delete(path);
        var forOwner = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            forOwner.UnixCreateMode = OwnerOnly;
        File.Open(path, forOwner).Dispose();
    }

    /// <summary>Gives a file its name when all of it is on the disk.</summary>
    public static void PutInPlace(string file, string path)
    {
        using (var written = File.OpenHandle(file, access: FileAccess.Write))
            RandomAccess.FlushToDisk(written);
        File.Move(file, path, overwrite: true);
    }

    /// <summary>Begins an empty database.</summary>
    private static void Begin(string path)
    {
        File.Delete(path + "-wal"); // left by a file that is gone
        using var empty = Connect(InMemory);
        Write(empty, path);
    }

    /// <summary>Opens a file that is whole, or begins one.</summary>
    public static SqliteConnection Connect(string path)
    {
        if (File.Exists(path) && new FileInfo(path).Length == 0)
            throw new InvalidDataException("The file is empty.");
        if (path != InMemory && !File.Exists(path))
            Begin(path);

        var source = new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 2 };
        var connection = new SqliteConnection(source.ToString());
        try
        {
            connection.Open();
            Prepare(connection);
            return connection;
        }
        catch (SqliteException e) when (e.SqliteErrorCode == SqliteBusy)
        {
            connection.Dispose();
            throw InUse(path, e);
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    private static void Prepare(SqliteConnection connection)
    {
        // Exclusive: two servers on one file would each answer from what they remember. Full: an answered call
        // survives a power cut.
        Run("pragma locking_mode=exclusive; pragma journal_mode=wal; pragma synchronous=full; pragma foreign_keys=on;");

        if (Ask("pragma quick_check(1)") is not "ok" and var finding)
            throw new InvalidDataException($"The check found: {finding}");

        if (Ask("pragma user_version") is long version and > Version)
        {
            throw new UnusableFile($"{connection.DataSource} was written by a newer version of the game. Install that one to go on.")
            {
                IsNewer = true,
            };
        }

        // A killed server leaves its past in the journal. Were that lost, the file would pass for an older one.
        Run($"begin immediate; {Tables} pragma user_version={Version}; commit; pragma wal_checkpoint(truncate);");

        void Run(string sql)
        {
            using var command = connection.CreateCommand();
            command.CommandText = sql;
            command.ExecuteNonQuery();
        }

        object? Ask(string sql)
        {
            using var command = connection.CreateCommand();
            command.CommandText = sql;
            return command.ExecuteScalar();
        }
    }

    private static string SetAside(string path, TimeProvider clock)
    {
        var time = clock.GetUtcNow().ToString("yyyyMMdd'T'HHmmss'Z'", CultureInfo.InvariantCulture);
        var aside = $"{path}.damaged-{time}";
        for (var i = 2; File.Exists(aside); i++)
            aside = $"{path}.damaged-{time}-{i}";

        foreach (var part in (string[])["", "-wal", "-shm"])
        {
            if (File.Exists(path + part))
                File.Move(path + part, aside + part);
        }

        return aside;
    }
}

/// <summary>What was done about a damaged database.</summary>
/// <param name="SetAside">Where what was left of it lies now.</param>
/// <param name="IsRestored">The copy of its last good start took its place; else a new one did.</param>
public sealed record Damage(string SetAside, bool IsRestored);

/// <summary>The database can't be opened. The message says what to do.</summary>
public sealed class UnusableFile(string message, Exception? inner = null) : IOException(message, inner)
{
    /// <summary>Nothing is wrong with it but that this version can't read it.</summary>
    public bool IsNewer { get; init; }
}
