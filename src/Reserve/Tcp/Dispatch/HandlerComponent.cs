using System.Reflection;
using Google.Protobuf;

namespace Gloamfield.Reserve.Tcp;

/// <summary>Each public method of such a class that takes one message gets all messages of that type.</summary>
public abstract class HandlerBase;

/// <summary>Finds the routine for a message that came under its full name.</summary>
public sealed class HandlerComponent : IClientComponent
{
    private readonly Dictionary<string, HandlerAction> _handlerActions = [];

    public override void OnInitComponent() => Discover(GetType().Assembly.GetTypes());

    /// <summary>Takes in the handlers among these classes. The first routine for a type of message stays.</summary>
    public void Discover(IEnumerable<Type> types)
    {
        foreach (var type in types.Where(static type => !type.IsAbstract && type.BaseType == typeof(HandlerBase)))
        {
            var instance = (HandlerBase)Activator.CreateInstance(type)!;
            foreach (var method in type.GetMethods())
            {
                if (method.GetParameters() is [{ ParameterType: { IsClass: true } taken }] && taken.IsAssignableTo(typeof(IMessage)))
                    Add(instance, method, (IMessage)Activator.CreateInstance(taken)!);
            }
        }
    }

    public IMessage? call(string name, ByteString data)
    {
        if (_handlerActions.TryGetValue(name, out var action))
            return action.call(data);
        Stage.Log.Error($"Message {name} not has handler");
        return null;
    }

    private void Add(HandlerBase instance, MethodInfo method, IMessage sample)
    {
        var name = sample.Descriptor.FullName;
        if (_handlerActions.TryAdd(name, new HandlerAction(instance, method, sample.Descriptor.Parser)))
            return;
        var first = _handlerActions[name].instance.GetType().Name;
        Stage.Log.Warning($"Already exist packet type '{name}', check '{first}' or '{instance.GetType().Name}'?.");
    }
}
