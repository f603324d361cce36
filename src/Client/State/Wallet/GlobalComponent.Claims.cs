using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

// The way of every claim to the server.
public sealed partial class GlobalComponent
{
    /// <summary>Afterwards <see cref="cacheNewItem"/> holds what this claim brought, and nothing older.</summary>
    /// <param name="reason">Under which its reward is reported.</param>
    private Task<TReply?> AskForReward<TRequest, TReply>(Call<TRequest, TReply> call, TRequest request, string reason)
        where TReply : class
    {
        cacheNewItem.Clear();
        SDKDefine.SetReason(reason);
        return Ask(call, request);
    }
}
