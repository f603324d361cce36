/*
 * Guards the link between the names in CallNames and the handlers in CallTable, using a service
 * container with a database in memory and no running server.
 */
using Gloamfield.Server.Calls;
using Gloamfield.Server.Shop;
using Microsoft.Extensions.DependencyInjection;

namespace Gloamfield.Server.Tests.Calls;

public class CallNameTests
{
    [Fact]
    public void Every_call_is_named_as_its_field_and_has_a_handler()
    {
        var options = new ServerOptions { Database = ":memory:" };
        using var services = new ServiceCollection()
            .AddSingleton(options).AddSingleton(TestServer.Tables).AddSingleton<Features>().AddSingleton<Store>().AddSingleton<CallTable>()
            .BuildServiceProvider();
        var calls = services.GetRequiredService<CallTable>();

        // Looks each call up by the name of its field, so a handler known under any other spelling
        // counts as missing. The names are gathered first, so that one failure lists them all.
        var unanswered = typeof(CallNames).GetFields().Select(static field => field.Name).Where(name => calls.Find(name) == null).ToList();
        Assert.True(unanswered.Count == 0, $"No Handler answers {string.Join(", ", unanswered)}: write one for each");
    }
}
