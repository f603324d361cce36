/*
 * Tests the reserve's socket code against a Peer that sends hand-written bytes. Connect makes an
 * Agent, lets the peer accept it and waits until it is connected; the subscriptions made in the
 * constructor then turn the client's events into short texts in _heard. A test sends frames, runs
 * the client until enough has been heard, and compares texts and logs. The client reads and sends
 * while it is run, so tests wait through RunUntil, Step or Run instead of sleeping. A second kind
 * of frame, with named messages, has its own test.
 */
using Broker;
using Envelopes.Game.Proto;
using Envelopes.Game.Proto.HeartBeat;
using Gloamfield.Reserve;
using Gloamfield.Reserve.Tcp;
using Requests = Gloamfield.Reserve.Tcp.Sockets.Socket;

namespace Gloamfield.Client.Tests.Reserve;

public sealed class TcpTests : TrialStage
{
    private const string HeartBeatFrame = "AB09 00 04000000 080A 1001";

    /// <summary>A body for command 5, action 2, that carries the time 7.</summary>
    private const string Body = "2208 0805 1002 1A02 0807";

    /// <summary>
    /// The four bytes before the body hold its length, lowest byte first: 0A000000 is 10, the size
    /// of Body. If Body changes size, this length and those in the rows that embed it must change
    /// too.
    /// </summary>
    private const string Frame = "AB09 00 0A000000" + Body;

    private readonly Peer _peer;
    private readonly List<string> _heard = [];

    public TcpTests()
    {
        _peer = new Peer(Client);
        // A reply without a HeartBeat leaves the end of the text empty, hence the trailing blank
        // in some expected outcomes.
        Hear<ServerResponseEventArgs>(
            reply => $"{reply.CmdId}/{reply.ActionId} {reply.ErrorCode} {(reply.Packet as HeartBeat)?.TimeStamp}");
        Hear<ServerErrorEventArgs>(error => $"{error.CmdId}/{error.ActionId} header {error.Code} {error.info}");
        Hear<NetworkErrorEventArgs>(error => error.ErrorCode.ToString());
        Hear<DealErrorCodeEventArgs>(error => $"refused {error.ErrorCode}");
    }

    public override void Dispose()
    {
        _peer.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Frames_are_read_however_they_are_cut_and_a_request_gets_its_reply_once()
    {
        var agent = Connect();
        agent.Ask();
        _peer.Expect("AB09 00 04000000 0805 1002");

        foreach (var one in Peer.Bytes(Frame))
        {
            _peer.Send($"{one:X2}");
            Stage.Step();
        }

        // The empty frame between two full ones raises no event and does not disturb the next.
        // With the frame sent in pieces that makes three replies, while the request's callback is
        // used up after one.
        _peer.Send(Frame + "AB09 00 00000000" + Frame);
        Client.RunUntil(() => _heard.Count == 3);

        Assert.Equal(["5/2 0 7", "5/2 0 7", "5/2 0 7"], _heard);
        Assert.Equal(7, Assert.IsType<HeartBeat>(Assert.Single(agent.Replies)).TimeStamp);
        Assert.Empty(Client.Errors);
    }

    [Theory]
    [InlineData("AB09 C8 17000000 120178" + Body + Body, "5/2 header 200 x|5/2 header 200 x", "NetHandle:code-200 cmdId-5")]
    [InlineData("AB09 00 0C000000 0807" + Body, "5/2 7 ", null)] // and not with the message of the reply before it
    [InlineData("AB09 00 10000000 2204 0806 1002" + Body, "5/2 0 7", "msg process 6 has not been registered")]
    [InlineData("AB09 00 06000000 2204 0805 1009", "5/9 0 ", "invalid actionId 9 cmd:5")]
    public void Each_body_of_a_reply_has_its_own_outcome(string frame, string outcomes, string? logged)
    {
        Connect();
        _peer.Send(Frame);
        Client.RunUntil(() => _heard.Count == 1);

        _peer.Send(frame + Frame);
        // Counts the first Frame, the outcomes and the Frame sent behind them, which proves that
        // the channel still reads. The range below cuts the first and last off.
        Client.RunUntil(() => _heard.Count == outcomes.Split('|').Length + 2);

        Assert.Equal(outcomes, string.Join('|', _heard[1..^1]));
        Assert.Equal(logged, Client.Errors.Distinct().SingleOrDefault());
    }

    /// <summary>
    /// FFFFFFFF is -1 as a signed length. In the last two rows the hang-up cuts the frame short, so
    /// the error is one of receiving and not of parsing.
    /// </summary>
    [Theory]
    [InlineData("AC09 00 00000000", "DeserializePacketHeaderError")] // a wrong flag
    [InlineData("AB09 00 FFFFFF7F", "DeserializePacketHeaderError")] // 2 GB
    [InlineData("AB09 00 FFFFFFFF", "DeserializePacketHeaderError")]
    [InlineData("AB09 00 02000000 2208", "DeserializePacketError")] // ends in the middle of a field
    [InlineData("AB09 00 0A000000 2208", "ReceiveError")]
    [InlineData("AB09 00", "ReceiveError")]
    public void Bad_input_gets_one_error_and_a_closed_channel(string bytes, string error)
    {
        var agent = Connect();

        _peer.Send(bytes);
        _peer.HangUp();
        Client.RunUntil(() => agent.Socket.State == eSocketState.Disconnect);

        Assert.Equal([error], _heard);
        Assert.False(agent.Send(agent.CreateOrGetHeartBeatPacket()));
        Assert.Empty(Client.Errors);
    }

    [Fact]
    public void Silence_leads_to_one_new_channel_that_has_its_handlers()
    {
        var agent = Connect(heartBeat: 1); // several are missed while the reconnect waits
        _peer.Expect(HeartBeatFrame);
        Assert.Equal(eSocketState.Success, agent.Socket.State);

        Client.RunUntil(() => agent.Socket.State == eSocketState.Disconnect);
        // Stops the heartbeats before the new channel opens; left unanswered, they would end that
        // one too during the 20 seconds below.
        agent.HeartBeat = 0;
        _peer.Accept();
        _peer.Send(Frame);
        Client.RunUntil(() => _heard.Count == 1);
        // Long enough for a second reconnect to show itself, if one were queued.
        Stage.Run(seconds: 20);

        Assert.Equal(["5/2 0 7"], _heard);
        Assert.Single(Logged, line => line == "[Socket] [test]  ReconnectTimes ");
    }

    [Fact]
    public void A_destroyed_socket_stays_away()
    {
        var agent = Connect();
        _peer.HangUp();
        Client.RunUntil(() => Logged.Contains("[Socket] [test]  NetworkClosed"));

        // The loss has been noticed but no new call accepted, so destroying has to cancel the
        // reconnect; otherwise the peer would be called during the next 20 seconds.
        ClientEntry.Socket.DestorySocket(agent);
        Stage.Run(seconds: 20);

        Assert.Null(agent.Socket.Channel);
        Assert.False(_peer.IsCalled);
    }

    [Fact]
    public void A_name_instead_of_an_address_is_tried_again_every_five_seconds()
    {
        ClientEntry.Socket.CreateSocket<BattleSocket>().Connect(new SocketParams("localhost", 9, "battle"));

        Stage.Run(seconds: 11);

        // Tries fall at about 0, 5 and 10 seconds, so 11 seconds hold three.
        Assert.Equal(Enumerable.Repeat("[Socket] [battle]  Network ParseIpError  battle-localhost:9", 3), Client.Errors);
    }

    [Fact]
    public void A_peer_that_takes_nothing_is_given_up_before_memory_runs_out()
    {
        var agent = Connect();
        var large = new Envelopes.Game.Proto.Broadcast.BroadcastMessage { Data = Google.Protobuf.ByteString.CopyFrom(new byte[500_000]) };

        // The peer never reads, so with 500,000 bytes more on each turn the data piles up until
        // Send refuses. The error event is heard after one more step.
        Client.RunUntil(() => !agent.Send(Requests.CreatePacket(OpCode.Gm, 1, large)));
        Stage.Step();

        Assert.Equal(["SendError"], _heard);
    }

    [Fact]
    public void Micro_frames_carry_messages_under_their_names()
    {
        ClientEntry.MicroHandler.Discover([typeof(Hearts)]);
        var broker = Client.Add<NetTcpComponent>();
        broker.Port = _peer.Port;
        broker.OnInitComponent();
        _peer.Accept();
        _peer.Expect("00 00 11000000 0A0F" + Peer.Hex("broker.CmdLogin"));

        _peer.Send($"05 07 17000000 1A15 0A0F {Peer.Hex("broker.CmdHeart")} 1202 0809");
        _peer.Send($"00 00 13000000 1A11 0A0F {Peer.Hex("broker.CmdBreak")}");
        _peer.Send("00 00 05000000 0803 120178");
        // Here a frame with no content is an error, in contrast to the other kind of frame.
        _peer.Send("00 00 00000000");
        Client.RunUntil(() => _heard.Count == 2);

        Assert.Equal(["refused 3", "DeserializePacketError"], _heard);
        Assert.Equal(["heart 9"], Logged.FindAll(line => line.StartsWith("heart")));
        // Hearts has two methods for CmdHeart: one is kept and the other reported, so the heart is
        // logged once.
        Assert.Contains("Already exist packet type 'broker.CmdHeart', check 'Hearts' or 'Hearts'?.", Logged);
        Assert.Equal(["Message broker.CmdBreak not has handler"], Client.Errors);
    }

    /// <summary>
    /// The key is action * 100,000,000 + command in 32 bits: 43 gives 4,300,000,000, and less
    /// 4,294,967,296 that is 5,032,704.
    /// </summary>
    [Theory]
    [InlineData(5u, 2u, 200_000_005)]
    [InlineData(0u, 43u, 5_032_704)]
    public void Keys_of_requests_wrap_at_32_bits(uint command, uint action, long key) =>
        Assert.Equal(key, ClientNetSocketAgentBase.CalcKey(command, action));

    private Agent Connect(float heartBeat = 0)
    {
        var agent = ClientEntry.Socket.CreateSocket<Agent>();
        agent.HeartBeat = heartBeat;
        agent.Connect(new SocketParams("127.0.0.1", _peer.Port, "test"));
        _peer.Accept();
        Client.RunUntil(() => agent.IsConnected);
        return agent;
    }

    private void Hear<T>(Func<T, string> tell) where T : ClientEventArgsBase<T>, new() =>
        ClientEntry.Event.Subscribe(ClientEventArgsBase<T>.EventId, (_, args) => _heard.Add(tell((T)args)));

    private sealed class Agent : CommonLogicNetsocketAgentImpl, ICallback
    {
        public float HeartBeat { get; set; }

        public List<object?> Replies { get; } = [];

        public override float HeartBeatIntervalSecond => HeartBeat;

        public override void RegisterAllProtocolHandler() => AddHandler(5, new Times());

        public void Ask()
        {
            // Entered before sending, under the command and action that the reply will carry, as
            // this key leads the reply to its callback.
            _requestCallbackMap[CalcKey(5, 2)] = this;
            Send(Requests.CreatePacket(OpCode.Path, 2));
        }

        public void Invoke(object? reply) => Replies.Add(reply);
    }

    private sealed class Times : BaseSCPacketHandler
    {
        /// <summary>
        /// Action 2 is the one registered, so action 9 counts as invalid. The handler itself does
        /// nothing, as the tests listen to the event.
        /// </summary>
        public override void InitActions() => AddHandle<HeartBeat>(2, _ => { }, HeartBeat.Parser);

        public override uint GetOpCode() => 5;
    }

    private sealed class Hearts : HandlerBase
    {
        public void First(CmdHeart heart) => Utils.Debugger.LogWarning($"heart {heart.Time}");

        public void Second(CmdHeart heart) => First(heart);
    }
}
