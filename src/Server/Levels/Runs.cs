using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Server.Levels;

/// <summary>What all kinds of battle share: one runs at a time, and it is paid once.</summary>
public static class Runs
{
    /// <summary>A battle that was still open is forfeited.</summary>
    public static LevelRevive Start(Player player, DRLevel level)
    {
        var run = new Run { Seed = $"{player.Now:x}-{player.Dice.NextInt64():x}", Level = level.Id, Started = player.Now };
        player.Set(run);

        var revives = player.Get<LevelRevive>();
        (revives.Seed, revives.LevelNow) = (run.Seed, level.Id);
        revives.ReviveAdvert = revives.ReviveCoin = revives.ReviveGem = 0;
        revives.DiamondsPaid = false;
        return revives;
    }

    /// <summary>The battle that is being fought. Refuses the call when there is none.</summary>
    public static Run Open(Player player) =>
        player.Get<Run>() is { Seed.Length: > 0, Settled: false } run ? run : throw new CallRefused(err.LevelSeedError);

    /// <summary>The battle that a request names, open or settled. Refuses the call unless it is the latest.</summary>
    public static Run Named(Player player, string seed) =>
        player.Get<Run>() is { Seed.Length: > 0 } run && run.Seed == seed ? run : throw new CallRefused(err.LevelSeedError);

    /// <summary>Judges, pays and counts a battle. Keeping its records is left to the caller.</summary>
    /// <param name="kinds">The kinds of level that the call settles.</param>
    /// <returns>Null when it was settled before and the answer got lost: the player is only told again what he got.</returns>
    public static Outcome? Settle(Player player, ArgLevelSettle report, params ReadOnlySpan<LevelType> kinds)
    {
        var run = Named(player, report.Seed);
        Refuse.Unless(run.Level == report.LevelNow, err.LevelSeedError);
        var level = player.Tables.Row<DRLevel>(run.Level);
        Refuse.Unless(kinds.Contains((LevelType)level.Type), err.LevelSeedError);
        if (run.Settled)
        {
            TellAgain(player, run);
            return null;
        }

        var outcome = Referee.Judge(player, run, level, report);
        if (DiamondChest.Open(player, run, report.DropItem.GetValueOrDefault(ItemIds.Diamonds)) is > 0 and var diamonds)
            outcome.Loot[ItemIds.Diamonds] = diamonds;
        run.Settled = true;
        player.Get<LevelRevive>().LevelNow = 0; // another machine that has saved it need not go on with it
        run.Rewards = player.Goods.GrantQuietly(Earned(outcome).SelectMany(rewards => rewards));
        player.Goods.Show(run.Rewards);
        Count(player.Progress, outcome);
        foreach (var listener in player.Features.All<ISettlementListener>())
            listener.Settled(player, outcome);
        return outcome;
    }

    /// <summary>The same for a trial, whose report has a form of its own.</summary>
    public static Outcome? Settle(Player player, ChallengeDoneArgs report) => Settle(player, new ArgLevelSettle
    {
        Seed = report.Seed,
        Victory = report.LevelDone == 1,
        LevelNow = report.LevelId,
        LevelTurn = report.LevelTurn,
        LevelKill = report.LevelKill,
        LevelRate = report.LevelRate,
        LevelLast = report.LevelLast,
        LevelBoss = report.LevelBoss,
        MergeWeapon = report.MergeWeapon,
        DropItem = { [ItemIds.Diamonds] = report.Diamonds },
    }, LevelType.Challenge);

    /// <summary>The piggy bank for a settlement's reply; null while the player has none.</summary>
    public static UserBank? Bank(Player player) => player.Get<UserBank>() is { BankId: > 0 } bank ? bank : null;

    private static void TellAgain(Player player, Run run)
    {
        player.Goods.Show(run.Rewards);
        player.Wallet.TellAll();
        foreach (var piece in player.Inventory.All.Where(piece => run.Rewards.ContainsKey(piece.Cid)))
            player.Inventory.Tell(piece);
    }

    private static IEnumerable<Dictionary<int, int>> Earned(Outcome outcome)
    {
        yield return outcome.Loot;
        if (outcome.Kind == LevelType.Challenge) // trials cost nothing, so they pay only once
        {
            if (outcome.IsFirstWin)
                yield return outcome.Level.VictoryReward;
            yield break;
        }

        if (outcome.Counts)
            yield return outcome.Level.JoinReward;
        if (outcome.Won)
            yield return outcome.Level.VictoryReward;
    }

    private static void Count(Progress progress, Outcome outcome)
    {
        progress.Raise(TaskMainType.DefeatMonsterCount, outcome.Kills);
        progress.Raise(TaskMainType.DefeatBossCount, outcome.Bosses);
        progress.Raise(TaskMainType.MergeSurperWeaponCount, outcome.EvolvedWeapons);
        TaskMainType[] played = outcome switch
        {
            { Counts: false } => [],
            { Kind: LevelType.Normal } => [TaskMainType.MainLevelCount],
            { Kind: LevelType.Challenge } => outcome.Won ? [TaskMainType.PassChallengeLevelCount] : [],
            { Kind: LevelType.DailyChallenge } => [TaskMainType.DailyLevelCount, TaskMainType.DailyChallengeCount],
            _ => [TaskMainType.DailyLevelCount],
        };
        foreach (var kind in played)
            progress.Raise(kind);
    }
}
