using System.Net;
using System.Net.Sockets;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    /// <summary>The way to the outside that this machine prescribes. The server inside the game is not outside.</summary>
    public static IWebProxy Proxy { get; } = new OutwardProxy();

    private static readonly HttpClient Web = NewWebClient(TimeSpan.FromSeconds(15));

    /// <summary>A client whose requests fail with an <see cref="HttpRequestException"/>, or with their time.</summary>
    /// <param name="largestReply">In bytes.</param>
    public static HttpClient NewWebClient(TimeSpan timeout, int largestReply = int.MaxValue) =>
        new(new SteadyHandler()) { Timeout = timeout, MaxResponseContentBufferSize = largestReply };

    /// <summary>Fetches a document, once; the callback hears whether it came, and its text.</summary>
    public static async Task GetWebJson(string url, Action<bool, string> callback)
    {
        Debugger.Log("WebJson: " + url);
        var (came, text) = (false, "");
        try
        {
            (came, text) = (true, await Web.GetStringAsync(url));
        }
        catch (Exception fault)
            when (fault is HttpRequestException or TaskCanceledException or InvalidOperationException or UriFormatException)
        {
            Debugger.LogWarning($"{url} did not come: {fault.Message}");
        }

        callback(came, text);
    }

    /// <summary>
    /// When the other side hangs up in the very moment of connecting, the runtime throws the bare fault of the socket. Nothing has been
    /// sent by then.
    /// </summary>
    private sealed class SteadyHandler() : DelegatingHandler(new HttpClientHandler { Proxy = Proxy })
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            try
            {
                return await base.SendAsync(request, cancellationToken).ConfigureAwait(false);
            }
            catch (SocketException fault)
            {
                throw new HttpRequestException(HttpRequestError.ConnectionError, fault.Message, fault);
            }
        }
    }

    private sealed class OutwardProxy : IWebProxy
    {
        public ICredentials? Credentials { get => HttpClient.DefaultProxy.Credentials; set => HttpClient.DefaultProxy.Credentials = value; }

        public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }
}
