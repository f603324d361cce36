namespace Gloamfield.Shared.Rules;

/// <summary>The times of a player's first week: deeds count for some days, and for some more he can still claim.</summary>
public readonly record struct FirstWeek(long Began, int CountingDays, int ClaimingDays)
{
    /// <summary>How the server says that it is over.</summary>
    public const string OverMessage = "GetSevenDaysInfo error:SevenDays end";

    public long TaskEnd => Days.Start(Began, CountingDays);

    public long RewardEnd => Days.Start(Began, CountingDays + ClaimingDays);

    /// <summary>When the player's time for what he can do now is up: for the tasks, then for the rewards.</summary>
    public long NextEnd(long now) => now < TaskEnd ? TaskEnd : RewardEnd;

    /// <param name="day">From 1.</param>
    public bool HasCome(int day, long now) => now >= Days.Start(Began, day - 1);
}
