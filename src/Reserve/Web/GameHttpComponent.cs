/*
 * Carries protobuf messages to a server and sorts what comes back. SendMessage wraps a message in
 * a PBRequest and a SendHandle, which the base class sends through Post. OnResponse reads the
 * reply: a code other than 0 goes to the error path, otherwise each body goes to the handler
 * listed under its CmdId. OnSocketFowarded feeds the same handlers without a request, so no
 * request callbacks run there. Handlers must be added before their replies arrive, or the bodies
 * are only logged.
 */
using Envelopes.Game.Envelope;
using Google.Protobuf;

namespace Gloamfield.Reserve.Web;

/// <summary>Posts messages in envelopes, and hands each body of a reply to the handler of its operation.</summary>
public sealed class GameHttpComponent : RetryingHttpClient<GameHttpComponent.SendHandle>
{
    /// <summary>
    /// In bytes: 62464. A reply of this size or more is logged with a warning and then handled as
    /// usual.
    /// </summary>
    private const int LargeReply = 61 * 1024;

    private readonly Dictionary<uint, BaseHttpHandler> _handlers = [];

    /// <summary>The operation that marks a body as an error.</summary>
    public uint ErrorCmdId { get; set; }

    /// <summary>All bytes of replies so far.</summary>
    public long PBBytes { get; private set; }

    public string PBBytesKB { get; private set; } = "";

    /// <summary>Milliseconds from the first sending of the latest request to its outcome.</summary>
    public long Ping { get; private set; }

    /// <summary>May write who the player is into each new envelope.</summary>
    public Action<PBRequest>? SetupPBRequestCustomDataHandle { get; set; }

    /// <summary>Hears of every refusal.</summary>
    public Action<uint>? ErrorCodeHandler { private get; set; }

    /// <summary>Hears of every failure, before the request's own callback.</summary>
    public Action? SystemErrorHandler { private get; set; }

    /// <param name="successCallback">Called for each body of the reply that has a handler.</param>
    public SendHandle SendMessage(
        string urlPath, uint cmdId, uint action, IMessage? protoMsg = null,
        Action? failedCallback = null, Action<IMessage?>? successCallback = null, Action<uint>? errorCodeCallback = null)
    {
        var request = new PBRequest();
        // Runs before the next line, which overwrites whatever it put into CmdId, Action or Data.
        // A missing message becomes empty bytes there, since a protobuf bytes field refuses null.
        SetupPBRequestCustomDataHandle?.Invoke(request);
        (request.CmdId, request.Action, request.Data) = (cmdId, action, protoMsg?.ToByteString() ?? ByteString.Empty);
        // The failure callback reads SystemErrorHandler when the request fails, not when it is
        // sent. Adding the two delegates runs them in that order, and either or both may be null.
        return Send(new SendHandle(request)
        {
            Url = urlPath,
            Name = protoMsg?.Descriptor.FullName ?? "",
            successCallback = successCallback,
            errorCodeCallback = errorCodeCallback,
            failureCallback = () => (SystemErrorHandler + failedCallback)?.Invoke(),
        });
    }

    /// <summary>
    /// One handler for each operation: adding a second under the same number throws an
    /// ArgumentException.
    /// </summary>
    public void AddHttpListener(BaseHttpHandler handler) => _handlers.Add((uint)handler.GetOpCode(), handler);

    /// <summary>
    /// Goes by the operation number, so it removes whichever handler is listed there.
    /// </summary>
    public void RemoveHttpListener(BaseHttpHandler handler) => _handlers.Remove((uint)handler.GetOpCode());

    public override void UpdatePing(SendHandle request) => Ping = Time.GetLocalTimeStampMillisecond() - request.HoldTimeStamp;

    /// <summary>Takes a reply that came by another road.</summary>
    public void OnSocketFowarded(PBResponse response)
    {
        if (response.Code != 0)
        {
            // A refusal may come without a body; the blank one then gives operation 0 and action
            // 0. Of several bodies, the first names the operation.
            var first = response.Response.FirstOrDefault() ?? new ResponseBody();
            DoResponseErrorCode(first.CmdId, first.Action, response.Code, "OnSocketFowarded " + response.Info);
            return;
        }

        foreach (var body in response.Response)
        {
            if (_handlers.TryGetValue(body.CmdId, out var handler))
                handler.OnResponseSuccess(body.Action, body.Data);
            else
                Stage.Log.Error($"no regist handle : {body.CmdId} {body.Action} ");
        }
    }

    /// <summary>
    /// Makes a new id of 32 hex digits at each call, so two posts of the same request differ in it.
    /// </summary>
    protected override int Post(SendHandle request) => GameHttpRequestUtils.Send(request.Url, request.Request, $"{Guid.NewGuid():N}");

    protected override void OnResponse(SendHandle request, byte[] reply)
    {
        // Adds to the total first and then rounds down to whole kilobytes: after replies of 1000
        // and 1500 bytes the text is "2KB".
        PBBytesKB = $"{(PBBytes += reply.Length) / 1024}KB";
        if (reply.Length >= LargeReply)
            Stage.Log.Warning($"{request.Name} 数据量过大 {reply.Length / 1024}K (a large reply)");

        // An unreadable reply ends in the failure callback alone; the event for requests given up
        // is fired in OnResponseFailed.
        if (Read(PBResponse.Parser, reply) is not { } response)
        {
            Stage.Log.Error("PB response parse error! " + request.Name);
            request.failureCallback?.Invoke();
        }
        else if (response.Code != 0)
        {
            // The request's own callback hears of the code before the shared handlers do.
            request.errorCodeCallback?.Invoke(response.Code);
            DoResponseErrorCode(request.Request.CmdId, request.Request.Action, response.Code, request.Name);
        }
        else
        {
            foreach (var body in response.Response)
                DoResponseSuccess(request, body);
        }
    }

    protected override void OnRetry(SendHandle request, string error) =>
        Stage.Log.Warning($"ResponseFailed RetryConnect {request} {error}");

    /// <summary>
    /// Listeners to the event are told before the failure callbacks, and receive the whole envelope
    /// as text.
    /// </summary>
    protected override void OnResponseFailed(SendHandle request, string error)
    {
        Stage.Log.Error($"OnResponseFailed {request} {error}");
        var givenUp = GameHttpErrorEventArgs.Create();
        givenUp.ErrorRequest = request.Request.ToString();
        ClientEntry.Event.Fire(this, givenUp);
        request.failureCallback?.Invoke();
    }

    private void DoResponseSuccess(SendHandle request, ResponseBody body)
    {
        // Checked ahead of the table, so a handler listed under this number gets no body from
        // here. ErrorCmdId is 0 until it is set, which also catches a body whose CmdId was left
        // out. The remaining bodies are still handled.
        if (body.CmdId == ErrorCmdId)
        {
            Stage.Log.Error("cmdId = 0 " + request.Name);
        }
        else if (_handlers.TryGetValue(body.CmdId, out var handler))
        {
            var message = handler.OnResponseSuccess(body.Action, body.Data);
            // The message is null when the action has no routine, its routine takes no data, or
            // the data can't be read; the callback runs all the same.
            request.successCallback?.Invoke(message);
        }
        else
        {
            Stage.Log.Error($"{request.Name} cmd: {body.CmdId}  : {body.Action}   no handler");
        }
    }

    /// <summary>
    /// Order matters to listeners: the general handler hears the code first, then the operation's
    /// handler, if there is one, fires its event.
    /// </summary>
    private void DoResponseErrorCode(uint cmdId, uint action, uint code, string name)
    {
        ErrorCodeHandler?.Invoke(code);
        Stage.Log.Warning($"cmd {name} error:{cmdId} code:{code}");
        _handlers.GetValueOrDefault(cmdId)?.OnResponseErrorCode(action, code);
    }

    public sealed class SendHandle(PBRequest request) : PendingRequest
    {
        public PBRequest Request => request;

        public override string ToString() => $"{Name} cmd:{request.CmdId} action:{request.Action}";
    }
}
