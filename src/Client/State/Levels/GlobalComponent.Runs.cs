using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Shared.Schema;
using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;

namespace Gloamfield.Client.State;

// A battle as the server sees it: it is begun, and while it runs the hero is revived and finds diamonds.
public sealed partial class GlobalComponent
{
    public static event Action<LevelRevive>? _LevelReviveUpdate;

    /// <summary>The seed that names the battle, and the revives used in it and today.</summary>
    public LevelRevive _LevelRevive { get; private set; } = new();

    /// <summary>Revives used in this battle, however they were paid for.</summary>
    public int RevivesUsed => _LevelRevive.ReviveAdvert + _LevelRevive.ReviveCoin + _LevelRevive.ReviveGem;

    // What a battle allows; the hero's attributes widen it

    public int ADResurrectionCount => Const.GetTableConst(ConstType.ADRebornCountLimit) + GetHeroData(ActorAttribute.ADResurrectionCount);

    public int ADSkillTurnTableCount =>
        Const.GetTableConst(ConstType.TurnTableAD_Limit) + GetHeroData(ActorAttribute.ADSkillTurnTableCount);

    public int DiamondBoxLimit => Const.GetTableConst(ConstType.LevelDiamondBox_Limit) + GetHeroData(ActorAttribute.DiamondBoxCount);

    public int AdBombCount => GetHeroData(ActorAttribute.ADBombCount);

    public int AdMagnetCount => GetHeroData(ActorAttribute.ADMagnetCount);

    /// <summary>Seconds.</summary>
    public int ResurrectionInvincibleTime => GetHeroData(ActorAttribute.ResurrectionInvincible);

    /// <summary>Pays for a level.</summary>
    public async Task<LevelRevive?> RpcLevelStart(int cid) => TakeRun(IsOffline ? new() : await Ask(C_SMsg.RpcLevelStart, cid));

    /// <summary>Pays for a revive.</summary>
    /// <returns>Whether the hero may come back.</returns>
    public async Task<bool> RpcLevelRevive(ResurrectionType way)
    {
        if (IsOffline)
            return OfflineSettlement.Revive(_LevelRevive, way);
        if (way == ResurrectionType.AD)
            return TakeRun(await Ask(C_SMsg.RpcLevelRevive, (int)way)) != null;

        if (ReviveReason() is { } reason)
            SDKDefine.SetReason(reason);
        var currency = way == ResurrectionType.Coin ? Const.CoinID : Const.DiamondID;
        return TakeRun(await AskToBuy(C_SMsg.RpcLevelRevive, (int)way, currency, "复活")) != null;
    }

    /// <summary>Has the diamonds of a turntable paid out.</summary>
    /// <returns>Whether the server has heard of them.</returns>
    public async Task<bool> RpcLevelDiamondTurntable(int diamand)
    {
        SDKDefine.SetReason(SDKDefine.CR_Turntable);
        if (!IsOffline && !await Tell(C_SMsg.RpcLevelDiamondTurntable, diamand))
            return false;
        SaveGain(static save => save.ForgetDiamondChest());
        return true;
    }

    private string? ReviveReason() => CurLevelType switch
    {
        LevelType.Normal => SDKDefine.CR_Revive,
        LevelType.Challenge => SDKDefine.CR_ChallengeRevive,
        LevelType.DailyChallenge => SDKDefine.CR_DayChallengeRevive,
        LevelType.DailyActivity => SDKDefine.CR_ActivityRevive,
        _ => null,
    };

    private LevelRevive? TakeRun(LevelRevive? run)
    {
        if (run == null)
            return null;
        _LevelRevive = run;
        _LevelReviveUpdate?.Invoke(run);
        return run;
    }
}
