using System.IO.Pipelines;
using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;

namespace Gloamfield.Server.Http;

/// <summary>
/// Takes no more connections from the system than it has file handles for: without a handle left the runtime ends the whole server.
/// Whoever comes when all are taken waits outside until somebody leaves, and somebody silent leaves at once.
/// </summary>
/// <param name="transport">Brings the connections.</param>
/// <param name="most">Of all addresses together.</param>
public sealed class Entrance(SocketTransportFactory transport, int most, Doorman doorman) : IConnectionListenerFactory
{
    private const int OwnHandles = 400; // the server's own: libraries, database, threads

    private readonly SemaphoreSlim _places = new(most);

    /// <summary>What this system has room for. Only Linux tells; elsewhere a server serves a few.</summary>
    public static int Room()
    {
        const string limits = "/proc/self/limits";
        var line = File.Exists(limits) ? File.ReadLines(limits).FirstOrDefault(static line => line.StartsWith("Max open files")) : null;
        return int.TryParse(line?.Split(' ', StringSplitOptions.RemoveEmptyEntries)[3], out var handles)
            ? Math.Max(handles - OwnHandles, handles / 8)
            : int.MaxValue;
    }

    public async ValueTask<IConnectionListener> BindAsync(EndPoint endpoint, CancellationToken cancellationToken = default) =>
        new Door(this, await transport.BindAsync(endpoint, cancellationToken).ConfigureAwait(false));

    private async Task TakePlaceAsync(CancellationToken closing)
    {
        if (_places.Wait(0, CancellationToken.None))
            return;
        doorman.MakeRoom();
        await _places.WaitAsync(closing).ConfigureAwait(false);
    }

    private sealed class Door(Entrance entrance, IConnectionListener inner) : IConnectionListener
    {
        private readonly CancellationTokenSource _closing = new();

        public EndPoint EndPoint => inner.EndPoint;

        public async ValueTask<ConnectionContext?> AcceptAsync(CancellationToken cancellationToken = default)
        {
            try
            {
                await entrance.TakePlaceAsync(_closing.Token).ConfigureAwait(false);
            }
            catch (OperationCanceledException)
            {
                return null;
            }

            ConnectionContext? connection = null;
            try
            {
                connection = await inner.AcceptAsync(cancellationToken).ConfigureAwait(false);
                return connection == null ? null : new Guest(connection, entrance._places);
            }
            finally
            {
                if (connection == null)
                    entrance._places.Release();
            }
        }

        public ValueTask UnbindAsync(CancellationToken cancellationToken = default)
        {
            _closing.Cancel();
            return inner.UnbindAsync(cancellationToken);
        }

        public async ValueTask DisposeAsync()
        {
            await inner.DisposeAsync().ConfigureAwait(false);
            _closing.Dispose();
        }
    }

    /// <summary>A connection that gives its place back once its handle is closed.</summary>
    private sealed class Guest(ConnectionContext inner, SemaphoreSlim places) : ConnectionContext
    {
        private int _hasLeft;

        public override string ConnectionId { get => inner.ConnectionId; set => inner.ConnectionId = value; }

        public override IFeatureCollection Features => inner.Features;

        public override IDictionary<object, object?> Items { get => inner.Items; set => inner.Items = value; }

        public override IDuplexPipe Transport { get => inner.Transport; set => inner.Transport = value; }

        public override CancellationToken ConnectionClosed { get => inner.ConnectionClosed; set => inner.ConnectionClosed = value; }

        public override EndPoint? LocalEndPoint { get => inner.LocalEndPoint; set => inner.LocalEndPoint = value; }

        public override EndPoint? RemoteEndPoint { get => inner.RemoteEndPoint; set => inner.RemoteEndPoint = value; }

        public override void Abort(ConnectionAbortedException abortReason) => inner.Abort(abortReason);

        public override async ValueTask DisposeAsync()
        {
            await inner.DisposeAsync().ConfigureAwait(false);
            if (Interlocked.Exchange(ref _hasLeft, 1) == 0)
                places.Release();
        }
    }
}
