using Envelopes.Game.Proto;

namespace Gloamfield.Reserve.Tcp;

/// <summary>Takes the answers to heartbeats. That they came is all that counts, and the channel has seen that.</summary>
public sealed class HeartBeatHandler : BaseSCPacketHandler
{
    public override void InitActions() => AddHandle((uint)Envelopes.Game.Proto.HeartBeat.Action.DoHeartBeat, static () => { });

    public override uint GetOpCode() => (uint)OpCode.HeartBeat;
}
