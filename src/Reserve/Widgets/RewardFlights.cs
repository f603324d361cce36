namespace Gloamfield.Reserve.Widgets;

public static class RewardFlights
{
    /// <summary>Lets the currencies set out from another place than the middle.</summary>
    public static void InitPos(this UIAwardAnimation flights, Vector2 place)
    {
        foreach (var flock in new[] { flights.goldSg, flights.gemsSg, flights.expSg, flights.powerSg })
            flock.Transform.LocalPosition = place;
    }
}
