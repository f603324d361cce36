/*
 * Drives one socket from Update: while a connect is pending it only looks whether the task has
 * ended, and afterwards each step writes the queue, reads what has come and counts toward the next
 * heartbeat. Reading alternates between header and body, a state held in _header, _incoming and
 * _received and switched by Expect. The helper turns packets into bytes and back, and the handler
 * registered for a packet's id takes it. Fail closes before it fires, so the connection is already
 * gone when the error event is raised.
 */
using System.Net;
using System.Net.Sockets;
using Gloamfield.Engine;
using Google.Protobuf;

namespace Gloamfield.Reserve.Tcp;

/// <summary>
/// One TCP connection that carries frames of a header and a body. It never waits and has no thread: all happens in the game's
/// step. Whatever goes wrong closes it and is told in one event.
/// </summary>
public sealed class NetworkChannel
{
    /// <summary>A header that announces more is refused before any room is made for the body.</summary>
    public const int MaxPacketLength = 1 << 20;

    /// <summary>
    /// Four of the largest bodies, 4,194,304 bytes; when more than this waits to be sent, Send
    /// fails the channel.
    /// </summary>
    private const int MaxUnsent = 4 * MaxPacketLength;
    private const int MaxReadsPerStep = 256; // a flood must not hold up the game

    private readonly INetworkChannelHelper _helper;
    private readonly EventBus _events;
    private readonly Log _log;
    private readonly Dictionary<int, IPacketHandler> _handlers = [];
    private readonly Queue<byte[]> _unsent = new();
    /// <summary>
    /// Falls as the socket takes bytes, not only when a whole frame has gone.
    /// </summary>
    private int _unsentBytes;
    /// <summary>
    /// How much of the first frame in the queue the socket has taken; the next Write goes on from
    /// there.
    /// </summary>
    private int _sentOfFirst;
    private Task? _connecting;
    private IPacketHeader? _header; // of the body that is being read
    /// <summary>
    /// Exactly as long as the header or body awaited, so a read can't run into the next frame.
    /// </summary>
    private byte[] _incoming = [];
    private int _received;
    private float _quietFor;
    /// <summary>
    /// Heartbeats since the last whole body.
    /// </summary>
    private int _missedHeartBeats;

    internal NetworkChannel(string name, INetworkChannelHelper helper, EventBus events, Log log)
    {
        (Name, _helper, _events, _log) = (name, helper, events, log);
        // Comes after the fields are set, since the helper may use the channel at once, as
        // MicroChannelHelper does to register its handler.
        helper.Initialize(this);
    }

    public string Name { get; }

    public Socket? Socket { get; private set; }

    /// <summary>
    /// Socket is set while the connect is still pending, so the task must be gone too.
    /// </summary>
    public bool Connected => Socket != null && _connecting == null;

    /// <summary>Real seconds; 0 sends none.</summary>
    public float HeartBeatInterval { get; set; } = 30;

    public bool ResetHeartBeatElapseSecondsWhenReceivePacket { get; set; }

    /// <summary>
    /// A later handler for the same id replaces the earlier one.
    /// </summary>
    public void RegisterHandler(IPacketHandler handler) => _handlers[handler.Id] = handler;

    public void Connect(IPAddress address, int port)
    {
        // Drops an earlier connection together with all that it had not sent.
        Close();
        try
        {
            Socket = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            // The socket must exist by now and not yet be connecting, for the helper may set its
            // buffer sizes here.
            _helper.PrepareForConnecting();
            _connecting = Socket.ConnectAsync(address, port);
        }
        catch (Exception fault) when (fault is SocketException or ArgumentOutOfRangeException)
        {
            Fail(NetworkErrorCode.ConnectError, fault.Message);
        }
    }

    /// <summary>The packet leaves with the next step.</summary>
    public void Send(Packet packet)
    {
        using var frame = new MemoryStream();
        if (!Connected)
            Fail(NetworkErrorCode.SendError, "Not connected.");
        else if (!_helper.Serialize(packet, frame))
            Fail(NetworkErrorCode.SerializeError, $"A {packet.GetType().Name} can't be sent here.");
        else if ((_unsentBytes += (int)frame.Length) > MaxUnsent)
            Fail(NetworkErrorCode.SendError, "The peer takes nothing more.");
        else
            _unsent.Enqueue(frame.ToArray());
    }

    public void Close()
    {
        Socket?.Dispose();
        (Socket, _connecting) = (null, null);
        // A half-read frame is left as it is; EndConnect drops it before the next connection
        // reads.
        _unsent.Clear();
        (_unsentBytes, _sentOfFirst, _quietFor, _missedHeartBeats) = (0, 0, 0, 0);
    }

    internal void Shutdown()
    {
        Close();
        _helper.Shutdown();
    }

    internal void Update(float seconds)
    {
        if (_connecting is { IsCompleted: true })
            EndConnect(_connecting);
        else if (Connected)
            Exchange(seconds);
    }

    private void EndConnect(Task connecting)
    {
        if (!connecting.IsCompletedSuccessfully)
        {
            Fail(NetworkErrorCode.ConnectError, connecting.Exception?.GetBaseException().Message ?? "Cancelled.");
            return;
        }

        (_connecting, Socket!.Blocking) = (null, false);
        // The socket no longer blocks, so sending and receiving report WouldBlock instead of
        // holding up the step. The first thing awaited is a header.
        Expect(null);
        _events.Fire(this, NetworkConnectedEventArgs.Of(this));
    }

    private void Exchange(float seconds)
    {
        Write();
        var reads = 0;
        // Connected is asked again each time, since a fault or a handler may have closed the
        // channel. A frame with a body needs at least two reads, so at most 128 of those are
        // completed in a step; the rest waits in the socket.
        while (Connected && reads++ < MaxReadsPerStep && Read())
            TakeWhatIsWhole();
        if (Connected && HeartBeatInterval > 0 && (_quietFor += seconds) >= HeartBeatInterval)
            Beat();
    }

    private void Write()
    {
        while (_unsent.TryPeek(out var frame))
        {
            var sent = Socket!.Send(frame.AsSpan(_sentOfFirst), SocketFlags.None, out var error);
            if (!Went(error, NetworkErrorCode.SendError))
                return;
            _unsentBytes -= sent;
            // Of a frame of 100 bytes, 60 sent give 60 and the frame stays; the other 40 give 100
            // % 100 = 0 and it leaves the queue.
            _sentOfFirst = (_sentOfFirst + sent) % frame.Length;
            if (_sentOfFirst == 0)
                _unsent.Dequeue();
        }
    }

    /// <returns>Whether something came.</returns>
    private bool Read()
    {
        var count = Socket!.Receive(_incoming.AsSpan(_received), SocketFlags.None, out var error);
        if (!Went(error, NetworkErrorCode.ReceiveError))
            return false;
        _received += count;
        // A receive that succeeds with 0 bytes means that the peer has closed its side.
        if (count == 0)
            HearHangUp();
        return count > 0;
    }

    private void HearHangUp()
    {
        if (_header != null || _received > 0)
        {
            Fail(NetworkErrorCode.ReceiveError, "The peer hung up in the middle of a frame.");
            return;
        }

        Close();
        _events.Fire(this, NetworkClosedEventArgs.Of(this));
    }

    private void TakeWhatIsWhole()
    {
        if (_header == null && _received == _incoming.Length)
            TakeHeader();
        // Asked in the same call as the header, because a read into an empty buffer gives 0 bytes
        // and would pass for a hang-up.
        if (_header != null && _received == _incoming.Length) // a body may be empty
            TakeBody(_header);
    }

    private void TakeHeader()
    {
        var header = _helper.DeserializePacketHeader(_incoming);
        // The pattern also turns away null, so a header that the helper refused ends in the same
        // failure as a bad length.
        if (header is { PacketLength: >= 0 and <= MaxPacketLength })
            Expect(header);
        else
            Fail(NetworkErrorCode.DeserializePacketHeaderError, header == null ? "No header." : $"A body of {header.PacketLength} bytes.");
    }

    private void TakeBody(IPacketHeader header)
    {
        var body = _incoming;
        // The next header is awaited before the handler runs, so a handler that throws leaves the
        // channel able to read on. The body is kept in a local because this replaces _incoming.
        Expect(null);
        // Any whole body counts as a sign of life, not only the answer to a heartbeat.
        _missedHeartBeats = 0;
        if (ResetHeartBeatElapseSecondsWhenReceivePacket)
            _quietFor = 0;
        try
        {
            // A packet whose id has no handler is dropped without a word.
            if (_helper.DeserializePacket(header, body) is { } packet)
                _handlers.GetValueOrDefault(packet.Id)?.Handle(this, packet);
            else
                Fail(NetworkErrorCode.DeserializePacketError, "No packet.");
        }
        catch (InvalidProtocolBufferException fault)
        {
            Fail(NetworkErrorCode.DeserializePacketError, fault.Message);
        }
        catch (Exception fault)
        {
            _log.Error($"A handler of {Name} failed", fault); // ours, not the peer's: the channel goes on
        }
    }

    /// <summary>Makes room for the body of a header, or with none for the next header.</summary>
    private void Expect(IPacketHeader? header) =>
        (_header, _incoming, _received) = (header, new byte[header?.PacketLength ?? _helper.PacketHeaderLength], 0);

    private void Beat()
    {
        _quietFor = 0;
        if (!_helper.SendHeartBeat())
            return;
        var missed = NetworkMissHeartBeatEventArgs.Of(this);
        // Counted up after it is read: the first heartbeat after a body reports 0, the next
        // without a body between reports 1.
        missed.MissCount = _missedHeartBeats++;
        _events.Fire(this, missed);
    }

    private bool Went(SocketError error, NetworkErrorCode otherwise)
    {
        // WouldBlock is no fault: it gives false without closing, and the caller tries again in
        // the next step.
        if (error is not (SocketError.Success or SocketError.WouldBlock))
            Fail(otherwise, error.ToString());
        return error == SocketError.Success;
    }

    private void Fail(NetworkErrorCode code, string message)
    {
        Close();
        var error = NetworkErrorEventArgs.Of(this);
        (error.ErrorCode, error.ErrorMessage) = (code, message);
        _events.Fire(this, error);
    }
}
