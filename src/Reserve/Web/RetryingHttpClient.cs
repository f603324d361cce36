using Google.Protobuf;

namespace Gloamfield.Reserve.Web;

/// <summary>One request from its first sending to its outcome.</summary>
public abstract class PendingRequest
{
    public required string Url { get; init; }

    /// <summary>The full name of its message's type, for the log.</summary>
    public required string Name { get; init; }

    public Action<IMessage?>? successCallback { get; init; }
    public Action? failureCallback { get; init; }
    public Action<uint>? errorCodeCallback { get; init; }

    /// <summary>When it was first sent, in milliseconds.</summary>
    public long HoldTimeStamp { get; } = Time.GetLocalTimeStampMillisecond();

    /// <summary>The number of the present attempt.</summary>
    public int TaskId { get; internal set; }

    /// <summary>Failed transfers so far.</summary>
    public int RetryTimes { get; internal set; }
}

/// <summary>What both HTTP clients do alike: they keep their requests until the reply, and send a failed one once more.</summary>
public abstract class RetryingHttpClient<T> : IClientComponent where T : PendingRequest
{
    public const int RetryTimesMax = 1;

    private readonly Dictionary<int, T> _pending = [];

    public bool IsHoldingListEmpty() => _pending.Count == 0;

    /// <summary>Forgets a request: none of its callbacks will run.</summary>
    public void RemoveMessage(T request) => _pending.Remove(request.TaskId);

    public override void OnInitComponent() => ClientEntry.Event.Subscribe(WebRequestEndedEventArgs.EventId, OnEnded);

    public abstract void UpdatePing(T request);

    /// <returns>The number of the web request.</returns>
    protected abstract int Post(T request);

    protected abstract void OnResponse(T request, byte[] reply);

    protected abstract void OnRetry(T request, string error);

    protected abstract void OnResponseFailed(T request, string error);

    protected T Send(T request) => _pending[request.TaskId = Post(request)] = request;

    protected override void OnDestroyed() => ClientEntry.Event.Unsubscribe(WebRequestEndedEventArgs.EventId, OnEnded);

    /// <summary>The message in these bytes, or none when they are no such thing.</summary>
    protected static TMessage? Read<TMessage>(MessageParser<TMessage> parser, byte[] bytes) where TMessage : class, IMessage<TMessage>
    {
        try
        {
            return parser.ParseFrom(bytes);
        }
        catch (InvalidProtocolBufferException)
        {
            return null;
        }
    }

    private void OnEnded(object? sender, ClientEventArgs args)
    {
        var ended = (WebRequestEndedEventArgs)args;
        if (!_pending.Remove(ended.SerialId, out var request))
            return;
        UpdatePing(request);
        if (ended.Reply != null)
            OnResponse(request, ended.Reply);
        else if (++request.RetryTimes <= RetryTimesMax)
            OnRetry(Send(request), ended.ErrorMessage);
        else
            OnResponseFailed(request, ended.ErrorMessage);
    }
}
