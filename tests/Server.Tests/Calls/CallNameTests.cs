using Gloamfield.Server.Calls;

namespace Gloamfield.Server.Tests.Calls;

public class CallNameTests
{
    [Fact]
    public void Every_call_is_answered_and_named_as_its_field()
    {
        var fields = typeof(CallNames).GetFields();
        var answered = typeof(GameServer).Assembly.GetTypes()
            .Where(static type => type is { IsClass: true, IsAbstract: false } && type.GetInterface(typeof(IHandler<,>).Name) != null);

        Assert.All(fields, static field => Assert.Equal(field.Name, ((Call)field.GetValue(null)!).Name));
        Assert.Equal(fields.Length + 1, answered.Count()); // and one stores the client's own objects
    }
}
