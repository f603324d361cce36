/*
 * Answers one call on a player's film track; the action in the request decides what happens to it.
 * Counting a film needs a free use for the day, while claiming and unlocking first go through
 * ReachedStep, which finds the table row and checks that the track has come that far. Unless a
 * refusal is thrown, the reply carries the track as it now stands.
 */
namespace Gloamfield.Server.Films;

/// <summary>The track of watched films: reads it, counts a film, hands over a step's reward or unlocks its privilege.</summary>
public sealed class FilmTrackAction() : Handler<ReqAdvertisementTotal, RspAdvertisementTotal>(CallNames.RpcAdvertisementTotal)
{
    public override RspAdvertisementTotal Handle(Player player, ReqAdvertisementTotal request)
    {
        var track = player.Get<AdvertisementTotal>();
        switch (request.Action)
        {
            case ActivityAction.Get:
                break;
            case ActivityAction.Report:
                // A film past the daily limit adds 0 and is no error: the reply just shows the old
                // count.
                track.Times += player.Videos.TryUse(nameof(FilmTrack), FilmTrack.FilmsPerDay) ? 1 : 0;
                break;
            case ActivityAction.Reward:
                Claim(player, track, ReachedStep(player, track, request.Extra));
                break;
            case ActivityAction.Active:
                Unlock(track, ReachedStep(player, track, request.Extra));
                break;
            default:
                throw new CallRefused(err.BadInput);
        }

        return new RspAdvertisementTotal { Info = track };
    }

    private static DRAdCumulative ReachedStep(Player player, AdvertisementTotal track, int id)
    {
        var step = player.Tables.Row<DRAdCumulative>(id);
        Refuse.Unless(track.HasReached(step), err.PreNotFinish);
        return step;
    }

    private static void Claim(Player player, AdvertisementTotal track, DRAdCumulative step)
    {
        Refuse.If(track.HasClaimed(step), err.AlreadyRecieved);
        track.Reward[step.Id] = 1;
        player.Goods.Grant(step.Reward);
    }

    private static void Unlock(AdvertisementTotal track, DRAdCumulative step)
    {
        // A row with Privilege 0 has nothing to unlock, so asking for it is bad input.
        Refuse.Unless(step.Privilege > 0, err.BadInput);
        Refuse.If(track.HasUnlocked(step), err.AlreadyRecieved);
        track.Privilege.Add(step.Privilege);
    }
}
