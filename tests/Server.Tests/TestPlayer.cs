using System.Net;
using Gloamfield.Server.Mail;
using Google.Protobuf;

namespace Gloamfield.Server.Tests;

/// <summary>
/// One player on a server of his own, for the tests of the game's rules. He calls over the wire as a client does; his state
/// can be set and read past the calls. A test fails when the server has logged a problem.
/// </summary>
public sealed class TestPlayer : IAsyncDisposable
{
    private TestPlayer(TestServer server, TestDevice device) => (Server, Device) = (server, device);

    public static GameTables Tables => TestServer.Tables;

    public TestServer Server { get; }

    public TestDevice Device { get; private set; }

    /// <summary>He begins on Friday, 15 January 2027, at 08:00.</summary>
    public long Now => Server.Clock.Now.ToUnixTimeSeconds();

    /// <summary>What came with the last reply.</summary>
    public List<Push> Pushes { get; private set; } = [];

    /// <summary>The rewards that the last call showed, id to count.</summary>
    public Dictionary<int, int> Rewards =>
        Content<long>(GameNoticeCode.RewardNotice).ToDictionary(shown => int.Parse(shown.Key), shown => (int)shown.Value);

    /// <summary>The wallet's totals that the last call told.</summary>
    public Dictionary<string, long> Totals => Content<long>(GameNoticeCode.WalletUpdate);

    /// <param name="passed">How many main levels he has won, with all that they open.</param>
    public static async Task<TestPlayer> Start(int passed = 0, Func<ServerOptions, ServerOptions>? setUp = null)
    {
        var server = await TestServer.StartAsync(setUp: setUp);
        var player = new TestPlayer(server, await server.LogInAsync());
        await player.Change<LevelInfo>(levels => levels.LevelNow = passed + 1);
        return player;
    }

    /// <summary>His pieces are numbered from 1, in the order in which he gets them.</summary>
    public static string Uid(int number) => $"{number:D8}";

    /// <summary>Makes a call that has to succeed.</summary>
    public Task<TReply> Call<TRequest, TReply>(Call<TRequest, TReply> call, TRequest request)
        where TReply : class => Call<TReply>(call, request);

    /// <inheritdoc cref="Call{TRequest,TReply}"/>
    public Task<TReply> Call<TReply>(Call<Nothing, TReply> call)
        where TReply : class => Call<TReply>(call, null);

    /// <summary>As above, for a call that is only known by its name.</summary>
    /// <param name="request">A message, a record, a number or a text; nothing for an empty payload.</param>
    public async Task<TReply> Call<TReply>(string name, object? request = null)
    {
        var reply = await Send(name, request);
        Assert.True(reply.Status == HttpStatusCode.OK, $"{name}: {reply.Text} {string.Join('\n', Server.Problems)}");
        return Payload.Read<TReply>(reply.Call.Payload);
    }

    /// <inheritdoc cref="Call{TRequest,TReply}"/>
    public Task Call(string name, object? request = null) => Call<string>(name, request);

    /// <summary>Makes a call and tells why it was refused; null when it succeeded.</summary>
    public async Task<err?> Try(string name, object? request = null) =>
        await Send(name, request) is { Status: not HttpStatusCode.OK } reply ? (err)reply.Refusal.Code : null;

    /// <summary>Orders in the practice store, as <see cref="Try"/> calls.</summary>
    public Task<err?> TryOrder(OrderType type, int id) => Try(CallNames.rpc_order, new OrderRequest(type, id));

    /// <summary>The messages that the last call pushed under a code.</summary>
    public List<T> Pushed<T>(GameNoticeCode code)
        where T : IMessage => [.. Content<string>(code).Values.Select(Payload.Read<T>)];

    public Task Change(Action<Player> change) => Server.Game.ChangePlayerAsync(Device.User, change);

    public Task Change<T>(Action<T> change)
        where T : class, new() => Change(player => change(player.Get<T>()));

    /// <summary>Gives items, gear or charms, without counting them for any task.</summary>
    public Task Give(int id, int count = 1) => Change(player => player.Goods.Refund(id, count));

    /// <summary>Sets how much he has of an item.</summary>
    public Task Set(int item, long total) => Change(player => player.Wallet.Set(item, total));

    public Task<T> Read<T>(Func<Player, T> read) => Server.Game.ReadPlayerAsync(Device.User, read);

    public Task<T> Stored<T>()
        where T : class, new() => Read(player => player.Get<T>());

    /// <summary>How many he has of an item, or how many pieces of a gear or charm.</summary>
    public Task<long> Owned(int id) =>
        Read(player => ItemIds.IsPiece(id) ? player.Inventory.All.Count(piece => piece.Cid == id) : player.Wallet[id]);

    public Task<long> Counted(TaskMainType kind, Period period = Period.Lifetime) => Read(player => player.Progress.Count(kind, period));

    /// <summary>Those in his mailbox whose title begins so.</summary>
    public async Task<List<mail>> Letters(string title) =>
        (await Stored<Mailbox>()).Letters.FindAll(letter => letter.Title.StartsWith(title, StringComparison.Ordinal));

    /// <summary>Moves the clock, backwards too, and logs in again, since no session lasts for ever.</summary>
    public async Task Wait(int days = 0, int hours = 0, int seconds = 0)
    {
        Server.Clock.Now += new TimeSpan(days, hours, 0, seconds);
        Device = await Server.LogInAsync();
    }

    /// <summary>Starts a level and lets time pass. Gives the report of a battle in which nothing happened, to be filled in.</summary>
    public async Task<ArgLevelSettle> Fight(int level, bool won = true, int seconds = 600)
    {
        var run = await Call(CallNames.RpcLevelStart, level);
        await Wait(seconds: seconds);
        return new ArgLevelSettle { Seed = run.Seed, LevelNow = level, Victory = won, LevelLast = seconds };
    }

    public async ValueTask DisposeAsync()
    {
        await Server.DisposeAsync();
        Assert.True(Server.Problems.Count == 0, string.Join('\n', Server.Problems));
    }

    private async Task<Reply> Send(string name, object? request)
    {
        var reply = await Device.CallAsync(name, Payload.Write(request ?? Nothing.Here));
        Pushes = reply.Status == HttpStatusCode.OK ? reply.Call.Pushes ?? [] : [];
        return reply;
    }

    private Dictionary<string, T> Content<T>(GameNoticeCode code) =>
        Pushes.SingleOrDefault(push => push.Code == (int)code) is { } found ? WireJson.Read<Dictionary<string, T>>(found.Content) : [];
}
