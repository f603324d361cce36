using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Net;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;

namespace Gloamfield.Client.State;

// The end of a battle: the loot flies in, the server is told what the hero did, and says what that brings.
public sealed partial class GlobalComponent
{
    private const float dailyProcessResultUI = 1.2f; // seconds in which the player sees the last blow
    private const float dailyOpenResultUI = 0.3f;
    private const float LootCheckTime = 0.1f;
    private const int LootChecks = 30; // whatever still flies then will never arrive

    private bool _isSettling;
    private Settlement? _answered; // what it has brought is about to be shown

    /// <summary>The battle is settled and its result can be shown; true for a victory.</summary>
    public static event Action<bool>? BattleSettled;

    /// <summary>The server did not settle the battle.</summary>
    public static event Action? BattleResultFaild;

    /// <summary>A battle has ended, and the server has not settled it yet.</summary>
    public bool StartFightSettleResult => saveData.settlement != null;

    private LevelType CurLevelType => (LevelType)battleData.CurLevelTable.Type;

    /// <summary>A battle has ended.</summary>
    public void BattleResult(bool pass)
    {
        var battle = Battle.Instance;
        (battleData.TryEquipID, battleData.isTryEquip) = (battle.TryWeaponID, battle.IsTryWeapon);
        SaveSettlement(pass);
        LocalFile.FinishWriting(); // a game that is closed now has still won
        AwaitLoot(dailyProcessResultUI, LootChecks);

        void AwaitLoot(float seconds, int checksLeft) => ClientEntry.Scheduler!.SchedulerTrigger(seconds, battle, _ =>
        {
            if (checksLeft > 0 && battle.dropItemMng.IsLootUnderWay())
                AwaitLoot(LootCheckTime, checksLeft - 1);
            else
                NotifitySerBattleResult(pass);
        });
    }

    /// <summary>Sends the settlement again that the server has not answered.</summary>
    public Task CheckBattleResult() => !Battle.IsValid() ? SendLeftSettlement()
        : StartFightSettleResult && battleData.IsReported && !_isSettling && saveData.settlement != _answered
            ? BattleResultNotifySer(Battle.Instance.IsVictory)
        : Task.CompletedTask;

    /// <summary>Has a battle settled whose result the player has not seen, in this run or in the last.</summary>
    /// <returns>Whether none is left that the server would still pay. Until then no other may begin: it would forfeit this one.</returns>
    public async Task<bool> SendLeftSettlement()
    {
        if (IsOffline || saveData.settlement is not { } settlement)
            return true;
        var isOnlyLate = false;
        if (await Send<string>(settlement.Call, settlement.Payload, failed: Fail) == null)
            return !isOnlyLate;

        if (!await GetAllData(withRecords: false))
            return false; // what it has opened is not known yet: the server tells it again
        await RpcDayChallengeInfo();
        TakeProgress(settlement.OldLevel);
        ForgetSettlement();
        return true;

        void Fail(Exception fault)
        {
            isOnlyLate = fault is GameClientException { IsOnlyLate: true };
            ForgetRefused(fault);
        }
    }

    /// <summary>Has the rewards of the settled battle paid once more, after a film.</summary>
    public async Task<bool> RpcLevelSettleADReward() => IsOffline || await Tell(C_SMsg.RpcLevelADReward, _LevelRevive.Seed);

    /// <summary>The player leaves a battle: what it has changed is asked for again.</summary>
    /// <param name="isSettled">It was fought to its end.</param>
    public void RefreshAfterBattle(bool isSettled)
    {
        CheckOpenFunc(OpenFuncCondition.Challenge);
        if (IsOffline)
            return;
        Stage.Begin(SendLeftSettlement); // perhaps there is room on the disk by now, or a line
        if (isSettled)
            Stage.Begin(() => RpcServerInfo(false));
        else if (CurLevelType is LevelType.DailyChallenge or LevelType.DailyActivity or LevelType.DailyPet)
            Stage.Begin(RpcDayChallengeInfo);
    }

    public ArgLevelSettle GetLevelSettle(LevelType type, bool pass)
    {
        var battle = Battle.Instance;
        var result = new ArgLevelSettle
        {
            Seed = _LevelRevive.Seed,
            Victory = pass,
            LevelNow = battleData.CurLevelTable.Id,
            DropItem = { battle.Harvest() },
            DropEquip = { battle.GetEquipment },
            MergeWeapon = battle.controlHero?.SuperWeaponCount() ?? 0,
        };
        result.DropItem[Const.GoldID] = (int)(result.DropItem[Const.GoldID] * (1 + GetAdPrivilegeAdd(ActorAttribute.AddBattleSetttleGold)));
        if (type is not (LevelType.Normal or LevelType.DailyChallenge))
            return result;

        (result.LevelTurn, result.LevelKill, result.LevelRate) = (battleData.EnemyWave, battle.KillAmount, battle.BossHpRate);
        (result.LevelLast, result.LevelBoss, result.BossKill) = (battle.FightTime, battle.KillBossAmount, battle.KillBossAmount);
        if (battleData.isTryEquip)
            result.Experience = Utils.Table.Load<DREquipment>(battleData.TryEquipID)?.WeaponLimitGiftId ?? 0;
        return result;
    }

    public ChallengeDoneArgs GetChallengeDone(bool pass) => new()
    {
        Seed = _LevelRevive.Seed,
        LevelId = battleData.CurLevelTable.Id,
        LevelTurn = battleData.EnemyWave,
        LevelKill = Battle.Instance.KillAmount,
        LevelRate = Battle.Instance.BossHpRate,
        LevelLast = Battle.Instance.FightTime,
        LevelBoss = Battle.Instance.KillBossAmount,
        LevelDone = pass ? 1 : 0,
        MergeWeapon = Battle.Instance.controlHero?.SuperWeaponCount() ?? 0,
        Diamonds = Battle.Instance.Harvest().GetValueOrDefault(Const.DiamondID),
    };

    private void SaveSettlement(bool pass)
    {
        saveData.settlement = IsOffline ? null : CurLevelType switch
        {
            LevelType.Challenge => Report(C_SMsg.RpcChallengeDone, GetChallengeDone(pass)),
            LevelType.DailyChallenge => Report(C_SMsg.RpcDayChallengeDone, GetLevelSettle(CurLevelType, pass)),
            LevelType.DailyActivity or LevelType.DailyPet => Report(C_SMsg.RpcDayActivityDone, GetLevelSettle(CurLevelType, pass)),
            _ => Report(C_SMsg.RpcLevelSettle, GetLevelSettle(CurLevelType, pass)),
        };
        ClearFightData();

        Settlement Report<TRequest, TReply>(Call<TRequest, TReply> call, TRequest result)
            where TReply : class => new(call, Payload.Write(result), LastPassLevelID);
    }

    private void ForgetSettlement() => Keep(ref saveData.settlement, null);

    private void ForgetRefused(Exception fault)
    {
        if (fault is GameClientException { IsRefusal: true })
            ForgetSettlement();
    }

    private void NotifitySerBattleResult(bool pass)
    {
        if (pass)
            ReportLevel(battleData.CurLevelTable, "success");
        Battle.Instance.SendFinishMaidian();
        MDEvent_LevelFinish(battleData.CurLevelTable.Id);
        BankLastValue = BankValue;
        battleData.IsReported = true;
        SaveSettlement(pass);
        Stage.Begin(() => BattleResultNotifySer(pass));
    }

    private async Task BattleResultNotifySer(bool pass)
    {
        var battle = Battle.Instance;
        if (saveData.settlement is not { } settlement)
            battleData.LevelRewards = OfflineSettlement.Rewards(battleData.CurLevelTable, GetLevelSettle(CurLevelType, pass));
        else if (await (settlement.Call == C_SMsg.RpcLevelSettle ? NormalLevelResult(settlement) : OtherLevelResult(settlement, pass)))
            (_answered, _LevelRevive.LevelNow) = (settlement, 0); // the server has closed the run
        else
            return;
        ClientEntry.Scheduler!.SchedulerTrigger(dailyOpenResultUI, battle, _ =>
        {
            ForgetSettlement(); // whoever closes the game before is told at its next start
            BattleSettled?.Invoke(pass);
        });
    }

    private async Task<bool> NormalLevelResult(Settlement settlement)
    {
        if (await Settle<RetLevelSettle>(settlement) is not { } reply)
            return false;

        TakeLevelInfo(reply.LevelInfo);
        TakeBank(reply.UserBank);
        battleData.LevelRewards = reply.LevelReward.ToDictionary();
        TakeProgress(settlement.OldLevel);
        return true;
    }

    /// <summary>Opens what a settlement has earned; a new level is chosen for the next battle, and will be presented.</summary>
    private void TakeProgress(int oldLevel)
    {
        CheckOpenFunc(OpenFuncCondition.WavesTime);
        CheckOpenFunc(OpenFuncCondition.Challenge);
        CheckOpenFunc(OpenFuncCondition.PassLevel);
        if (LastPassLevelID <= oldLevel)
            return;
        battleData.NewLevelID = Levelid = LastPassLevelID;
        ChannelLogic.SetStaticAnalyticsSuperProperties("max_chapter_id", $"{LastPassLevelID}");
        ChannelLogic.SetAnalyticsUserProperties("max_chapter_id", $"{LastPassLevelID}", "user_set");
        Milestone_NewUserPassLevel(oldLevel);
        PresentNewLevel();
    }

    /// <summary>Trials and daily levels: their rewards come as a notice.</summary>
    private async Task<bool> OtherLevelResult(Settlement settlement, bool pass)
    {
        if (await Settle<BankInfoWrap>(settlement) is not { } reply)
            return false;

        TakeBank(reply.UserBank);
        TakeDailyInfo(reply.DailyInfo);
        battleData.LevelRewards = [];
        if (TakeChallengeInfo(reply.ChallengeInfo) is not { } trials)
            return true;

        if (trials.Data.Where(static trial => trial.Value.LevelDone > 0).Max(static trial => (int?)trial.Key) is { } highest)
            ChannelLogic.SetAnalyticsUserProperties("max_challenge_id", $"{highest}", "user_set");
        if (pass)
            Milestone_NewUserPassChallenge(battleData.CurLevelTable.Id);
        return true;
    }

    private async Task<T?> Settle<T>(Settlement settlement) where T : class
    {
        cacheNewItem.Clear();
        if (SettlementReason() is { } reason)
            SDKDefine.SetReason(reason);
        _isSettling = true;
        try
        {
            return await Send<T>(settlement.Call, settlement.Payload, failed: ReportUnsettled);
        }
        finally
        {
            _isSettling = false;
        }
    }

    private void ReportUnsettled(Exception fault)
    {
        if (fault.Message.Contains(ServerProtocol.SessionOver))
            return; // it is sent again when the connection is back
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.Fight_illegal, ("result", fault.Message));
        ForgetRefused(fault);
        BattleResultFaild?.Invoke();
    }

    private string? SettlementReason() => CurLevelType switch
    {
        LevelType.Normal => SDKDefine.CR_LevelPass,
        LevelType.DailyChallenge => SDKDefine.CR_DailyChallengePass,
        LevelType.DailyActivity => SDKDefine.CR_DailyGoldPass,
        LevelType.DailyPet => SDKDefine.CR_PetBattleResult,
        _ => null,
    };
}
