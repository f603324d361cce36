/*
 * Checks that a connection cut at an awkward moment still ends in HttpRequestException, the one
 * type callers need to catch. The listener takes any free port and drops each connection it
 * accepts, and 500 tries make the rare timing all but certain.
 */
using System.Net;
using System.Net.Sockets;

namespace Gloamfield.Client.Tests.Util;

public sealed class WebClientTests
{
    [Fact]
    public async Task A_request_fails_in_one_way_even_if_the_other_side_hangs_up_while_it_connects()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        _ = Task.Run(async () =>
        {
            while (true)
                (await listener.AcceptSocketAsync()).Close(0); // at once, and without a goodbye
        });
        using var web = Utils.NewWebClient(TimeSpan.FromSeconds(15));

        for (var i = 0; i < 500; i++) // about one in twenty hits that moment
            await Assert.ThrowsAsync<HttpRequestException>(() => web.GetAsync($"http://{listener.LocalEndpoint}/"));
    }
}
