using Gloamfield.Client.Framework;
using Gloamfield.Client.Util;

namespace Gloamfield.Client.State;

using Gloamfield.Client.Battle;

public sealed partial class GlobalComponent
{
    private const string fileName = "gameData";

    /// <summary>What this machine keeps between two runs.</summary>
    public SaveData saveData { get; private set; } = new();

    /// <summary>A saved battle is being gone on with, or could be.</summary>
    public bool HasFightData => saveData.hasFightData;

    public SaveFightData fightData => saveData.fightData;

    public bool saveDeadState => saveData.deadState;

    public void Save() => ClientEntry.Saver.Save(saveData, fileName);

    /// <summary>A new battle has begun. It can be gone on with only after its first wave.</summary>
    public void SaveFightInitData()
    {
        fightData.SaveInitData(Battle.Instance);
        Save();
    }

    /// <param name="resIndex">Which of the level's maps; below 0 keeps the last one.</param>
    public void SaveEnterLevel(int levelId, int resIndex)
    {
        fightData.LevelID = levelId;
        if (resIndex >= 0)
            fightData.LevelResIndex = resIndex;
    }

    /// <summary>Takes over a battle that was saved elsewhere.</summary>
    public void Restore(SaveFightData saved)
    {
        saveData.fightData = saved;
        saveData.hasFightData = true;
    }

    /// <summary>Saves the whole battle.</summary>
    public void SaveNewWave()
    {
        if (!HasBattle() || Battle.Instance.GameOver || Battle.Instance.controlHero == null)
            return;
        saveData.hasFightData = true;
        fightData.SaveWave(Battle.Instance);
        Save();
    }

    /// <summary>Saves what the battle has used up: revives, rerolls, last stands.</summary>
    public void SaveBattle()
    {
        if (!HasBattle())
            return;
        fightData.SaveBattle(Battle.Instance);
        Save();
    }

    public void SetDeadState(bool isDead)
    {
        saveData.deadState = isDead;
        Save();
    }

    /// <summary>The battle is over for good.</summary>
    public void ClearFightData()
    {
        saveData.hasFightData = false;
        saveData.deadState = false;
        saveData.fightData = new SaveFightData();
        Save();
    }

    /// <summary>The game ends: what was changed since the last save lasts, too.</summary>
    protected override void OnDestroyed()
    {
        if (ClientEntry.Global != this)
            return; // it never began, and knows nothing that could be saved
        Save();
        Utils.Setting.Save();
    }

    private static bool HasBattle()
    {
        if (Battle.IsValid())
            return true;
        Utils.Debugger.LogWarning("战斗存储用");
        return false;
    }
}
