using Gloamfield.Client.Battles;

namespace Gloamfield.Client.State;

// The battle that can be gone on with after the game was left.
public sealed partial class GlobalComponent
{
    /// <summary>A saved battle is being gone on with, or could be.</summary>
    public bool HasFightData => saveData.hasFightData;

    /// <summary>
    /// The server's latest battle is not the saved one, so it would pay nothing for it: its database was restored, or the player has
    /// fought on another machine since.
    /// </summary>
    public bool IsSavedFightForfeited => !IsOffline
        && (fightData.LevelID != _LevelRevive.LevelNow || saveData.fightSeed.Length > 0 && saveData.fightSeed != _LevelRevive.Seed);

    public SaveFightData fightData => saveData.fightData;

    public bool saveDeadState => saveData.deadState;

    /// <summary>
    /// A level is about to be paid for. Should the game end before its first wave is saved, the next login can tell by the server's
    /// seed whether the player still has it coming.
    /// </summary>
    public void SaveLevelStart(int levelId, List<int> terms)
    {
        saveData.ClearBattleData();
        (fightData.LevelID, fightData.LevelBuffs, saveData.seedBeforeStart) = (levelId, [.. terms], _LevelRevive.Seed);
        Save();
        LocalFile.FinishWriting();
    }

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
        (saveData.hasFightData, saveData.fightSeed) = (true, _LevelRevive.Seed);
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

    /// <summary>Saves a gift, or what a film has brought: it stays, although the battle would go on from its last wave.</summary>
    public void SaveGain(Action<SaveFightData> gain)
    {
        if (!fightData.HasBegun)
            return;
        gain(fightData);
        Save();
    }

    /// <summary>A revive is used up for good, so its health stays too, although the battle would go on from its last wave.</summary>
    public void SaveRevive(int health)
    {
        fightData.heroHp = Math.Max(fightData.heroHp, health);
        SetDeadState(false);
        SaveBattle();
    }

    public void SetDeadState(bool isDead)
    {
        saveData.deadState = isDead;
        Save();
    }

    /// <summary>The battle is over for good.</summary>
    public void ClearFightData()
    {
        saveData.ClearBattleData();
        Save();
    }

    /// <summary>A level that was paid for just before the last run ended is offered from its beginning.</summary>
    private void RecoverLevelStart()
    {
        if (!HasFightData && fightData.LevelID > 0)
            saveData.hasFightData = _LevelRevive.Seed != saveData.seedBeforeStart;
    }

    /// <summary>A hero whose revive was paid for just before the last run ended stands again, in full health.</summary>
    private void RecoverRevive()
    {
        if (saveDeadState && RevivesUsed > fightData.ResurrectionCount)
            (saveData.deadState, fightData.heroHp, fightData.ResurrectionCount) = (false, int.MaxValue, RevivesUsed);
    }

    /// <summary>Diamonds that were paid just before the last run ended are not shown in their chest again.</summary>
    private void RecoverDiamondChest()
    {
        if (!_LevelRevive.DiamondsPaid || IsSavedFightForfeited || !fightData.ForgetDiamondChest())
            return;
        Save();
        AddLevelDiamondBoxCount();
    }

    private static bool HasBattle()
    {
        if (Battle.IsValid())
            return true;
        Utils.Debugger.LogWarning("战斗存储用 (only a running battle can be saved)");
        return false;
    }
}
