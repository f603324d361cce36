namespace Gloamfield.Client.Util;

public static partial class Utils
{
    private static readonly HttpClient Web = new() { Timeout = TimeSpan.FromSeconds(15) };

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
}
