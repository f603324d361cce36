using System.Reflection;
using Gloamfield.Server.Calls;

namespace Gloamfield.Server.Tests.Calls;

public class CallNameTests
{
    [Fact]
    public void Every_name_is_answered_or_listed_as_still_to_come()
    {
        var names = typeof(CallNames).GetFields().Select(name => (string)name.GetRawConstantValue()!).Append(ServerProtocol.StorageWrite);
        var answered = typeof(GameServer).Assembly.GetTypes().SelectMany(type => type.GetCustomAttributes<CallAttribute>());
        var toCome = File.ReadLines(Path.Combine(Repository.Root, "tests", "Server.Tests", "Calls", "to-come.txt"))
            .Where(line => line is not ("" or ['#', ..]));

        Assert.Equal(names.Order(), answered.Select(call => call.Name).Concat(toCome).Order());
    }
}
