using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Records;

namespace Gloamfield.Client.State;

// The game's functions open one after another as the player gets on; those of events close again when their time is over.
public sealed partial class GlobalComponent
{
    /// <summary>Where the server's conditions take the place of the table's.</summary>
    private Dictionary<int, FunctionInfo> FunctionSerMap = [];

    /// <summary>A function has opened.</summary>
    public event Action? OnFuncUnLockEvent;

    /// <summary>What the player has come far enough for.</summary>
    public HashSet<Function> OpenFuncList { get; } = [];

    /// <summary>Open functions that have not been announced yet, the lowest id first.</summary>
    public List<DRFunctionCfg> WaitShowFuncList { get; } = [];

    /// <summary>New functions are being announced: other pop-ups wait.</summary>
    public bool UnLockFuncing { get; set; }

    /// <summary>The functions that have been announced.</summary>
    public FunctionDataObject functionData { get; private set; } = new();

    /// <summary>Whether a function can be used now.</summary>
    /// <param name="IsGm">The testers' switch that opens everything counts.</param>
    /// <param name="SpecialPara">Below 0, <see cref="Function.ActivityRecharge"/> stands for all four activities.</param>
    public bool FuncUnLock(Function function, bool IsGm = true, int SpecialPara = 0) =>
        (OpenFuncList.Contains(function) || (IsGm && StandaloneGame.Instance!.OpenSys)) && CloseFunction(function, SpecialPara);

    /// <summary>False while the function has nothing to offer.</summary>
    public bool CloseFunction(Function function, int SpecialPara = 0) => function switch
    {
        Function.RechargeAward => !IsRechargeAwardOver,
        Function.SevenDays => !OpenFuncList.Contains(function) || !IsSevenDaysOver,
        Function.NoviceSignIn => !IsNoviceSignOver,
        Function.PiggyBank => !IsBankOver,
        Function.LimitGift => HasLimitGift,
        Function.ActivityRecharge when SpecialPara < 0 && OpenFuncList.Contains(function) => IsAnyActivityRunning,
        Function.ActivityRecharge => IsRunning(_ActivityRechargeAward.Time),
        Function.ActivityTask => IsRunning(_ActivityTaskAward.Time),
        Function.ActivityDiamondCost => IsRunning(_ActivityDiamondCostAward.Time),
        Function.BattlePass => IsAnyBattlePassOpen,
        Function.CoiledRecharge => IsCoiledRechargeRunning || HasCoiledRechargeAward(),
        _ => true,
    };

    /// <summary>The player has got on in one way: opens what waited for that.</summary>
    public void CheckOpenFunc(OpenFuncCondition condition)
    {
        if (IsInitGame && (Open(row => GetFunctionCondition(row) == condition) || WaitShowFuncList.Count > 0))
            OnFuncUnLockEvent?.Invoke();
    }

    /// <summary>Whether the player has come far enough for a function.</summary>
    public bool ConditionPass(DRFunctionCfg row)
    {
        var (hasGear, hasCharm) = (GetServerEquipList().Count > 0, GetServerAccessoryList().Count > 0);
        var player = new Standing(_LevelInfo, LastPassLevelID, playerModel.level, hasGear, hasCharm)
        {
            EnteredLevels = saveData.fightLevels,
            Wave = battleData.EnemyWave,
        };
        return Unlocks.IsOpen(row, player, Overruled(row));
    }

    public OpenFuncCondition GetFunctionCondition(DRFunctionCfg row) =>
        (OpenFuncCondition)(Overruled(row)?.ConditionType ?? row.ConditionsType);

    public int GetFunctionConditionsValue(DRFunctionCfg row) => Overruled(row)?.ConditionValue ?? row.ConditionsValue;

    public int GetFunctionLevel(DRFunctionCfg row) => Overruled(row)?.Level ?? row.Level;

    /// <summary>Whether the function exists at all.</summary>
    public bool FunctionUnLock(DRFunctionCfg row) => Overruled(row) is { } info ? info.State != 0 : row.State;

    /// <summary>Whether the player has been shown that it opened.</summary>
    public bool FuncisComplete(int id)
    {
        if (saveData.FuncIds.Contains(id))
            SetFuncComplete(id);
        return functionData.FuncIds.Contains(id);
    }

    public void SetFuncComplete(int id)
    {
        if (functionData.FuncIds.Contains(id))
            return;
        functionData.FuncIds.Add(id);
        SaveFuncIds();
    }

    public void SaveFuncIds() => WriteRecord(FunctionKey, functionData);

    /// <summary>Takes the next function that is to be announced.</summary>
    public DRFunctionCfg? PopWaitFunction()
    {
        if (WaitShowFuncList is not [var next, ..])
            return null;
        WaitShowFuncList.RemoveAt(0);
        return next;
    }

    [InitialRequest(15)]
    private async Task RpcGetFunctionList()
    {
        if (await Ask(C_SMsg.RpcGetFunctionList) is { } functions)
            FunctionSerMap = functions.List.Reverse().DistinctBy(static info => info.Id).ToDictionary(static info => info.Id);
    }

    private void InitFunction()
    {
        var announced = Utils.Table.LoadAll<DRFunctionCfg>().Where(row => FuncisComplete(row.Id));
        OpenFuncList.UnionWith(announced.Select(static row => (Function)row.Id));
        Open(static _ => true);
    }

    /// <returns>Whether any has opened.</returns>
    private bool Open(Func<DRFunctionCfg, bool> isAsked)
    {
        var opened = Utils.Table.LoadAll<DRFunctionCfg>()
            .Where(row => !OpenFuncList.Contains((Function)row.Id) && isAsked(row) && ConditionPass(row)).ToList();
        OpenFuncList.UnionWith(opened.Select(static row => (Function)row.Id));
        WaitShowFuncList.AddRange(opened.Where(static row => row.UnLockTips));
        WaitShowFuncList.Sort(static (a, b) => a.Id.CompareTo(b.Id));
        return opened.Count > 0;
    }

    private FunctionInfo? Overruled(DRFunctionCfg row) => FunctionSerMap.GetValueOrDefault(row.Id);
}
