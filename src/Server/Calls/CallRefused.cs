namespace Gloamfield.Server.Calls;

/// <summary>
/// The rules say no. Nothing that the call did is kept, and the player sees the sentence that belongs to the code.
/// </summary>
public sealed class CallRefused(err code, string? message = null) : Exception(message ?? code.ToString())
{
    public err Code => code;
}
