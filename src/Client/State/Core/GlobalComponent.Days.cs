using Gloamfield.Client.Net;

namespace Gloamfield.Client.State;

// What happens by the clock: the day turns, energy comes back, and the clock itself is set by the server's.
public sealed partial class GlobalComponent
{
    private bool hasCustomUpdate;
    private bool _isTurningDay;
    private bool _isBehind; // what the server did unheard is still to be read

    /// <summary>Another day has begun, and the player's state has been read anew.</summary>
    public static event Action? NewDay;

    public TimeData timeData { get; private set; } = new();

    private static int DayNow => Days.Number(Utils.TimeHelp.CurTime);

    /// <summary>The clock's work begins with the first main scene.</summary>
    public void RegisterUpdate()
    {
        if (hasCustomUpdate || !IsInitGame)
            return;
        hasCustomUpdate = true;
        _lastSecond = Utils.TimeHelp.MachineNow;
        ClearAnotherDayStorageData(force: false);
        ClientEntry.Scheduler!.SchedulerEveryFrame(1, this, GlobalDataUpdate, immediately: true, unscaleTime: true);
        this.Listen(() => ClientEntry.initController.Reconnected += CatchUp, () => ClientEntry.initController.Reconnected -= CatchUp);
    }

    /// <summary>Begins the day's counters anew.</summary>
    public void ResetDayData()
    {
        ClearAnotherDayStorageData(force: true);
        Save();
    }

    private void GlobalDataUpdate(float seconds)
    {
        var line = ClientEntry.initController;
        if (line.NetState == InitController.DisconnectState.Disconnect && !Utils.UI.IsOpen(Const.Path.PrefabUI.UIMessageBox))
            line.GoOn(); // nobody can answer the question any more: another scene or a result has closed it
        if (line.NetState != InitController.DisconnectState.Normal)
            return;
        if (DayNow != timeData.NowDay && !_isTurningDay)
            Stage.Begin(TurnDay);
        else if (_isBehind)
            CatchUp();
        UpdateSynchronizationTime(seconds);
        UpdateEnergeGain();
        UpdateBank();
    }

    private async Task TurnDay()
    {
        _isTurningDay = true;
        try
        {
            if (!await RpcServerInfo(false) || DayNow == timeData.NowDay)
                return; // our clock was a moment ahead of the server's: the next second asks again
            var today = DayNow;
            ResetDayData();
            if (!await ReadAgain())
                return; // the line has just failed: the next second asks again, too
            timeData.NowDay = today;
            DataContainerUpdateEventManager.AddEvent(nameof(TimeData), timeData);
            NewDay?.Invoke();
        }
        finally
        {
            _isTurningDay = false;
        }
    }

    /// <summary>The connection is back: neither side has heard what the other did meanwhile.</summary>
    private void CatchUp()
    {
        _isBehind = false;
        SaveRecords();
        Stage.Begin(async () =>
        {
            await RpcServerInfo(false);
            await CheckBattleResult();
            _isBehind = !await ReadAgain();
        });
    }
}
