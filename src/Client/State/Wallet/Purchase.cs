namespace Gloamfield.Client.State;

/// <summary>Something besides the deals of the day that is bought with a currency of the game, as analytics are told of it.</summary>
public sealed record Purchase(int Id, string Name)
{
    public void Click() => Report(AnalyticsEvent.GamePpropsPurchases_BuyClick, ("is_dayshop", "false"));

    public void Succeed() => Report(AnalyticsEvent.GamePpropsPurchases_BuySuccess, ("is_dayshop", "false"));

    public void Fail(Exception fault) => Report(AnalyticsEvent.GamePpropsPurchases_BuyFailed, ("BuyFailedReason", fault.Message));

    private void Report(string what, (string, string) more) =>
        ChannelLogic.SendAnalyticsEvent(what, ("GamePpropsID", $"{Id}"), ("GamePpropsName", Name), more);
}
