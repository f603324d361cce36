/*
 * Tests how the game's database file survives restarts, kills, damage, a full disk and a second
 * server. The usual course is to start a server on a file in the test's own folder, log in and add
 * gold, stop it, spoil or copy the file, and start another. The old device's tokens are then used
 * at the new address, so a right amount of gold shows that both session and player were kept. The
 * first server must be disposed before the next start, because a file in use is refused.
 */
using System.Net;
using Gloamfield.Server.Storage;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging.Abstractions;

namespace Gloamfield.Server.Tests.Storage;

public sealed class DatabaseFileTests : IDisposable
{
    private const int Gold = 204001;

    /// <summary>
    /// The test framework makes a new instance for each case, so each has its own folder and the
    /// fixed file name is never shared.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("gloamfield").FullName;

    /// <summary>
    /// This name hides System.IO.Path within the class, hence the full name in the call.
    /// </summary>
    private string Path => System.IO.Path.Combine(_folder, "game.db");

    [Fact]
    public async Task Players_and_sessions_outlive_the_server()
    {
        TestDevice device;
        await using (var server = await TestServer.StartAsync(Path))
        {
            device = await server.LogInAsync();
            await device.CallAsync("rpc_add_money", """{"204001":5}""");
        }

        await using var next = await TestServer.StartAsync(Path);
        Assert.Null(next.Damage);
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path));
        Assert.Equal(5, await new TestDevice(next.Url) { Tokens = device.Tokens }.ItemsAsync(Gold));
    }

    [Fact]
    public async Task A_lost_journal_costs_no_more_than_the_last_sitting_even_of_a_game_that_is_always_killed()
    {
        var (killed, killedAgain) = (Path + "2", Path + "3");
        TestDevice device;
        await using (var server = await TestServer.StartAsync(Path))
        {
            device = await server.LogInAsync();
            await device.CallAsync("rpc_add_money", """{"204001":5}""");
            // Copied while the server still runs, file and journal are what a killed game leaves
            // behind.
            File.Copy(Path, killed);
            File.Copy(Path + "-wal", killed + "-wal");
        }

        await using (await TestServer.StartAsync(killed))
            File.Copy(killed, killedAgain);

        await using var next = await TestServer.StartAsync(killedAgain);
        Assert.Equal(5, await new TestDevice(next.Url) { Tokens = device.Tokens }.ItemsAsync(Gold));
    }

    /// <summary>
    /// Ways to spoil a closed file, each with a name that the test also uses for its login.
    /// </summary>
    public static TheoryData<string, Action<FileStream>> Damages => new()
    {
        { "emptied", file => file.SetLength(0) },
        { "cut off", file => file.SetLength(file.Length / 2) },
        { "overwritten at the start", file => file.Write(new byte[100]) },
        {
            "overwritten in the middle", file =>
            {
                file.Position = 4096;
                // Spares the first and last 4096 bytes: in a file of 40,960 bytes, 32,768 are
                // overwritten. A file under 8192 bytes would make the count negative and throw.
                file.Write(Enumerable.Repeat((byte)0xA5, (int)file.Length - 8192).ToArray());
            }
        },
    };

    /// <summary>
    /// Without text the file is simply gone. Where the copy is damaged too, there is no gold to
    /// expect, since the session is lost with the rest.
    /// </summary>
    [Theory]
    [InlineData("This was a game once.", false, 5)]
    [InlineData("This was a game once.", true, null)]
    [InlineData(null, false, 5)]
    public async Task The_copy_of_the_last_good_start_takes_the_place_of_a_lost_file(string? left, bool isCopyDamaged, int? gold)
    {
        TestDevice? device = null;
        // The copy is made when a server starts. The second start copies a file with 5 gold and
        // then adds 5 more, so a restored game has 5 and not 10.
        for (var start = 0; start < 2; start++)
        {
            await using var server = await TestServer.StartAsync(Path);
            device = device == null ? await server.LogInAsync() : new TestDevice(server.Url) { Tokens = device.Tokens };
            await device.CallAsync("rpc_add_money", """{"204001":5}""");
        }

        File.Delete(Path);
        if (left != null)
            File.WriteAllText(Path, left);
        if (isCopyDamaged)
            File.WriteAllText(Path + ".last-good", "And so was this.");

        await using var next = await TestServer.StartAsync(Path);
        Assert.Equal(!isCopyDamaged, next.Damage!.IsRestored);
        if (gold != null)
            Assert.Equal(gold.Value, await new TestDevice(next.Url) { Tokens = device!.Tokens }.ItemsAsync(Gold));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path + ".last-good"));
    }

    [Fact]
    public async Task A_server_for_many_keeps_seven_days_and_asks_which_takes_the_place_of_a_damaged_file()
    {
        await using (var server = await TestServer.StartAsync(Path))
            await (await server.LogInAsync()).CallAsync("rpc_add_money", """{"204001":5}""");
        // Eight older copies and today's make nine, of which seven may stay.
        for (var day = 1; day <= 8; day++)
            File.WriteAllText($"{Path}.2027-01-0{day}", "An older copy");
        var today = Path + ".2027-01-15";

        // The copy is made in the background after the start, so the test waits for it to appear.
        await using (await StartForManyAsync())
            Assert.True(SpinWait.SpinUntil(() => File.Exists(today), TimeSpan.FromMinutes(1)));
        Assert.Equal((7, today), (DailyCopies.Of(Path).Count(), DailyCopies.Of(Path).First()));

        File.WriteAllText(Path, "This was a game once.");
        // Neither text is a database. The server must name this copy in its question but not
        // choose by itself.
        File.WriteAllText(Path + ".last-good", "A newer copy");
        var question = await Assert.ThrowsAsync<UnusableFile>(() => StartForManyAsync());
        Assert.Contains($"--restore \"{today}\"", question.Message);
        Assert.Contains(".last-good", question.Message);
        // Opened without sharing, so the restore fails halfway; the damaged file must then still
        // be in its place.
        using (File.Open(today, FileMode.Open, FileAccess.Read, FileShare.None)) // it can't be copied now
            await Assert.ThrowsAsync<UnusableFile>(() => StartForManyAsync("--restore", today));
        Assert.Equal("This was a game once.", File.ReadAllText(Path));
        await using var next = await StartForManyAsync("--restore", today);
        Assert.Equal(5, await (await next.LogInAsync()).ItemsAsync(Gold));
        Assert.Equal("A newer copy", File.ReadAllText(Path + ".last-good")); // it can still be chosen

        // Runs the arguments through the real command line reader, then carries over only the two
        // settings that matter here.
        Task<TestServer> StartForManyAsync(params string[] args) => TestServer.StartAsync(Path, setUp: options =>
        {
            var given = CommandLine.Read(args);
            return options with { DailyCopies = given.DailyCopies, Restore = given.Restore };
        });
    }

    [Fact]
    public async Task A_file_that_is_damaged_while_it_serves_is_said_to_be()
    {
        // This server has a file of its own and only lends its clock and its log; the damage is
        // done to the file at Path.
        await using var server = await TestServer.StartAsync();
        using var connection = DatabaseFile.Connect(Path);
        // Drops cached pages, so that the damage is read from the disk and not hidden by memory.
        using (var forget = new SqliteCommand("pragma shrink_memory", connection))
            forget.ExecuteNonQuery();
        // The connection still holds the file open, so writing has to be shared with it.
        using (var file = File.Open(Path, FileMode.Open, FileAccess.Write, FileShare.ReadWrite))
        {
            file.Position = 4096;
            file.Write(new byte[4096]);
        }

        using var stop = new CancellationTokenSource();

        // Stopped as soon as it has begun: the damage must be reported all the same, and the
        // cancelled task has to end without throwing.
        var copying = new DailyCopies(connection, new Lock(), Path, server.Clock, server).KeepAsync(stop.Token);
        await stop.CancelAsync();
        await copying;

        Assert.Contains("is damaged", Assert.Single(server.Problems));
    }

    [Fact]
    public async Task Half_a_copy_takes_no_room_on_a_full_disk()
    {
        await using (var server = await TestServer.StartAsync(Path))
            await server.LogInAsync();
        // A folder of that name keeps the finished copy from being put in its place. The server
        // must still start, report it once and remove the unfinished .new file.
        Directory.CreateDirectory(Path + ".last-good"); // where none can be put

        await using var next = await TestServer.StartAsync(Path);

        Assert.Contains("No copy", Assert.Single(next.Problems));
        Assert.Empty(Directory.GetFiles(_folder, "*.new"));
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public async Task A_damaged_file_is_set_aside_with_a_message(string what, Action<FileStream> damage)
    {
        await using (var server = await TestServer.StartAsync(Path))
            await server.LogInAsync();
        using (var file = File.Open(Path, FileMode.Open))
            damage(file);
        // Read after the damage and before the next start, to prove that the file set aside is the
        // same byte for byte.
        var damaged = File.ReadAllBytes(Path);

        await using var next = await TestServer.StartAsync(Path);

        Assert.Equal(damaged, File.ReadAllBytes(next.Damage!.SetAside));
        Assert.Contains(next.Damage!.SetAside, Assert.Single(next.Problems));
        // The server goes on with a new file, so players can log in again.
        Assert.NotNull(await next.LogInAsync(what));
    }

    [Fact]
    public async Task A_file_that_takes_nothing_more_fails_logins_and_calls_in_words_and_changes_nothing()
    {
        TestDevice device;
        await using (var server = await TestServer.StartAsync(Path))
            device = await server.LogInAsync();
        // Triggers that refuse writes to the session table stand for a full disk. They are added
        // while no server holds the file.
        Run("""
            create trigger full before insert on session begin select raise(fail, 'The disk is full'); end;
            create trigger still_full before update on session begin select raise(fail, 'The disk is full'); end;
            """);
        await using var next = await TestServer.StartAsync(Path);
        device = new TestDevice(next.Url) { Tokens = device.Tokens };

        Reply[] replies =
            [await device.LogInAsync("device", "device id of first"), await device.CallAsync("rpc_add_money", """{"204001":5}""")];

        var refusal = new Refusal((int)err.SystemError, ServerProtocol.NotStored);
        Assert.All(replies, reply => Assert.Equal((HttpStatusCode.InternalServerError, refusal), (reply.Status, reply.Refusal)));
        // One for the login and one for the call, so neither failure is swallowed or reported
        // twice.
        Assert.Equal(2, next.Problems.Count(static problem => problem.Contains("The disk is full")));
        // The gold must be missing from memory as well as from the file, although the server went
        // on running.
        Assert.Equal(0, await device.ItemsAsync(Gold));
    }

    [Fact]
    public async Task A_file_in_use_is_left_alone()
    {
        await using var server = await TestServer.StartAsync(Path);
        await server.LogInAsync();

        var refusal = await Assert.ThrowsAsync<UnusableFile>(() => TestServer.StartAsync(Path));

        Assert.Contains("in use", refusal.Message);
        Assert.NotNull(await server.LogInAsync());
    }

    [Fact]
    public async Task Of_two_that_begin_the_same_file_one_has_it_and_the_other_says_why_not()
    {
        // Which of the two wins is a matter of timing, so it is tried with 20 new files.
        for (var pair = 0; pair < 20; pair++)
        {
            var path = Path + pair;
            var both = await Task.WhenAll(Task.Run(() => Open(path)), Task.Run(() => Open(path)));

            await using var opened = Assert.Single(both.OfType<GameDatabase>());
            // The winner must not take a file the other has just begun for a damaged one.
            Assert.Null(opened.Damage);
            Assert.Contains("in use", Assert.Single(both.OfType<UnusableFile>()).Message);
        }

        static object Open(string path)
        {
            // The refusal is returned as a value, so that WhenAll does not throw and both outcomes
            // can be told apart by type.
            try
            {
                return new GameDatabase(path, TimeProvider.System, NullLogger.Instance);
            }
            catch (UnusableFile refusal)
            {
                return refusal;
            }
        }
    }

    [Fact]
    public async Task A_save_of_a_newer_version_is_left_as_it_is()
    {
        await using (var server = await TestServer.StartAsync(Path))
            await server.LogInAsync();
        Run("pragma user_version=99");
        // Compared after the refused start: the version has to be checked before anything is
        // written.
        var save = File.ReadAllBytes(Path);

        var refusal = await Assert.ThrowsAsync<UnusableFile>(() => TestServer.StartAsync(Path));

        Assert.Contains("newer version", refusal.Message);
        Assert.Equal(save, File.ReadAllBytes(Path));
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private void Run(string sql)
    {
        // Without pooling the connection really closes on disposal; a pooled one could keep the
        // file open into the next start or the deletion of the folder.
        using var connection = new SqliteConnection($"Data Source={Path};Pooling=false");
        connection.Open();
        using var command = new SqliteCommand(sql, connection);
        command.ExecuteNonQuery();
    }
}
