using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Shared.Rules;

/// <summary>Where a player stands with a step of the track of watched films.</summary>
public static class FilmTrack
{
    /// <summary>The most films that anybody may watch in a day. Reports of more are not refused, only not counted.</summary>
    public const int FilmsPerDay = 81;

    /// <summary>What the offerwall's one task brings, once a day.</summary>
    public const int PracticeTaskDiamonds = 20;

    public static bool HasReached(this AdvertisementTotal track, DRAdCumulative step) => track.Times >= step.AdNumber;

    public static bool HasClaimed(this AdvertisementTotal track, DRAdCumulative step) => track.Reward.GetValueOrDefault(step.Id) != 0;

    public static bool HasUnlocked(this AdvertisementTotal track, DRAdCumulative step) => track.Privilege.Contains(step.Privilege);

    public static bool CanClaim(this AdvertisementTotal track, DRAdCumulative step) => track.HasReached(step) && !track.HasClaimed(step);

    public static bool CanUnlock(this AdvertisementTotal track, DRAdCumulative step) =>
        track.HasReached(step) && step.Privilege > 0 && !track.HasUnlocked(step);

    /// <summary>Something waits there for the player.</summary>
    public static bool IsDue(this AdvertisementTotal track, DRAdCumulative step) => track.CanClaim(step) || track.CanUnlock(step);
}
