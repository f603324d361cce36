using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Connections.Features;

namespace Gloamfield.Server.Http;

/// <summary>
/// Lets a connection in once it has said something. Those that stay silent are closed after some seconds, and the oldest of them at once
/// where one address has many: whoever speaks gets through, from that address too. So nobody can hold all the server's file handles.
/// </summary>
/// <param name="patience">How long a connection may say nothing.</param>
public sealed class Doorman(TimeSpan patience)
{
    private const int MostSilent = 100; // from one address
    private const int MostInside = 5000; // from one address; a player has two or three

    private readonly Dictionary<IPAddress, Visitors> _visitors = [];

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

    private async Task<bool> SpeaksAsync(ConnectionContext connection, IPAddress address)
    {
        var stopping = connection.Features.Get<IConnectionLifetimeNotificationFeature>()?.ConnectionClosedRequested ?? default;
        using var end = CancellationTokenSource.CreateLinkedTokenSource(stopping);
        end.CancelAfter(patience);
        Change(address, visitors =>
        {
            visitors.Silent.AddLast(end);
            if (visitors.Silent.Count <= MostSilent)
                return;
            var oldest = visitors.Silent.First!.Value;
            visitors.Silent.RemoveFirst();
            oldest.Cancel();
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
            mayEnter = visitors.Inside < MostInside || IPAddress.IsLoopback(address);
            if (mayEnter)
                visitors.Inside++;
        });
        return mayEnter;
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
    }
}
