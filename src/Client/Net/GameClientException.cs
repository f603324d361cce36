using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Net;

/// <summary>The game server did not do what it was asked. The message is the server's own where it gave one.</summary>
public sealed class GameClientException(string message, Exception? inner = null) : Exception(message, inner)
{
    /// <summary>Message of the inner error when the server cannot be reached at all.</summary>
    public const string Unreachable = "Cannot resolve destination host";

    /// <summary>The server itself has answered, if only that something is wrong with it.</summary>
    public bool IsAnswer => InnerException is ApiResponseException { Message: ['{', ..] };

    /// <summary>The server has heard the request and said no: asking again is of no use.</summary>
    public bool IsRefusal => RefusalCode > 0;

    /// <summary>Why it said no; 0 if it did not.</summary>
    public int RefusalCode => IsAnswer ? WireJson.Read<Refusal>(InnerException!.Message).Code : 0;

    /// <summary>The server would still do it, once it can be reached and has room on its disk.</summary>
    public bool IsOnlyLate => !IsAnswer || Message == ServerProtocol.NotStored;

    /// <summary>The request may have been done, or not.</summary>
    public bool IsAnswerLost =>
        InnerException is ApiResponseException { Message: ApiResponseException.NoData or ApiResponseException.TimedOut };

    /// <summary>The server has not heard the request: nobody answers, or somebody else does, such as a hotel's login page.</summary>
    public bool IsFromElsewhere => InnerException is IOException or ApiResponseException { Message: ApiResponseException.Unknown };

    /// <summary>The session is over for good: whoever sees this has to log in again.</summary>
    public bool IsSessionOver => InnerException is null && Message == ServerProtocol.SessionOver;
}

/// <summary>
/// What came back in place of an answer: the server's refusal as {"code": ..., "message": ...}, or one of the texts
/// below when the answer got lost.
/// </summary>
public sealed class ApiResponseException(string message) : Exception(message)
{
    public const string NoData = "Failed to receive data";
    public const string TimedOut = "Request timeout";
    public const string Unknown = "Unknown Error";
}
