using Envelopes.Game.Envelope;
using Google.Protobuf;

namespace Gloamfield.Reserve.Tcp;

/// <summary>Serves one command on a channel, with a routine for each of its actions. A later routine replaces an earlier one.</summary>
public abstract class BaseSCPacketHandler
{
    private readonly Dictionary<uint, Func<ByteString, IMessage?>> _handleDict = [];

    /// <summary>Here a handler adds its routines.</summary>
    public abstract void InitActions();

    public abstract uint GetOpCode();

    public void AddHandle(uint actionId, Action routine) => AddHandle<IMessage>(actionId, _ => routine(), parser: null);

    /// <param name="parser">Without one the routine gets no message.</param>
    public void AddHandle<TProto>(uint actionId, Action<TProto?> routine, MessageParser? parser) where TProto : class, IMessage =>
        _handleDict[actionId] = data =>
        {
            var message = (TProto?)parser?.ParseFrom(data);
            routine(message);
            return message;
        };

    public IMessage? Handle(ResponseBody body)
    {
        if (_handleDict.TryGetValue(body.Action, out var call))
            return call(body.Data);
        Utils.Debugger.LogError($"invalid actionId {body.Action} cmd:{body.CmdId}");
        return null;
    }
}
