using Gloamfield.Client.Framework;
using Gloamfield.Client.Reserve.Data;
using Gloamfield.Client.Util;

namespace Gloamfield.Client.State;

// What the client would count by itself, were it not for the server.
public sealed partial class GlobalComponent
{
    private const float physicalrefreshTime = 60;

    private float curphysicalTime;

    public SettingData SettingData => field ??= new();

    /// <summary>Not the energy that levels cost: that is in the wallet.</summary>
    public int PhysicalPower { get; private set; }

    public void CostPhysicalPower(int amount) => PhysicalPower -= amount;

    /// <param name="limit">It only fills up to the cap.</param>
    public void AddPhysicalPower(int amount, bool limit)
    {
        if (!limit)
            PhysicalPower += amount;
        else if (amount > 0 && PhysicalPower < MaxPhysicalPower)
            PhysicalPower = Math.Min(PhysicalPower + amount, MaxPhysicalPower);
    }

    /// <summary>Its clock goes round, and brings nothing.</summary>
    public void UpdateAddPhysicalPower(float seconds)
    {
        if ((curphysicalTime += seconds) >= physicalrefreshTime)
            curphysicalTime -= physicalrefreshTime;
    }

    // Only the server changes a wallet: these just have listeners look at the save again.

    public void AddGold(int amount, string place) => NotifySave();

    public void ReduceGold(int amount, string place) => NotifySave();

    public void AddDiamond(int amount, string place) => NotifySave();

    public void ReduceDiamond(int amount, string place) => NotifySave();

    public void PlayerLevUpTest(int _max) => NotifySave();

    public void ProcessAnotherDayData() => ResetDayData();

    /// <summary>Logs how long ago that was.</summary>
    public static void ProcessOfflineTime(long time) => Utils.Debugger.Log(time == 0 ? "没有离线时间" : $"{Utils.TimeHelp.CurTime - time}");

    private void NotifySave() => DataContainerUpdateEventManager.AddEvent(nameof(SaveData), saveData);
}
