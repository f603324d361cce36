using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Threading.Channels;

namespace Gloamfield.Server.Pushes;

/// <summary>Tells players who are connected what happens without a call of theirs.</summary>
public sealed class PushHub(CancellationToken stopping)
{
    private const int LongestQueue = 256;
    private static readonly TimeSpan GoodbyeTime = TimeSpan.FromSeconds(1);

    private readonly ConcurrentDictionary<string, Line> _lines = new(); // by session

    /// <summary>Sends to every device of a player but the one whose call caused the news.</summary>
    public void SendToOthers(SessionToken sender, List<Push> news)
    {
        if (news.Count == 0)
            return;

        foreach (var (session, line) in _lines)
        {
            if (line.Player == sender.User && session != sender.Session)
                line.Send(news);
        }
    }

    /// <summary>Hangs up, for a session that is over.</summary>
    public void Close(SessionToken session)
    {
        if (_lines.TryRemove(session.Session, out var line))
            line.End();
    }

    /// <summary>Serves one socket until either side closes it. A newer socket of the same session takes over.</summary>
    /// <param name="accept">Opens the socket. Whatever happens from then on reaches the player, so the line stands before that.</param>
    public async Task ServeAsync(SessionToken session, Func<Task<WebSocket>> accept)
    {
        var line = new Line(session.User);
        _lines.AddOrUpdate(session.Session, line, (_, older) =>
        {
            older.End();
            return line;
        });

        await using var _ = stopping.Register(line.End).ConfigureAwait(false);
        try
        {
            using var socket = await accept().ConfigureAwait(false);
            var listening = ListenAsync(socket, line);
            await foreach (var push in line.Pushes.ReadAllAsync(CancellationToken.None).ConfigureAwait(false))
                await socket.SendAsync(WireJson.Write(push), WebSocketMessageType.Text, true, CancellationToken.None).ConfigureAwait(false);

            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None).ConfigureAwait(false);
            await Task.WhenAny(listening, Task.Delay(GoodbyeTime, CancellationToken.None)).ConfigureAwait(false);
        }
        catch (WebSocketException)
        {
            // The player is gone; the client calls again when it wants.
        }
        finally
        {
            _lines.TryRemove(new(session.Session, line));
        }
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
        catch (WebSocketException)
        {
            // Hung up without a goodbye.
        }

        line.End();
    }

    private sealed class Line(string player)
    {
        private readonly Channel<Push> _pushes = Channel.CreateBounded<Push>(LongestQueue);

        public string Player => player;

        public ChannelReader<Push> Pushes => _pushes.Reader;

        public void Send(List<Push> news)
        {
            // Whoever does not keep up is cut off: it logs in anew and reads the whole state.
            if (!news.TrueForAll(_pushes.Writer.TryWrite))
                End();
        }

        public void End() => _pushes.Writer.TryComplete();
    }
}
