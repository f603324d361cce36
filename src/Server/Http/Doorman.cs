using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.Extensions.Logging;

namespace Gloamfield.Server.Http;

/// <summary>
/// Lets a connection in once it has said something. Those that stay silent are closed after some seconds, and the oldest of them at once
/// where one address has many: whoever speaks gets through, from that address too. So nobody can hold all the server's file handles.
/// </summary>
/// <param name="patience">How long a connection may say nothing.</param>
/// <param name="most">How many connections the server has room for. One address gets half of them.</param>
public sealed class Doorman(TimeSpan patience, int most, ILogger<Doorman> log)
{
    private const int MostSilent = 100; // from one address
    private const int MostInside = 5000; // from one address; a player has two or three
    private static readonly TimeSpan Quiet = TimeSpan.FromHours(1); // between two complaints

    private readonly Dictionary<IPAddress, Visitors> _visitors = [];
    private long? _complained;

    /// <summary>Serves a connection to its end.</summary>
    public async Task ServeAsync(ConnectionContext connection, ConnectionDelegate inside)
    {
        var address = Addresses.NetworkOf((connection.RemoteEndPoint as IPEndPoint)?.Address);
        if (await SpeaksAsync(connection, address).ConfigureAwait(false) && Enter(address))
        {
            try
            {
                await inside(connection).ConfigureAwait(false);
            }
            finally
            {
                Change(address, static visitors => visitors.Inside--);
            }
        }
    }

    /// <summary>Somebody waits outside: whoever has been silent for longest leaves, from the address that has most of them.</summary>
    public void MakeRoom()
    {
        lock (_visitors)
        {
            _visitors.Values.MaxBy(static visitors => visitors.Silent.Count)?.SendOldestAway();
            Complain();
        }
    }

    private async Task<bool> SpeaksAsync(ConnectionContext connection, IPAddress address)
    {
        var stopping = connection.Features.Get<IConnectionLifetimeNotificationFeature>()?.ConnectionClosedRequested ?? default;
        using var end = CancellationTokenSource.CreateLinkedTokenSource(stopping);
        end.CancelAfter(patience);
        Change(address, visitors =>
        {
            visitors.Silent.AddLast(end);
            if (visitors.Silent.Count > MostSilent)
                visitors.SendOldestAway();
        });
        try
        {
            var heard = await connection.Transport.Input.ReadAsync(end.Token).ConfigureAwait(false);
            connection.Transport.Input.AdvanceTo(heard.Buffer.Start); // it is for the next reader
            return !heard.Buffer.IsEmpty;
        }
        catch (Exception e) when (e is OperationCanceledException or IOException)
        {
            return false;
        }
        finally
        {
            Change(address, visitors => visitors.Silent.Remove(end));
        }
    }

    /// <summary>Another server that stands before this one brings everybody's connections from its own address.</summary>
    private bool Enter(IPAddress address)
    {
        var mayEnter = false;
        Change(address, visitors =>
        {
            mayEnter = visitors.Inside < Math.Min(MostInside, most / 2) || IPAddress.IsLoopback(address);
            if (mayEnter)
                visitors.Inside++;
            else if (visitors.Inside < MostInside)
                Complain();
        });
        return mayEnter;
    }

    private void Complain()
    {
        var now = Environment.TickCount64;
        if (now - _complained < Quiet.TotalMilliseconds)
            return;
        _complained = now;
        log.LogWarning(
            "Players wait or are sent away: this system has file handles for {Most} connections only. Give the server more, with "
            + "\"ulimit -n 100000\" before its start or LimitNOFILE=100000 in its service.", most);
    }

    private void Change(IPAddress address, Action<Visitors> change)
    {
        lock (_visitors)
        {
            if (!_visitors.TryGetValue(address, out var visitors))
                _visitors[address] = visitors = new Visitors();
            change(visitors);
            if (visitors is { Inside: 0, Silent.Count: 0 })
                _visitors.Remove(address);
        }
    }

    private sealed class Visitors
    {
        public LinkedList<CancellationTokenSource> Silent { get; } = [];

        public int Inside { get; set; }

        public void SendOldestAway()
        {
            if (Silent.First is not { } oldest)
                return;
            Silent.Remove(oldest);
            oldest.Value.Cancel();
        }
    }
}
