/*
 * Builds, once in the constructor, a map from call name to a delegate that reads the request text,
 * runs the handler and writes the reply as text.
 */
using System.Reflection;

namespace Gloamfield.Server.Calls;

/// <summary>Every call by its name. A class that answers one is in it by itself.</summary>
public sealed class CallTable
{
    private readonly Dictionary<string, Entry> _calls = [];

    public CallTable(Features features)
    {
        foreach (var type in features.Classes)
        {
            // GetInterface throws if a class has this interface with two sets of type arguments,
            // so one class can answer only one call.
            if (type.GetInterface(typeof(IHandler<,>).Name) is not { } form)
                continue;

            // The request and reply types are known only at run time, so Add is closed over them
            // here. It must stay a private instance method to be found.
            typeof(CallTable).GetMethod(nameof(Add), BindingFlags.NonPublic | BindingFlags.Instance)!
                .MakeGenericMethod(form.GetGenericArguments()).Invoke(this, [features.Instance(type)]);
        }
    }

    public Entry? Find(string name) => _calls.GetValueOrDefault(name);

    /// <summary>
    /// Dictionary.Add throws on a name already present, so two handlers for one call stop the table
    /// from being built.
    /// </summary>
    private void Add<TRequest, TReply>(IHandler<TRequest, TReply> handler)
        where TReply : class => _calls.Add(handler.Call.Name, new Entry(
            handler.Call, (player, payload) => Payload.Write(handler.Handle(player, Input.Read<TRequest>(payload)))));

    /// <param name="Answer">Takes and gives texts.</param>
    public sealed record Entry(Call Call, Func<Player, string, string> Answer);
}
