using System.Reflection;

namespace Gloamfield.Server.Calls;

/// <summary>Every call by its name. A class with a <see cref="CallAttribute"/> is in it by itself.</summary>
public sealed class CallTable
{
    private readonly Dictionary<string, Entry> _calls = [];

    public CallTable(Features features)
    {
        foreach (var type in features.Classes)
        {
            if (type.GetCustomAttribute<CallAttribute>() is not { } call)
                continue;

            var form = type.GetInterfaces().Single(i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(ICall<,>));
            var answer = typeof(CallTable).GetMethod(nameof(Answer), BindingFlags.NonPublic | BindingFlags.Static)!
                .MakeGenericMethod(form.GetGenericArguments())
                .CreateDelegate<Func<Player, string, string>>(features.Instance(type));
            _calls.Add(call.Name, new Entry(answer, call));
        }
    }

    public Entry? Find(string name) => _calls.GetValueOrDefault(name);

    private static string Answer<TRequest, TReply>(ICall<TRequest, TReply> call, Player player, string payload) =>
        Payload.Write(call.Handle(player, Payload.Read<TRequest>(payload)));

    /// <summary>A call that takes and gives texts.</summary>
    public sealed record Entry(Func<Player, string, string> Answer, CallAttribute Traits);
}
