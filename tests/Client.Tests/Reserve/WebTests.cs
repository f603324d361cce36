/*
 * Checks how the HTTP components send protobuf requests and hand the outcome back, with a Peer
 * that plays the server. The usual path is to send, let the peer answer, run the client until no
 * request is held, and compare the words that the callbacks left in _outcomes, in their order. The
 * constructor writes the peer's address into the ServerConfig table and registers operation 99,
 * which the tests' requests and replies rely on.
 */
using Envelopes.Game.Envelope;
using Envelopes.Game.Proto;
using Envelopes.Game.Proto.Broadcast;
using Envelopes.Game.Proto.Path;
using Gloamfield.Reserve;
using Gloamfield.Reserve.Services;
using Gloamfield.Reserve.Web;
using Google.Protobuf;

namespace Gloamfield.Client.Tests.Reserve;

public sealed class WebTests : TrialStage
{
    /// <summary>A body for operation 99, action 2, that names the port 80.</summary>
    private const string Body = "2208 0863 1002 1A02 1050";

    private readonly Peer _peer;
    private readonly List<string> _outcomes = [];

    public WebTests()
    {
        _peer = new Peer(Client);
        ClientEntry.DataTable.Create("ServerConfig")!.Fill($"\t0\tHere\t1\t{_peer.Url}\t1");
        Http.AddHttpListener(new Register());
        Http.SystemErrorHandler = () => _outcomes.Add("system");
    }

    private static GameHttpComponent Http => ClientEntry.HttpComponent;

    public override void Dispose()
    {
        // The token is static and would outlive the test:
        // The_first_reply_leads_on_to_the_broadcast_service expects no Authorization header and
        // would fail with a token left over from the bare messages.
        NetHttpComponent.token = null;
        _peer.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// One reply may hold several messages, which are dealt with in turn: in the first case the
    /// middle one has no handler and is logged, and both its neighbours still reach Succeeded. An
    /// error code goes to Refused alone, even with a body behind it. A reply that cannot be parsed
    /// calls the system handler and then Failed.
    /// </summary>
    [Theory]
    [InlineData(Body + "2202 0806" + Body, "port 80|port 80", " cmd: 6  : 0   no handler")]
    [InlineData("2200" + Body, "port 80", "cmdId = 0 ")]
    [InlineData("2207 0863 1002 1A01 10" + Body, "port |port 80", "协议严重解析错误")]
    [InlineData("0807" + Body, "code 7", "网络协议错误码警告，Opcode:ServerRegister，action:2，errorCode:7")]
    [InlineData("2208 08", "system|failed", "PB response parse error! ")]
    public void A_reply_reaches_the_callback_that_it_is_meant_for(string reply, string outcomes, string logged)
    {
        Send();
        _peer.Answer(reply);
        Client.RunUntil(Http.IsHoldingListEmpty);

        Assert.Equal(outcomes, string.Join('|', _outcomes));
        Assert.Contains(Logged, line => line.StartsWith(logged));
    }

    [Theory]
    [InlineData(200, "port 80")]
    [InlineData(503, "system|failed")]
    public void A_failed_transfer_is_sent_once_more_under_a_new_id(int second, string outcomes)
    {
        Send();
        // The tuple is evaluated from left to right, so the 500 answers the first request and the
        // second status answers its repeat. With 503 the failure is told once, after the repeat,
        // not once for each try.
        var (first, again) = (_peer.Answer("", 500), _peer.Answer(Body, second));
        Client.RunUntil(Http.IsHoldingListEmpty);

        Assert.Equal(outcomes, string.Join('|', _outcomes));
        Assert.Equal(first.Body, again.Body);
        Assert.Matches("^[0-9a-f]{32}$", Peer.Header(again.Head, "Requestuuid"));
        Assert.NotEqual(Peer.Header(first.Head, "Requestuuid"), Peer.Header(again.Head, "Requestuuid"));
    }

    /// <summary>
    /// Sizes are counted in whole KB, rounded down: 61 * 1024 = 62,464, so one byte less still
    /// reads 60KB and gives no warning.
    /// </summary>
    [Theory]
    [InlineData(62_463, "60KB", false)]
    [InlineData(62_464, "61KB", true)]
    public void Large_replies_are_counted_and_warned_of(int length, string counted, bool warns)
    {
        Send();
        // Builds a field of exactly the wanted length: four bytes of tag and size, then the text.
        // Of the size, a varint, only the low seven bits are computed; E7 03 adds a fixed 487 *
        // 128 = 62,336. For 62,463 that makes 123 + 62,336 = 62,459. Lengths outside 62,340 to
        // 62,467 need other bytes here.
        _peer.Answer($"12 {(length - 4) % 128 + 128:X2} E7 03" + Peer.Hex(new string('x', length - 4)));
        Client.RunUntil(Http.IsHoldingListEmpty);

        Assert.Equal((counted, warns), (Http.PBBytesKB, Logged.Exists(static line => line.StartsWith(" 数据量过大 61K"))));
        Assert.Empty(Client.Errors);
    }

    [Fact]
    public void The_first_reply_leads_on_to_the_broadcast_service()
    {
        ClientEntry.Procedure.ChangeState<ProcedureConnectServer>();
        HttpRequest.SendGameMessage(OpCode.Path, 1);
        Assert.StartsWith("POST /main ", _peer.Answer(Body).Head);

        var (head, body) = _peer.Answer("");
        Assert.StartsWith("POST / ", head);
        Assert.Equal(("08631002", "99", "2"), (body, Peer.Header(head, "Proto-OpCode"), Peer.Header(head, "Proto-Action")));
        Assert.Equal("application/x-protobuf", Peer.Header(head, "Content-Type"));
        // The second header is looked at only if the first is missing, so null means that neither
        // was sent.
        Assert.Null(Peer.Header(head, "Content-Encoding") ?? Peer.Header(head, "Authorization"));

        var channels = ClientEntry.BroadcastChannelManager;
        channels.InChannel("System", isGameServer: true);
        // Leaving with the other isGameServer value does not undo the join above, so the request
        // still names the channel.
        channels.OutChannel("System", isGameServer: false);
        Assert.Equal(Peer.Bytes("0863 1001 1A0A 0A08" + Peer.Hex("System_0")), channels.DoRegister().Request.ToByteArray());
    }

    [Theory]
    [InlineData(Body, "port 80")]
    [InlineData("0807" + Body, "")]
    public void A_reply_by_another_road_reaches_those_who_listen_unless_it_is_a_refusal(string reply, string outcomes)
    {
        Http.SetHttpResponseCallback(OpCode.ServerRegister, 2,
            got => _outcomes.Add($"port {((GetRegisterServiceConfigResponse)got!).Port}"));

        Http.OnSocketFowarded(PBResponse.Parser.ParseFrom(Peer.Bytes(reply)));
        Stage.Step();

        Assert.Equal(outcomes, string.Join('|', _outcomes));
    }

    [Fact]
    public void A_server_may_name_routes_but_no_other_host()
    {
        // Put straight behind the server's address, a path that begins with @ would turn that
        // address into user information and name a new host. Such a route is passed over, and
        // GetUrl falls back to the bare server address.
        PathItem[] routes = [new() { Opcode = 1, Action = 1, Path = "@example.org" }, new() { Opcode = 1, Action = 2, Path = "/bag" }];
        HttpRequest.InitGamePath(new PathResponse { Paths = { routes } });

        Assert.Equal(_peer.Url, HttpRequest.GetUrl(HttpRequest.ServerPathType.GAME, OpCode.Account, 1));
        Assert.Equal(_peer.Url + "/bag", HttpRequest.GetUrl(HttpRequest.ServerPathType.GAME, OpCode.Account, 2));
    }

    [Theory]
    [InlineData("1A03 0A0178", 200, "port ")] // a message without a handler
    [InlineData("0803 120178", 200, "code 3")]
    [InlineData("", 200, "failed")]
    [InlineData("1A08", 200, "failed")]
    [InlineData("120178", 200, "failed")] // success, with nothing in it
    [InlineData("", 500, "failed")]
    public void A_bare_message_ends_in_exactly_one_callback(string reply, int status, string outcome)
    {
        var bare = Client.Add<NetHttpComponent>();
        bare.OnInitComponent();
        (NetHttpComponent.UrlPlatform, NetHttpComponent.token) = (_peer.Url, "word");

        bare.SendPlatLoginMessage("shop/a", "7", new RegisterBroadcastServiceRequest(), Succeeded, Failed, Refused);
        // The first try fails in every case, so the reply under test is the one to the repeat.
        _peer.Answer("", 500);
        var (head, body) = _peer.Answer(reply, status);
        Client.RunUntil(bare.IsHoldingListEmpty);

        // The slash inside the first argument is escaped, or it would split the path into one more
        // segment.
        Assert.StartsWith("POST /platform/login/shop%2Fa/7 ", head);
        Assert.Equal(("00", "Bearer word"), (body, Peer.Header(head, "Authorization")));
        Assert.Equal([outcome], _outcomes);
    }

    /// <summary>
    /// Failed stands before Succeeded here, while SendPlatLoginMessage takes Succeeded first.
    /// </summary>
    private void Send() => Http.SendMessage(_peer.Url, 99, 2, null, Failed, Succeeded, Refused);

    /// <summary>
    /// A null message, or one of another type, leaves "port " with nothing behind it.
    /// </summary>
    private void Succeeded(IMessage? message) => _outcomes.Add($"port {(message as GetRegisterServiceConfigResponse)?.Port}");

    private void Failed() => _outcomes.Add("failed");

    private void Refused(uint code) => _outcomes.Add($"code {code}");

    private sealed class Register : BaseHttpHandler
    {
        public override int GetOpCode() => (int)OpCode.ServerRegister;

        /// <summary>
        /// Ties action 2 to its response type; the action itself is empty because the tests listen
        /// through the callbacks that they pass in.
        /// </summary>
        protected override void OnInitAction() => AddAction<GetRegisterServiceConfigResponse>(2, _ => { });
    }
}
