using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Battles;

// How a battle ends: won by the level's rule, or lost with the hero.
public sealed partial class Battle
{
    private const int PassWaitTime = 3; // seconds for which a boss on its way holds up the victory

    private PassState _passState;
    private int _passWaited;

    private enum PassState { NoPass, WillPass, Pass }

    public PassType passType => (PassType)Level.PassType;

    public int PassTypeParam => Level.PassTypeParam;

    /// <summary>The boss that the level is about has died.</summary>
    public bool IsKillBossPassTheLevel { get; private set; }

    /// <summary>Percent of their health that the bosses have left, for the settlement: 0 without one, at least 1 while one lives.</summary>
    public int BossHpRate => BossEnemys.Count == 0 ? 0 : Math.Max(1, (int)(100 * BossHealth));

    /// <summary>The last of its bosses is dead: within a second or two the level is won.</summary>
    public bool IsDecided => passType == PassType.Clear ? IsFieldClear : passType == PassType.KillBoss && IsKillBossPassTheLevel;

    private bool IsFieldClear => enemiesSpawn.AllCreateOver && BossEnemys.Count == 0;

    /// <summary>Looks once a second whether the level is won.</summary>
    /// <returns>Won, or about to be.</returns>
    private bool CheckPassState()
    {
        var passes = passType switch
        {
            PassType.Clear => IsCleared(),
            PassType.KillAmount => KillAmount >= PassTypeParam,
            PassType.KillBoss => IsKillBossPassTheLevel,
            PassType.Survival => FightTime >= PassTypeParam,
            _ => false,
        };
        if (!passes)
            return _passState == PassState.WillPass;
        _passState = PassState.Pass;
        PassLevel();
        return true;
    }

    private bool IsCleared()
    {
        if (!IsFieldClear)
        {
            _passState = PassState.NoPass;
            _passWaited = 0;
            return false;
        }

        if (_createBossIds.Count == 0)
            return true;
        _passState = PassState.WillPass;
        return ++_passWaited >= PassWaitTime;
    }

    public void PassLevel() => End(isVictory: true);

    public void PassFail() => End(isVictory: false);

    /// <summary>The hero is dead: offers a revive, or ends the battle when none is left.</summary>
    public void OpenResurrectionPage()
    {
        ClientEntry.Global.SetDeadState(true);
        if (!CanOfferResurrection())
        {
            PassFail();
            return;
        }

        GameOver = true;
        OnOpenResurrectionEvent?.Invoke();
    }

    /// <summary>Leaves the battle for the main scene.</summary>
    /// <param name="settlement">It was fought to its end.</param>
    public void ReturnMainScene(bool settlement)
    {
        ClientEntry.Global.RefreshAfterBattle(settlement);
        SendFinishMaidian();
        Stage.Clock.Scale = 1;
        ClientEntry.Global.ClearFightData();
        ProcedureLoadingView.Instance.Reset(Utils.Table.Load<DRLevel>(ClientEntry.Global.Levelid));
        Utils.TryGC();
        LogicProcedureBase.SetSceneData(Const.Path.ArtScene.SceneMain, Const.Path.LogicScene.SceneMain, typeof(ProcedureMain));
        ClientEntry.Procedure.ChangeState<ProcedureLoadScene>();
    }

    public void SendFinishMaidian()
    {
        var time = ("time", $"{FightTime}");
        GlobalComponent.ReportLevel(Level, "finish", levelType switch
        {
            LevelType.Normal => [time, ("exp_level", $"{controlHero?.Level}"), ("type", "false")],
            _ => [time],
        });
    }

    private void End(bool isVictory)
    {
        if (Settlement)
            return;
        GameOver = true;
        Settlement = true;
        IsVictory = isVictory;
        if (isVictory)
            EmptyChests();
        StopBgm(MusicFades);
        ClientEntry.Global.BattleResult(isVictory);
    }

    private bool CanOfferResurrection()
    {
        if (!ClientEntry.Global.FuncUnLock(Function.Resurrection) && FightTime < Const.GetTableConst(ConstType.LockResurrectionTime))
            return false;
        if (ResurrectionCount >= Utils.Game.GetLevelRebornLimit(levelType))
            return false;
        return ClientEntry.Global.GetItemCount(Const.CoinID) >= GetResurrectionNeed(coin: true)
            || ClientEntry.Global.Diamond >= GetResurrectionNeed(coin: false)
            || HasAdResurrection;
    }
}
