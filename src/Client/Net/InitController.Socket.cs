using System.Net.WebSockets;

namespace Gloamfield.Client.Net;

/// <summary>
/// The socket on which the server tells news by itself. Some networks let none through. The game is then played without: its news come
/// with the next answer, and the socket is tried again, more and more rarely.
/// </summary>
public sealed partial class InitController
{
    private const int SocketSeconds = 30;
    private const float FirstSocketPause = 10; // seconds; each one is twice as long as the last
    private const float LongestSocketPause = 600;

    private double _openedAt;
    private float _socketPause;
    private float _untilNextSocket; // 0: none is due

    /// <param name="isAfterLoss">However short it was, news may have been missed.</param>
    /// <param name="hasJustAnswered">The server can be reached: if no socket opens now, none is let through.</param>
    private async Task ConnectSocket(bool isAfterLoss, bool hasJustAnswered)
    {
        _untilNextSocket = 0;
        if (_connection is not { Socket: { IsConnected: false } socket, Session: { } session })
            return;

        try
        {
            await socket.ConnectAsync(session, TimeSpan.FromSeconds(SocketSeconds));
            _openedAt = Stage.Clock.RealTime;
            if (isAfterLoss && socket.IsConnected)
                Reconnected?.Invoke();
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException)
        {
            Utils.Debugger.LogWarning($"Error connecting socket: {e.Message}   ,Exception: {e.InnerException?.Message}");
            if (hasJustAnswered)
                TrySocketLater();
            else if (NetState != DisconnectState.Disconnect)
                Reconnect("Socket Close");
        }
    }

    /// <summary>One that never lasts is as good as none.</summary>
    private void ReplaceSocket()
    {
        if (Stage.Clock.RealTime - _openedAt < FirstSocketPause)
        {
            TrySocketLater();
            return;
        }

        _socketPause = 0;
        Stage.Begin(() => ConnectSocket(isAfterLoss: true, hasJustAnswered: false));
    }

    private void TrySocketLater() =>
        _untilNextSocket = _socketPause = Math.Clamp(2 * _socketPause, FirstSocketPause, LongestSocketPause);

    private void AwaitNextSocket()
    {
        if (_untilNextSocket > 0 && (_untilNextSocket -= Stage.Clock.RealDelta) <= 0 && NetState == DisconnectState.Normal)
            Stage.Begin(TrySocketAgain);
    }

    /// <summary>The player notices nothing of it, unless the server turns out to have gone as well.</summary>
    private async Task TrySocketAgain()
    {
        try
        {
            await CustomSesstionRefresh();
            await ConnectSocket(isAfterLoss: true, hasJustAnswered: true);
        }
        catch (GameClientException) when (_connection.Session != null)
        {
            Reconnect("Socket Close");
        }
        catch (GameClientException)
        {
            // He has left the account meanwhile.
        }
    }
}
