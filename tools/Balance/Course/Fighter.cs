using Gloamfield.Client.Battles;
using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;

namespace Gloamfield.Balance.Course;

/// <summary>Chooses the battles of one day and fights them: the daily levels, a trial an hour, and else the main road.</summary>
/// <param name="prepare">Called before each try of a main level that he hasn't won.</param>
internal sealed class Fighter(Sitting game, Ledger ledger, Temper temper, PlayerKind kind = PlayerKind.Plain, Action<int>? prepare = null)
{
    private const float Barely = 1.05f; // of the power at which a patient player dares a level
    private const int Longest = 900; // seconds; then he gives up

    private static readonly (LevelType Mode, Function Gate)[] Dailies =
    [
        (LevelType.DailyActivity, Function.DailyGoldLevel),
        (LevelType.DailyPet, Function.PetActivity),
        (LevelType.DailyChallenge, Function.DailyChallenge),
    ];

    private DateTimeOffset _nextTrial;

    /// <summary>The day's battles so far.</summary>
    public List<Fight> Fights { get; } = [];

    private static GlobalComponent Global => ClientEntry.Global;

    /// <returns>False when there is nothing that he could fight.</returns>
    public bool FightNext()
    {
        if (NextDaily() is { } daily)
            return Play(daily.LevelID, daily.Term);
        if (game.Now >= _nextTrial && NextTrial() is { } trial)
        {
            _nextTrial = game.Now.AddHours(1);
            return Play(trial, []);
        }

        return HasEnergy(ConstType.NormalEnergyCost) && PlayOnRoad();
    }

    private static bool HasEnergy(ConstType cost) => Global._Wallet.Energe >= Const.GetTableConst(cost);

    private static DRLevelSpecialTime? NextDaily() => Dailies
        .Where(static daily => Global.FuncUnLock(daily.Gate) && Global.DailyTriesLeft(daily.Mode) > 0)
        .Where(static daily => daily.Mode != LevelType.DailyChallenge || WantsSpecial())
        .Select(static daily => Utils.Game.GetLevelSpecialTime(daily.Mode)).FirstOrDefault();

    /// <summary>One try a day is enough for him.</summary>
    private static bool WantsSpecial() => Global._DailyInfo.ChallengeFree == 0 && HasEnergy(ConstType.DailyChallengeEnergyCost);

    /// <summary>The first that he has not won.</summary>
    private int? NextTrial()
    {
        var trial = LevelGoals.TrialOfLevel + Strength.TrialsWon + 1;
        var isOpen = Global.FuncUnLock(Function.Challenge) && Needs.MainLevelOf(trial) < Global.LevelNow;
        return isOpen && temper.Dares(trial, Fights) ? trial : null;
    }

    /// <summary>The first level that he has not won, or else the last that he has.</summary>
    private bool PlayOnRoad()
    {
        var next = Global.LevelNow;
        if (next > 1 && (next > Global.LastPassLevelID || !temper.Dares(next, Fights)))
            return Play(next - 1, []);
        prepare?.Invoke(next);
        return Play(next, [], isBarelyDared: Strength.Power / Needs.Dared(next) is >= 1 and < Barely);
    }

    private bool Play(int level, List<int> rules, bool isBarelyDared = false)
    {
        if (!game.Do(Utils.Game.RequestEnterDailyFight(level, rules)))
            return false;
        ledger.Book("Battles", () => FightToEnd(isBarelyDared));
        return true;
    }

    private void FightToEnd(bool isBarelyDared)
    {
        game.WaitFor<ProcedureBattle>();
        var battle = Battle.Instance;
        var player = Player.Of(kind, battle);
        for (var end = game.Now.AddSeconds(Longest); !battle.GameOver && game.Now < end; game.Step())
            player.Act();
        battle.PassFail(); // he takes no revive; a battle that is over stays as it is
        game.WaitUntil(static () => Global.battleData.IsReported && !Global.StartFightSettleResult);
        Fights.Add(new Fight(battle.Level.Id, battle.IsVictory, battle.FightTime, isBarelyDared, player.Learner.Early));
        battle.ReturnMainScene(settlement: true);
        game.WaitFor<ProcedureMain>();
    }
}
