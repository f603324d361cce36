using Google.Protobuf;

namespace Gloamfield.Reserve.Web;

public sealed class WebRequestEndedEventArgs : ClientEventArgsBase<WebRequestEndedEventArgs>
{
    public int SerialId { get; set; }

    /// <summary>None when the transfer failed.</summary>
    public byte[]? Reply { get; set; }

    public string ErrorMessage { get; set; } = "";

    public override void Clear() => (SerialId, Reply, ErrorMessage) = (0, null, "");
}

/// <summary>A handler has taken a reply, or the server has refused a request of its operation.</summary>
public sealed class HttpResponseEvent : ClientEventArgsBase<HttpResponseEvent>
{
    public int OpCode { get; private set; }
    public uint Action { get; private set; }
    public IMessage? PB { get; private set; }
    public uint ErrorCode { get; private set; }

    public void Set(int opCode, uint action, IMessage? message, uint errorCode) =>
        (OpCode, Action, PB, ErrorCode) = (opCode, action, message, errorCode);

    public override void Clear() => Set(0, 0, null, 0);
}

/// <summary>A request was given up.</summary>
public sealed class GameHttpErrorEventArgs : ClientEventArgsBase<GameHttpErrorEventArgs>
{
    /// <summary>Its envelope as JSON.</summary>
    public string ErrorRequest { get; set; } = "";

    public override void Clear() => ErrorRequest = "";
}
