using Gloamfield.Client.Battles.Actors;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// Every film counts on a track that the server keeps for life. Its steps hold rewards, and some a privilege.
public sealed partial class GlobalComponent
{
    private const string TrackPlace = "Track"; // every film earns something there, too

    public static event Action? FilmTrackChanged;

    public AdvertisementTotal AdTotalInfo { get; private set; } = new();

    /// <summary>Some step is still ahead.</summary>
    public bool HasAdAll() => AdTotalInfo.Times < Utils.Table.LoadAll<DRAdCumulative>().LastOrDefault()?.AdNumber;

    /// <summary>Free uses, or hours less to wait, that the privileges give.</summary>
    /// <param name="type">An <see cref="ActorAttribute"/>.</param>
    public int GetFreeTimes(int type) => Perks.Times((Perk)type);

    public float GetAdPrivilegeAdd(ActorAttribute type) => Perks.Of((Perk)type);

    [InitialRequest(17)]
    public Task InitAdvertisementTotal()
    {
        ReportFilms();
        return RpcAdCumulative(new ReqAdvertisementTotal { Action = ActivityAction.Get }, null);
    }

    /// <summary>One more film has been watched.</summary>
    public void ReportAdTotal()
    {
        NoteFilm();
        ReportFilms();
    }

    /// <summary>One more is to be reported. The next save keeps it, along with what it has earned.</summary>
    public void NoteFilm()
    {
        if (!IsOffline)
            saveData.sparedFilms.Add(TrackPlace);
    }

    /// <param name="cid">The step.</param>
    /// <param name="iskey">Its privilege is unlocked; otherwise its reward is claimed.</param>
    public void RepReceiveAdTotal(int cid, Action? _callBack, bool iskey) => Stage.Begin(() => RpcAdCumulative(
        new ReqAdvertisementTotal { Action = iskey ? ActivityAction.Active : ActivityAction.Reward, Extra = cid }, _callBack));

    /// <param name="_callBack">Called when the server did it.</param>
    public async Task<AdvertisementTotal?> RpcAdCumulative(ReqAdvertisementTotal req, Action? _callBack)
    {
        // A report may come in the middle of a fight, where a lock would take the stick out of the player's hand.
        var locks = req.Action != ActivityAction.Report;
        if (await Ask(C_SMsg.RpcAdvertisementTotal, req, locks) is not { Info: { } track })
            return null;
        AdTotalInfo = track;
        SumPerks();
        RedDotManage.Instance.UpdateRedHot(RedDotType.AdCumulative);
        FilmTrackChanged?.Invoke();
        _callBack?.Invoke();
        return track;
    }

    /// <summary>Tells the server of all films that it has not heard of yet.</summary>
    public void ReportFilms()
    {
        for (var unheard = saveData.sparedFilms.RemoveAll(static place => place == TrackPlace); unheard > 0; unheard--)
        {
            Film.Pay(TrackPlace, () => Stage.Begin(
                () => RpcAdCumulative(new ReqAdvertisementTotal { Action = ActivityAction.Report }, null)));
        }
    }
}
