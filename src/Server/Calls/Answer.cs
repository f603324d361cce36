using Microsoft.AspNetCore.Http;

namespace Gloamfield.Server.Calls;

/// <summary>What goes back to the client.</summary>
public sealed record Answer(int Status, byte[] Body)
{
    /// <summary>For a request that has had all it wanted, such as a socket that is closed again.</summary>
    public static readonly Answer Sent = new(0, []);

    public static Answer Of<T>(T value) => new(StatusCodes.Status200OK, WireJson.Write(value));

    public static Answer Refuse(err code, string message, int status = StatusCodes.Status400BadRequest) =>
        new(status, WireJson.Write(new Refusal((int)code, message)));
}
