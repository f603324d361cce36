using Gloamfield.Shared.Schema;
using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;

namespace Gloamfield.Client.State;

// How far the player has come in the main levels.
public sealed partial class GlobalComponent
{
    public static event Action<LevelInfo>? _LevelInfoUpdate;

    /// <summary>The first level not yet passed with its records, the chests that were claimed, and the patrol.</summary>
    public LevelInfo _LevelInfo { get; private set; } = new();

    /// <summary>The first level not yet passed; one beyond the last when all are.</summary>
    public int LevelNow => _LevelInfo.LevelNow;

    /// <summary>The highest level that can be played: the first one not yet passed.</summary>
    public int LastPassLevelID => Math.Min(LevelNow, LevelCount);

    /// <summary>Seconds of the longest fight in <see cref="LevelNow"/>.</summary>
    public int MaxSurvivalTime => _LevelInfo.LevelLast;

    /// <summary>Rules of levels, by id, that the player has read since the start.</summary>
    public HashSet<int> ReadRules { get; } = [];

    /// <summary>The level that is chosen for the next battle.</summary>
    public int Levelid
    {
        get
        {
            var highest = OpenAllLevel ? int.MaxValue : LastPassLevelID;
            return saveData.Levelid > 0 && saveData.Levelid <= highest ? saveData.Levelid : Math.Max(LastPassLevelID, 1);
        }
        set => saveData.Levelid = OpenAllLevel ? value : Math.Min(value, LevelCount);
    }

    /// <summary>The testers' switch that lets every level be chosen.</summary>
    public bool OpenAllLevel
    {
        get => gameData.OpenAllLevel;
        set => gameData.OpenAllLevel = value;
    }

    /// <summary>The last chest that was claimed, as its level and its number there.</summary>
    public int ChapterSerIndex => _LevelInfo.LevelBox;

    public int ChapterLevelIndex => ChapterSerIndex / LevelGoals.SerialsALevel;

    public int ChapterBoxIndex => ChapterSerIndex % LevelGoals.SerialsALevel;

    private static int LevelCount => Utils.Game.GetLevelTables(LevelType.Normal).Count;

    public bool HasEnterLevel(int levelId) => saveData.fightLevels.Contains(levelId);

    public void EnterNormalLevel(int levelId)
    {
        if (HasEnterLevel(levelId))
            return;
        saveData.fightLevels.Add(levelId);
        Save();
    }

    [InitialRequest(14)]
    public async Task<LevelInfo?> RpcLevelInfo() => TakeLevelInfo(await Ask(C_SMsg.RpcLevelInfo));

    /// <summary>Claims the next chest of the levels.</summary>
    /// <param name="isdouble">1 after a film, else 0.</param>
    public async Task<LevelInfo?> RpcLevelBox(int isdouble) =>
        TakeLevelInfo(await AskForReward(C_SMsg.RpcLevelBox, isdouble, SDKDefine.CR_LevelBox));

    private LevelInfo? TakeLevelInfo(LevelInfo? info)
    {
        if (info == null)
            return null;
        _LevelInfo = info;
        _LevelInfoUpdate?.Invoke(info);
        return info;
    }
}
