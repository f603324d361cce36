using Gloamfield.Reserve.Data;
using Gloamfield.Reserve.Web;

namespace Gloamfield.Reserve.Services;

/// <summary>What the client would count by itself, were it not for the server.</summary>
public static class OwnCounters
{
    extension(GlobalComponent global)
    {
        public SettingData SettingData => global.Own.SettingData;

        public AccountUserData AccountUserData => global.Own.AccountUserData;

        public LoginCheckData LoginCheckData => global.Own.LoginCheckData;

        /// <summary>Not the energy that levels cost: that is in the wallet.</summary>
        public int PhysicalPower => global.Own.PhysicalPower;

        private OwnState Own => global.Object.GetOrAdd<OwnState>();

        public void CostPhysicalPower(int amount) => global.Own.PhysicalPower -= amount;

        /// <param name="limit">It only fills up to the cap.</param>
        public void AddPhysicalPower(int amount, bool limit)
        {
            var (own, most) = (global.Own, global.MaxPhysicalPower);
            if (!limit)
                own.PhysicalPower += amount;
            else if (amount > 0 && own.PhysicalPower < most)
                own.PhysicalPower = Math.Min(own.PhysicalPower + amount, most);
        }

        /// <summary>Its clock goes round, and brings nothing.</summary>
        public void UpdateAddPhysicalPower(float seconds)
        {
            if ((global.Own.PowerSeconds += seconds) >= OwnState.SecondsBetweenPower)
                global.Own.PowerSeconds -= OwnState.SecondsBetweenPower;
        }

        // Only the server changes a wallet: these just have listeners look at the save again.

        public void AddGold(int amount, string place) => global.NotifySave();

        public void ReduceGold(int amount, string place) => global.NotifySave();

        public void AddDiamond(int amount, string place) => global.NotifySave();

        public void ReduceDiamond(int amount, string place) => global.NotifySave();

        public void PlayerLevUpTest(int _max) => global.NotifySave();

        public void ProcessAnotherDayData() => global.ResetDayData();

        /// <summary>Logs how long ago that was.</summary>
        public static void ProcessOfflineTime(long time) =>
            Utils.Debugger.Log(time == 0 ? "没有离线时间 (no time away)" : $"{Utils.TimeHelp.CurTime - time}");

        private void NotifySave() => DataContainerUpdateEventManager.AddEvent(nameof(SaveData), global.saveData);
    }

    private sealed class OwnState : Component
    {
        public const float SecondsBetweenPower = 60;

        public float PowerSeconds;

        public int PhysicalPower { get; set; }

        public SettingData SettingData { get; } = new();

        public AccountUserData AccountUserData { get; } = new();

        public LoginCheckData LoginCheckData { get; } = new();
    }
}
