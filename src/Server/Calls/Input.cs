namespace Gloamfield.Server.Calls;

/// <summary>What a client has sent, of which nothing can be taken for granted.</summary>
public static class Input
{
    /// <summary>Reads a request; refuses what is none.</summary>
    public static T Read<T>(string text)
    {
        try
        {
            return Payload.Read<T>(text);
        }
        catch (FormatException)
        {
            throw new CallRefused(err.BadInput);
        }
    }
}
