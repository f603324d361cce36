using System.Net.WebSockets;
using System.Threading.Channels;

namespace Gloamfield.Server.Pushes;

/// <summary>Tells players who are connected what happens without a call of theirs.</summary>
public sealed class PushHub(CancellationToken stopping)
{
    private const int LongestQueue = 256;
    private static readonly TimeSpan GoodbyeTime = TimeSpan.FromSeconds(1);

    private readonly Dictionary<string, List<Line>> _lines = []; // by player: one for each of his devices

    /// <summary>Sends to every device of a player but the one whose call caused the news.</summary>
    public void SendToOthers(SessionToken sender, List<Push> news) => ForEachLine(sender.User, line =>
    {
        if (line.Session != sender.Session)
            line.Send(news);
    });

    /// <summary>Hangs up on a session.</summary>
    public void Close(SessionToken session, string? reason = null) => ForEachLine(session.User, line =>
    {
        if (line.Session == session.Session)
            line.End(reason);
    });

    /// <summary>Serves one socket until either side closes it. A newer socket of the same session takes over.</summary>
    /// <param name="accept">Opens the socket. Whatever happens from then on reaches the player, so the line stands before that.</param>
    public async Task ServeAsync(SessionToken session, Func<Task<WebSocket>> accept)
    {
        var line = new Line(session.Session);
        lock (_lines)
        {
            Close(session, ServerProtocol.LineTakenOver);
            _lines.TryAdd(session.User, []);
            _lines[session.User].Add(line);
        }

        await using var _ = stopping.Register(() => line.End()).ConfigureAwait(false);
        try
        {
            using var socket = await accept().ConfigureAwait(false);
            var listening = ListenAsync(socket, line);
            await foreach (var push in line.Pushes.ReadAllAsync(CancellationToken.None).ConfigureAwait(false))
                await socket.SendAsync(WireJson.Write(push), WebSocketMessageType.Text, true, CancellationToken.None).ConfigureAwait(false);

            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, line.Goodbye, CancellationToken.None).ConfigureAwait(false);
            await Task.WhenAny(listening, Task.Delay(GoodbyeTime, CancellationToken.None)).ConfigureAwait(false);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException)
        {
            // The player is gone; the client calls again when it wants.
        }
        finally
        {
            lock (_lines)
            {
                if (_lines[session.User].Remove(line) && _lines[session.User].Count == 0)
                    _lines.Remove(session.User);
            }
        }
    }

    private void ForEachLine(string player, Action<Line> act)
    {
        lock (_lines)
            _lines.GetValueOrDefault(player)?.ForEach(act);
    }

    /// <summary>Players say nothing here, but their goodbye arrives this way.</summary>
    private static async Task ListenAsync(WebSocket socket, Line line)
    {
        var ignored = new byte[256];
        try
        {
            while (socket.State == WebSocketState.Open)
                await socket.ReceiveAsync(ignored, CancellationToken.None).ConfigureAwait(false);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException)
        {
            // Hung up without a goodbye.
        }

        line.End();
    }

    private sealed class Line(string session)
    {
        private readonly Channel<Push> _pushes = Channel.CreateBounded<Push>(LongestQueue);

        public string Session => session;

        public ChannelReader<Push> Pushes => _pushes.Reader;

        /// <summary>Why it has ended, where the client has to know.</summary>
        public string? Goodbye { get; private set; }

        public void Send(List<Push> news)
        {
            // Whoever does not keep up is cut off: it connects anew and reads the whole state.
            if (!news.TrueForAll(_pushes.Writer.TryWrite))
                End();
        }

        public void End(string? reason = null)
        {
            Goodbye ??= reason;
            _pushes.Writer.TryComplete();
        }
    }
}
