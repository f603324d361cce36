using System.Reflection;
using Gloamfield.Server.Calls;

namespace Gloamfield.Server.Tests.Calls;

public class CallNameTests
{
    [Fact]
    public void Every_name_is_answered()
    {
        var names = typeof(CallNames).GetFields().Select(name => (string)name.GetRawConstantValue()!).Append(ServerProtocol.StorageWrite);
        var answered = typeof(GameServer).Assembly.GetTypes().SelectMany(type => type.GetCustomAttributes<CallAttribute>());

        Assert.Equal(names.Order(), answered.Select(call => call.Name).Order());
    }
}
