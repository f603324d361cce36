/*
 * Checks how Doorman decides which connections get through to the server behind it, without a real
 * network. A Visitor plays a connection: its visit begins in the constructor, SpeakAsync sends its
 * first words, and HeardInside shows whether it got in. A visit that is turned away simply ends,
 * so the tests await Visit and then look at what was heard. Where patience is infinite, only
 * crowding or closing can end a silent visit.
 */
using System.IO.Pipelines;
using System.Net;
using Gloamfield.Server.Http;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.Extensions.Logging.Abstractions;

namespace Gloamfield.Server.Tests.Http;

public class DoormanTests
{
    [Fact]
    public async Task Of_many_who_say_nothing_the_first_have_to_go_and_whoever_speaks_comes_in()
    {
        var doorman = new Doorman(Timeout.InfiniteTimeSpan, 40, NullLogger<Doorman>.Instance);
        // The neighbour comes before all the others and is silent too, so he would go first if the
        // silent were counted together and not by address.
        var neighbour = new Visitor(doorman, "203.0.113.2");
        var silent = Enumerable.Range(0, 150).Select(_ => new Visitor(doorman, "203.0.113.1")).ToList();

        // Of 150 silent visitors from one address the latest 100 may stay, and the 50 who came
        // first have to go.
        await Task.WhenAll(silent.Take(50).Select(static visitor => visitor.Visit));
        Assert.All(silent.Skip(50).Append(neighbour), static visitor => Assert.False(visitor.Visit.IsCompleted));

        var player = new Visitor(doorman, "203.0.113.1");
        await player.SpeakAsync("GET");
        await player.Visit;
        // The first words must still be there to read inside, so the doorman may not use them up
        // while he waits for them.
        Assert.Equal("GET", player.HeardInside);
        Assert.Null(silent[0].HeardInside);
    }

    [Fact]
    public async Task Whoever_says_nothing_for_too_long_has_to_go()
    {
        var visitor = new Visitor(new Doorman(TimeSpan.FromMilliseconds(1), 40, NullLogger<Doorman>.Instance), "203.0.113.1");

        await visitor.Visit;

        Assert.Null(visitor.HeardInside);
    }

    [Fact]
    public async Task Nobody_who_says_nothing_holds_up_the_end_of_the_server()
    {
        var visitor = new Visitor(new Doorman(Timeout.InfiniteTimeSpan, 40, NullLogger<Doorman>.Instance), "203.0.113.1");

        // The visitor neither speaks nor runs out of time, so only this signal can end the visit.
        visitor.RequestClose();

        await visitor.Visit;
        Assert.Null(visitor.HeardInside);
    }

    [Fact]
    public async Task One_address_never_gets_more_than_half_of_the_room()
    {
        // The room is 40, so one address may hold 20 places: of its 30 visitors 10 are sent away,
        // and the neighbour still gets in.
        var doorman = new Doorman(Timeout.InfiniteTimeSpan, 40, NullLogger<Doorman>.Instance);
        var crowd = Enumerable.Range(0, 30).Select(_ => new Visitor(doorman, "203.0.113.1") { Stays = true }).ToList();
        foreach (var visitor in crowd)
            await visitor.SpeakAsync("GET");
        var neighbour = new Visitor(doorman, "203.0.113.2");
        await neighbour.SpeakAsync("GET");

        await neighbour.Visit;
        // Takes the visits as they end, since it is not fixed which ten are sent away.
        var sentAway = await Task.WhenEach(crowd.Select(static visitor => visitor.Visit)).Take(10).CountAsync();
        Assert.Equal((10, "GET"), (sentAway, neighbour.HeardInside));
        Assert.Equal(20, crowd.Count(static visitor => !visitor.Visit.IsCompleted));
    }

    /// <summary>
    /// One object is the transport, the application side and the closing notice of its connection,
    /// so the doorman needs nothing else to serve it.
    /// </summary>
    private sealed class Visitor : IDuplexPipe, IConnectionLifetimeNotificationFeature
    {
        private readonly Pipe _words = new();
        private readonly CancellationTokenSource _closing = new();

        public Visitor(Doorman doorman, string address)
        {
            var connection = new DefaultConnectionContext("", this, this) { RemoteEndPoint = new IPEndPoint(IPAddress.Parse(address), 1) };
            connection.Features.Set<IConnectionLifetimeNotificationFeature>(this);
            // The visit starts at once, so the order in which visitors are created is the order in
            // which they arrive.
            Visit = doorman.ServeAsync(connection, async inside =>
            {
                HeardInside = System.Text.Encoding.ASCII.GetString((await inside.Transport.Input.ReadAsync()).Buffer.FirstSpan);
                // Stays is set only after the constructor has run. It is read in time because this
                // line is reached after the first words, which SpeakAsync sends later.
                if (Stays)
                    await Task.Delay(Timeout.Infinite);
            });
        }

        public Task Visit { get; }

        public bool Stays { get; init; }

        public string? HeardInside { get; private set; }

        public PipeReader Input => _words.Reader;

        public PipeWriter Output => _words.Writer;

        public CancellationToken ConnectionClosedRequested { get => _closing.Token; set => throw new NotSupportedException(); }

        public void RequestClose() => _closing.Cancel();

        public async Task SpeakAsync(string words) => await _words.Writer.WriteAsync(System.Text.Encoding.ASCII.GetBytes(words));
    }
}
