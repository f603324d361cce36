using Google.Protobuf;

namespace Gloamfield.Client.State;

// The way of every claim to the server.
public sealed partial class GlobalComponent
{
    /// <summary>Afterwards <see cref="cacheNewItem"/> holds what this claim brought, and nothing older.</summary>
    /// <param name="reason">Under which its reward is reported.</param>
    private Task<T?> AskForReward<T>(string id, object? payload, string reason) where T : class, IMessage<T>, new()
    {
        cacheNewItem.Clear();
        SDKDefine.SetReason(reason);
        return Ask<T>(id, payload);
    }
}
