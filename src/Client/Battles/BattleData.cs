namespace Gloamfield.Client.Battles;

/// <summary>The fight that is being entered or fought. It outlives the battle's scene, for the settlement and the result windows.</summary>
public sealed class BattleData
{
    public DRLevel CurLevelTable { get; private set; } = null!;

    /// <summary>Rules chosen for this entry, besides the level's own: <see cref="DRLeveBuff"/> ids.</summary>
    public List<int> Term { get; private set; } = [];

    /// <summary>Item id to count, as the settlement gave it.</summary>
    public Dictionary<int, int> LevelRewards { get; set; } = [];

    /// <summary>The fight is over and its loot is in: the server has been told, though it may not have answered.</summary>
    public bool IsReported { get; set; }

    /// <summary>The <see cref="DRWaves"/> id of the wave that was reached.</summary>
    public int EnemyWave { get; set; }

    /// <summary>A level that the settlement has opened.</summary>
    public int NewLevelID { get; set; }

    public int TryEquipID { get; set; }

    public bool isTryEquip { get; set; }

    /// <summary>Chooses the level.</summary>
    /// <param name="resIndex">Which of its maps; any below 0.</param>
    /// <returns>The name of the map to load.</returns>
    public string SetLevelTable(DRLevel level, int resIndex = -1, List<int>? term = null)
    {
        CurLevelTable = level;
        Term = term ?? [];
        (IsReported, EnemyWave) = (false, 0);
        var wanted = resIndex;
        if (resIndex < 0 || resIndex >= level.Res.Count)
            resIndex = Utils.RandomInt(0, level.Res.Count);
        if (wanted >= level.Res.Count)
            Utils.Debugger.LogWarning($"关卡资源数组越界 {resIndex} / {level.Res.Count} (the level has no scene of this number)");
        ClientEntry.Global.SaveEnterLevel(level.Id, resIndex);
        return level.Res[resIndex];
    }
}
