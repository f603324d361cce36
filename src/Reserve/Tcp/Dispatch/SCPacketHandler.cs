namespace Gloamfield.Reserve.Tcp;

/// <summary>Opens micro frames: what they carry goes to <see cref="HandlerComponent"/>, a refusal to everybody.</summary>
public sealed class SCPacketHandler : IPacketHandler
{
    public int Id => SCPacketMicro.PackId;

    public void Handle(NetworkChannel channel, Packet packet)
    {
        Utils.Debugger.Log("Handle" + packet.GetType().Name);
        var back = ((SCPacketMicro)packet).Message;
        if (back.Code != 0)
        {
            Utils.Debugger.LogWarning($"Handle error code: {back.Code} info: {back.Info}");
            DealErrorCodeEventArgs.Fire(back.Code);
        }
        else if (back.Buff is { } buff)
        {
            ClientEntry.MicroHandler.call(buff.Name, buff.Data);
        }
    }
}
