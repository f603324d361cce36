using System.Reflection;
using Google.Protobuf;

namespace Gloamfield.Reserve.Tcp;

/// <summary>One routine of a handler. It runs even when its message can't be read, and its failure goes no further than the log.</summary>
public sealed record HandlerAction(HandlerBase instance, MethodInfo method, MessageParser parse)
{
    public IMessage? call(ByteString data)
    {
        var message = Read(data);
        try
        {
            method.Invoke(instance, BindingFlags.DoNotWrapExceptions, null, [message], null);
        }
        catch (Exception fault)
        {
            Utils.Debugger.LogError($"HandlerAction Invoke Error {message?.Descriptor.FullName ?? method.Name}\n {fault.Message} ", fault);
        }

        return message;
    }

    private IMessage? Read(ByteString data)
    {
        try
        {
            return parse.ParseFrom(data);
        }
        catch (InvalidProtocolBufferException fault)
        {
            Utils.Debugger.LogError($"HandlerAction Error {fault.Message} {parse}");
            return null;
        }
    }
}
