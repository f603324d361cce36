/*
 * Sends a protobuf message without an envelope; the address tells the server which message it is.
 * The Send methods differ in how they build that address, and all end in SendMessage, which hands
 * an HttpCallback to the base class. Replies come back to OnResponse as a BackMessage, whose inner
 * data MicroHandler decodes by name. From there Succeed, Refuse or Fail calls the matching
 * callback. The static GenHeaders and token also serve GameHttpComponent.
 */
using Gloamfield.Reserve.Tcp;
using Google.Protobuf;
using Rpcmsg;

namespace Gloamfield.Reserve.Web;

/// <summary>Posts bare messages to addresses that name them. Every request ends in exactly one of its three callbacks.</summary>
public sealed class NetHttpComponent : RetryingHttpClient<NetHttpComponent.HttpCallback>
{
    public const string PlatformLoginPath = "/platform/login/{0}/{1}";

    /// <summary>Goes with every request of both HTTP clients.</summary>
    public static string? token { get; set; }

    public static string? UrlPlatform { get; set; }
    /// <summary>
    /// The message's full name is put straight behind UrlGM or UrlGame, so a slash between them
    /// must be part of the prefix.
    /// </summary>
    public static string? UrlGM { get; set; }
    public static string? UrlGame { get; set; }

    /// <summary>
    /// The content must be set before this runs. Content-Type belongs to the content's headers, and
    /// the platform throws if it is added to the request's own. Without a token no Authorization
    /// header is written.
    /// </summary>
    public static void GenHeaders(HttpRequestMessage request)
    {
        request.Content!.Headers.Add(GameHttpRequestUtils.HEADER_CONTENT_TYPE, GameHttpRequestUtils.HEADER_DATA_CONTENT_TYPE);
        if (!string.IsNullOrEmpty(token))
            request.Headers.Add(GameHttpRequestUtils.HEADER_AUTHORIZATION, "Bearer " + token);
    }

    /// <returns>The number of the web request.</returns>
    public int SendMessage(
        string url, IMessage protoMsg, Action<IMessage?>? success = null, Action? failure = null, Action<uint>? refused = null)
    {
        var body = protoMsg.ToByteArray();
        // A message whose fields all have default values serialises to no bytes; a single zero
        // byte is sent in its place.
        return Send(new HttpCallback(body.Length > 0 ? body : [0])
        {
            Url = url,
            Name = protoMsg.Descriptor.FullName,
            successCallback = success,
            failureCallback = failure,
            errorCodeCallback = refused,
        }).TaskId;
    }

    public int SendPlatLoginMessage(
        string sdk, string app, IMessage protoMsg, Action<IMessage?>? success = null, Action? failure = null, Action<uint>? refused = null)
    {
        // Escaping keeps each value within its own part of the path: "a/b" becomes "a%2Fb" and
        // adds no level.
        var path = string.Format(PlatformLoginPath, Uri.EscapeDataString(sdk), Uri.EscapeDataString(app));
        return SendMessage(UrlPlatform + path, protoMsg, success, failure, refused);
    }

    public int SendGMMessage(IMessage protoMsg, Action<IMessage?>? success = null, Action? failure = null, Action<uint>? refused = null) =>
        SendMessage(UrlGM + protoMsg.Descriptor.FullName, protoMsg, success, failure, refused);

    public int SendGameMessage(
        IMessage protoMsg, Action<IMessage?>? success = null, Action? failure = null, Action<uint>? refused = null) =>
        SendMessage(UrlGame + protoMsg.Descriptor.FullName, protoMsg, success, failure, refused);

    public override void UpdatePing(HttpCallback request) =>
        Stage.Log.Info($"ping {request.Name} {Time.GetLocalTimeStampMillisecond() - request.HoldTimeStamp}");

    protected override int Post(HttpCallback request) => ClientEntry.WebRequest.AddWebRequest(request.Url, request.Buff, GenHeaders);

    protected override void OnResponse(HttpCallback request, byte[] reply)
    {
        // The order decides what is reported. Empty bytes would parse as a BackMessage full of
        // defaults, so the length is tested first. The code comes before Buff because a refusal
        // may have no Buff, and would otherwise count as a failure.
        if (reply.Length == 0)
            Fail(request, "PB response responseByte = null ");
        else if (Read(BackMessage.Parser, reply) is not { } back)
            Fail(request, "PB response parse error!");
        else if (back.Code != 0)
            Refuse(request, back);
        else if (back.Buff == null)
            Fail(request, $"message :{request.Name} buff is null");
        else
            Succeed(request, ClientEntry.MicroHandler.call(back.Buff.Name, back.Buff.Data));
    }

    /// <summary>
    /// Calls none of the callbacks, because the request isn't over yet.
    /// </summary>
    protected override void OnRetry(HttpCallback request, string error) =>
        Stage.Log.Warning($"ResponseFailed RetryConnect {request.Name} cmd:{request.Name} {error}");

    /// <summary>
    /// Joins the same path as an unusable reply, so the sender needs one failure callback for both.
    /// </summary>
    protected override void OnResponseFailed(HttpCallback request, string error) =>
        Fail(request, $"Web request failure,   web request uri '{request.Url}', error message '{error}'. {request.Name}");

    private static void Succeed(HttpCallback request, IMessage? message) => request.successCallback?.Invoke(message);

    private void Refuse(HttpCallback request, BackMessage back)
    {
        // The sender hears of the refusal before the listeners to the general event.
        request.errorCodeCallback?.Invoke(back.Code);
        Stage.Log.Warning($"message :{request.Name} code: {back.Code} info:{back.Info}");
        DealErrorCodeEventArgs.Fire(back.Code);
    }

    private void Fail(HttpCallback request, string error)
    {
        Stage.Log.Error(error);
        request.failureCallback?.Invoke();
    }

    /// <summary>
    /// The constructor takes any array; SendMessage is what keeps the body from being empty.
    /// </summary>
    public sealed class HttpCallback(byte[] buff) : PendingRequest
    {
        /// <summary>The body, never empty.</summary>
        public byte[] Buff => buff;
    }
}
