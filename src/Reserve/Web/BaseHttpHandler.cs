/*
 * Turns the raw data of a reply into a typed message and runs the routine noted for its action.
 * Routines are noted during construction, through Init and OnInitAction. GameHttpComponent then
 * calls OnResponseSuccess or OnResponseErrorCode, and both report to the rest of the game through
 * Tell, which fires an HttpResponseEvent.
 */
using Envelopes.Game.Proto;
using Google.Protobuf;

namespace Gloamfield.Reserve.Web;

/// <summary>Serves one operation, with a routine for each of its actions. A later routine replaces an earlier one.</summary>
public abstract class BaseHttpHandler
{
    /// <summary>
    /// What a routine's wrapper returns is the message that was read, or null; it goes on to the
    /// event and to the caller.
    /// </summary>
    private readonly Dictionary<uint, Func<ByteString, IMessage?>> _actionHandle = [];

    /// <summary>
    /// Runs the override before the body of a derived constructor, so OnInitAction can't use what
    /// that body sets.
    /// </summary>
    protected BaseHttpHandler() => Init();

    public abstract int GetOpCode();

    public void Init() => OnInitAction();

    public void AddAction(uint action, Action routine) => _actionHandle[action] = _ =>
    {
        routine();
        return null;
    };

    /// <param name="routine">Gets none when the data can't be read.</param>
    public void AddAction<TPB>(uint action, Action<TPB?> routine) where TPB : class, IMessage<TPB>, new() =>
        _actionHandle[action] = data => Run(routine, Read<TPB>(data));

    /// <summary>
    /// An action without a routine gives null and fires no event.
    /// </summary>
    public IMessage? OnResponseSuccess(uint action, ByteString data)
    {
        if (!_actionHandle.TryGetValue(action, out var call))
        {
            Utils.Debugger.LogError($"class:{GetType().Name}  no handle action {action} ");
            return null;
        }

        var message = call(data);
        // Fired after the routine, so listeners find its changes already made.
        Tell(action, message, 0);
        return message;
    }

    /// <summary>
    /// No routine runs for a refusal; listeners get a null message and the code.
    /// </summary>
    public void OnResponseErrorCode(uint action, uint code)
    {
        Tell(action, null, code);
        Utils.Debugger.LogWarning(
            $"网络协议错误码警告，Opcode:{(OpCode)GetOpCode()}，action:{action}，errorCode:{(ErrorCode)code} (the server answered with an error)");
    }

    /// <summary>Here a handler adds its routines.</summary>
    protected abstract void OnInitAction();

    /// <summary>
    /// Empty data is valid protobuf and gives a message with default values, not null.
    /// </summary>
    private static TPB? Read<TPB>(ByteString data) where TPB : class, IMessage<TPB>, new()
    {
        try
        {
            return new MessageParser<TPB>(static () => new TPB()).ParseFrom(data);
        }
        catch (InvalidProtocolBufferException fault)
        {
            Utils.Debugger.LogError($"协议严重解析错误 {fault.Message} {typeof(TPB).Name} (the reply can't be read)");
            return null;
        }
    }

    /// <summary>
    /// A failing routine is logged and goes no further, so the message is still returned and the
    /// event still fires.
    /// </summary>
    private static TPB? Run<TPB>(Action<TPB?> routine, TPB? message)
    {
        try
        {
            routine(message);
        }
        catch (Exception fault)
        {
            Utils.Debugger.LogError($"协议回调函数错误{typeof(TPB).Name} (what should hear of the reply has failed)\n {fault.Message} ", fault);
        }

        return message;
    }

    private void Tell(uint action, IMessage? message, uint code)
    {
        var args = HttpResponseEvent.Create();
        args.Set(GetOpCode(), action, message, code);
        ClientEntry.Event.Fire(null, args);
    }
}
