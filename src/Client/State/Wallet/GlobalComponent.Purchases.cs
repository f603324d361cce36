using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

// Buying with diamonds or coins. The shelves of the shop have reports of their own.
public sealed partial class GlobalComponent
{
    /// <summary>As <c>Ask</c>. Analytics are told of the wish, and of what has become of it.</summary>
    /// <param name="currency">The item that is paid with.</param>
    /// <param name="name">What is bought, for reports.</param>
    private async Task<TReply?> AskToBuy<TRequest, TReply>(Call<TRequest, TReply> call, TRequest request, int currency, string name)
        where TReply : class
    {
        Report(AnalyticsEvent.GamePpropsPurchases_BuyClick, ("is_dayshop", "false"));
        var reply = await Ask(
            call, request, failed: fault => Report(AnalyticsEvent.GamePpropsPurchases_BuyFailed, ("BuyFailedReason", fault.Message)));
        if (reply != null)
            Report(AnalyticsEvent.GamePpropsPurchases_BuySuccess, ("is_dayshop", "false"));
        return reply;

        void Report(string what, (string, string) more) =>
            ChannelLogic.SendAnalyticsEvent(what, ("GamePpropsID", $"{currency}"), ("GamePpropsName", name), more);
    }
}
