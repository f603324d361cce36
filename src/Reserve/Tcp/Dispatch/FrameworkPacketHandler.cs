/*
 * Routes replies by channel and then by command id, through a table that RegisterHandler fills. A
 * channel calls Handle for packets of this Id, and each body in the reply is then treated by
 * itself. An error in the frame's header fires ServerErrorEventArgs; an error in the response, or
 * a handler's result, fires ServerResponseEventArgs.
 */
using Envelopes.Game.Envelope;
using Google.Protobuf;

namespace Gloamfield.Reserve.Tcp;

/// <summary>Hands each body of a reply to the handler that its channel has for the command, and tells everybody the outcome.</summary>
public sealed class FrameworkPacketHandler : IClientComponent, IPacketHandler
{
    /// <summary>
    /// Makes UnregisterHandler drop all handlers of a channel, so one registered under 0 can't be
    /// removed alone.
    /// </summary>
    public const uint AllCommands = 0;

    private readonly Dictionary<NetworkChannel, Dictionary<uint, BaseSCPacketHandler>> _processors = [];

    public int Id => SCPacket.PackId;

    /// <summary>The first handler of a command stays.</summary>
    public void RegisterHandler(NetworkChannel channel, uint cmdId, BaseSCPacketHandler handler)
    {
        _processors.TryAdd(channel, []);
        // A refused duplicate never gets its InitActions call.
        if (_processors[channel].TryAdd(cmdId, handler))
            handler.InitActions();
    }

    public void UnregisterHandler(NetworkChannel? channel, uint cmdId)
    {
        if (channel == null)
            return;
        if (cmdId == AllCommands)
            _processors.Remove(channel);
        else
            _processors.GetValueOrDefault(channel)?.Remove(cmdId);
    }

    public BaseSCPacketHandler? GetMsgProcessor(NetworkChannel channel, uint cmdId)
    {
        var handler = _processors.GetValueOrDefault(channel)?.GetValueOrDefault(cmdId);
        // An unknown channel and an unknown command end alike, in a log entry and null; Handle
        // then fires no event for that body.
        if (handler == null)
            Stage.Log.Error($"msg process {cmdId} has not been registered");
        return handler;
    }

    public void Handle(NetworkChannel channel, Packet packet)
    {
        var reply = (SCPacket)packet;
        var response = reply.GetResponsePB();
        foreach (var body in response.Response)
        {
            // The header's code goes before the response's. Either one holds for all bodies of the
            // reply, so none of them reaches a handler.
            if (reply.Code != 0)
                TellError(channel, body, reply.Code, response.Info);
            else if (response.Code != 0)
                Tell(channel, body, response.Code, null);
            else if (GetMsgProcessor(channel, body.CmdId) is { } handler)
                Tell(channel, body, 0, handler.Handle(body));
        }
    }

    private static void Tell(NetworkChannel channel, ResponseBody body, uint code, IMessage? message)
    {
        var args = ServerResponseEventArgs.Create();
        (args.CmdId, args.ActionId, args.ErrorCode, args.Packet) = (body.CmdId, body.Action, code, message);
        ClientEntry.Event.Fire(channel, args);
    }

    private void TellError(NetworkChannel channel, ResponseBody body, int code, string info)
    {
        Stage.Log.Error($"NetHandle:code-{code} cmdId-{body.CmdId}");
        var args = ServerErrorEventArgs.Create();
        (args.CmdId, args.ActionId, args.Code, args.info) = (body.CmdId, body.Action, code, info);
        ClientEntry.Event.Fire(channel, args);
    }
}
