using Gloamfield.Client.Net;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

// How often each offer of a film was made or taken. Those who make the offers compare the counts with their limits.
public sealed partial class GlobalComponent
{
    public int SuppressingFireCount => storageData.SuppressingFireCount;

    /// <summary>Doubled rewards of main levels in a day.</summary>
    public int GetLimitCount() => Const.GetTableConst(NoAD ? ConstType.PowerLevelDoubleLimit : ConstType.LevelDoubleLimit);

    /// <summary>Defeats that have to pass before one offers doubled rewards again.</summary>
    public int GetIntervalCount() =>
        Const.GetTableConst(NoAD ? ConstType.PowerLevelDoubleIntervalLimit : ConstType.LevelDoubleIntervalLimit);

    public void AddLevelDoubleRewardCount() => Count(ref storageData.levelDoubleRewardCount);

    public void AddlevelPassDoubleIntervalCount(bool _clear) => Count(ref storageData.levelPassDoubleIntervalCount, _clear);

    public void AddTrySWeaponCount() => Count(ref storageData.TrySWeaponCount);

    public void AddTrySWeaponIntervalCount(bool _clear) => Count(ref storageData.TrySWeaponIntervalCount, _clear);

    public void AddTryOtherWeaponCount() => Count(ref storageData.TryOtherWeaponCount);

    public void AddTryOtherSWeaponIntervalCount(bool _clear) => Count(ref storageData.TryOtherWeaponIntervalCount, _clear);

    public void AddTurnTableADCount()
    {
        storageData.turnTableAccAdCount++;
        Count(ref storageData.turntableADCount);
    }

    public void AddLevelDiamondBoxCount() => Count(ref storageData.levelDiamondBoxCount);

    public void AddLevelBoxTripleCount() => Count(ref storageData.levelBoxTripleCount);

    public void AddEquipMaterialTimes() => Count(ref storageData.AdEquipLimitTimes);

    public void AddSuppressingFireCount() => Count(ref storageData.SuppressingFireCount);

    public void ReceiveFollowUs() => Count(ref storageData.FollowUsAwardTimes);

    /// <summary>Asks for what the player has earned where the server can't see it. The server goes by the reason alone.</summary>
    /// <param name="reward">Item id to count, as it was shown.</param>
    /// <param name="reason">"FollowUs:id" or "LimitGifts:id".</param>
    /// <param name="updatepage">Called when it was given.</param>
    /// <param name="paidBefore">Called instead when the server has paid it already.</param>
    public void RpcClientReward(Dictionary<string, string> reward, string reason, Action? updatepage, Action? paidBefore = null)
    {
        var request = new ClientReward(WireJson.WriteText(reward), reason);
        Stage.Begin(async () =>
        {
            if (await Tell(C_SMsg.RpcAdvertisementClientReward, request, failed: OnFailed))
                updatepage?.Invoke();
        });

        void OnFailed(Exception fault)
        {
            if (fault is GameClientException { RefusalCode: (int)err.AlreadyRecieved })
                paidBefore?.Invoke();
        }
    }

    /// <summary>The last run has ended before what these films have earned came, or has undone it: the next ones are spared.</summary>
    private void RecoverFilms()
    {
        var (asked, undone) = (saveData.askedFilms, fightData.WatchedFilms);
        if (asked.Count + undone.Count == 0)
            return;
        saveData.sparedFilms.AddRange(asked.Where(film => film.Key > _connection!.Account!.LastCall).Select(static film => film.Value));
        saveData.sparedFilms.AddRange(undone);
        asked.Clear();
        undone.Clear();
        Save();
    }

    private void Count(ref int counter, bool clear = false)
    {
        counter = clear ? 0 : counter + 1;
        SaveServerSotrageData();
    }
}
