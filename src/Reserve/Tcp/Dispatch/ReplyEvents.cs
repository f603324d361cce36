using Google.Protobuf;

namespace Gloamfield.Reserve.Tcp;

/// <summary>One body of a reply has come; its channel is the sender.</summary>
public sealed class ServerResponseEventArgs : ClientEventArgsBase<ServerResponseEventArgs>
{
    public uint CmdId { get; set; }
    public uint ActionId { get; set; }
    public uint ErrorCode { get; set; }
    public IMessage? Packet { get; set; }

    public override void Clear() => (CmdId, ActionId, ErrorCode, Packet) = (0, 0, 0, null);
}

/// <summary>One body came in a frame whose header tells of an error.</summary>
public sealed class ServerErrorEventArgs : ClientEventArgsBase<ServerErrorEventArgs>
{
    public uint CmdId { get; set; }
    public uint ActionId { get; set; }
    public int Code { get; set; }
    public string info { get; set; } = "";

    public override void Clear() => (CmdId, ActionId, Code, info) = (0, 0, 0, "");
}

/// <summary>The server has refused a message that went under its name.</summary>
public sealed class DealErrorCodeEventArgs : ClientEventArgsBase<DealErrorCodeEventArgs>
{
    public uint ErrorCode { get; private set; }

    public static void Fire(uint code)
    {
        var args = Create();
        args.SetErrorCode(code);
        ClientEntry.Event.Fire(null, args);
    }

    public void SetErrorCode(uint code) => ErrorCode = code;

    public override void Clear() => ErrorCode = 0;
}
