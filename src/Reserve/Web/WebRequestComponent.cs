/*
 * Turns posts that run in the background into events raised from the update loop. AddWebRequest
 * starts a post and lists its task under a new number; OnUpdated takes finished tasks off the list
 * and fires their events. A caller therefore has its number before the event can come, even when
 * the post fails at once.
 */
namespace Gloamfield.Reserve.Web;

/// <summary>Posts bytes. Each request gets a number, and under it exactly one <see cref="WebRequestEndedEventArgs"/>.</summary>
public sealed class WebRequestComponent : IClientComponent
{
    private readonly HttpClient _web = Utils.NewWebClient(TimeSpan.FromSeconds(30), largestReply: 8 << 20);
    private readonly List<(int Serial, Task<(byte[]? Reply, string Error)> Outcome)> _running = [];
    private int _lastSerial;

    public int AddWebRequest(string url, byte[] body, Action<HttpRequestMessage> setHeaders)
    {
        _running.Add((++_lastSerial, Post(url, body, setHeaders)));
        return _lastSerial;
    }

    protected override void OnUpdated(float seconds)
    {
        // The search starts anew after each event, and the entry is removed before firing, so the
        // list may change meanwhile.
        while (_running.FindIndex(static request => request.Outcome.IsCompleted) is >= 0 and var done)
        {
            var (serial, outcome) = _running[done];
            _running.RemoveAt(done);
            var ended = WebRequestEndedEventArgs.Create();
            (ended.SerialId, (ended.Reply, ended.ErrorMessage)) = (serial, outcome.Result);
            ClientEntry.Event.Fire(this, ended);
        }
    }

    protected override void OnDestroyed() => _web.Dispose();

    private async Task<(byte[]? Reply, string Error)> Post(string url, byte[] body, Action<HttpRequestMessage> setHeaders)
    {
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, url) { Content = new ByteArrayContent(body) };
            setHeaders(request);
            using var response = await _web.SendAsync(request).ConfigureAwait(false);
            // A status outside 200 to 299 throws here and ends as a null reply; an empty body is
            // still a success.
            return (await response.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync(), "");
        }
        catch (Exception fault) when (
            fault is HttpRequestException or TaskCanceledException or InvalidOperationException or FormatException or NotSupportedException)
        {
            return (null, fault.Message);
        }
    }
}
