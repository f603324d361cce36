/*
 * Checks the tables of levels, waves, battle experience, roll ladders and daily levels for values
 * that contradict each other. Check begins with rules about whole tables, then puts each level
 * through four checks of its own, among them one that follows its waves in order. The rows of
 * DRWaves are then checked by themselves, whether or not a level names them. Cells that hold
 * tuples are parsed by Rules.Bracketed or Rules.Numbers and matched against list patterns, so a
 * wrong length fails together with a wrong value.
 */
using Gloamfield.Client.Battles;

using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;
using PassType = Gloamfield.Shared.Tables.TableDefine.Level.PassType;

namespace Gloamfield.Client.Tests.Content;

/// <summary>Levels, their waves and the ladders climbed in them.</summary>
internal static class LevelRules
{
    private const int BossEntry = 2; // numbers in a tuple
    private const int EliteEntry = 3;
    private const int NormalEntry = 6;
    /// <summary>
    /// Compared with a level's MapType, and the same number as the place of "Closed" in MapFolders;
    /// the two must change together.
    /// </summary>
    private const int ClosedMap = 2;

    /// <summary>
    /// Indexed by MapType: the folder that a scene's path must have. The empty name stands for a
    /// scene without a folder.
    /// </summary>
    private static readonly string[] MapFolders = ["", "Long", "Closed"];

    public static void Check(GameContent content)
    {
        var normal = content.All<DRLevel>().Where(row => row.Type == (int)LevelType.Normal).ToList();
        content.ExpectNoGaps(normal);
        content.ExpectNoGaps(content.All<DRLevel>().Where(row => row.Type == (int)LevelType.Challenge), first: 1001);
        // The ids of all normal levels are strung together in table order: 1, 2 followed by 3, 4
        // passes, while 1, 3 followed by 2, 4 does not, though each level rises by itself.
        content.Expect<DRWaves>(normal.SelectMany(row => row.EnemyWaves).IsRising(), "wave ids do not rise from level to level");
        foreach (var row in content.All<DRLevel>())
        {
            CheckLevel(content, row);
            CheckBoxes(content, row);
            CheckRings(content, row);
            CheckWaveOrder(content, row);
        }

        // Prize counts are checked on the first normal level alone. Without a normal level the
        // index throws, and the checks below do not run.
        CheckPrizeCounts(content, normal[0]);
        foreach (var row in content.All<DRWaves>())
            CheckWave(content, row);
        CheckLadders(content);
        CheckDailyLevels(content);
    }

    private static void CheckLevel(GameContent content, DRLevel row)
    {
        content.ExpectMember<LevelType>(row.Type, row, nameof(row.Type), "is no kind of level");
        content.ExpectMember<PassType>(row.PassType, row, nameof(row.PassType), "is no way to win");
        // MapType is also an index into MapFolders, hence the lower bound beside the test for
        // membership.
        content.Expect(row.MapType >= 0 && Rules.IsMember<MapType>(row.MapType), row, nameof(row.MapType), "is no shape of arena");
        // MapType 1 asks for scenes directly in "Long". A MapType beyond the array yields null,
        // which no such folder equals. An empty Res passes here, so its count is tested further
        // down.
        content.Expect(row.Res.All(scene => Path.GetDirectoryName(scene) == MapFolders.ElementAtOrDefault(row.MapType)),
            row, nameof(row.Res), "names a scene of another shape than MapType");
        content.Expect(row.AdProp.Count == 2, row, nameof(row.AdProp), "does not say how many bombs and magnets");
        content.Expect(row.InitialExp.Count is 0 or 4, row, nameof(row.InitialExp), "is not item, count, nearest, farthest");
        content.Expect(row is { Atk: > 0, Hp: > 0 }, row, nameof(row.Hp), "or Atk is 0: enemies without strength");
        content.Expect(row.Res.Count > 0, row, nameof(row.Res), "names no scene");
        // The upper number is itself excluded: 5 and 6 allow just 5, and 5 and 5 are refused
        // because nothing lies between them.
        content.Expect(Rules.Numbers(row.RandomGold) is [var low, var high] && low < high,
            row, nameof(row.RandomGold), "is not smallest,first too large");
        // The meaning of PassTypeParam hangs on PassType: an amount or a duration here, the id of
        // a boss below.
        if (row.PassType is (int)PassType.KillAmount or (int)PassType.Survival)
            content.Expect(row.PassTypeParam > 0, row, nameof(row.PassTypeParam), "says neither how many nor how long");
        if (row.PassType == (int)PassType.KillBoss)
            content.Expect(HasBoss(content, row.EnemyWaves, row.PassTypeParam),
                row, nameof(row.PassTypeParam), "is not a boss of this level");
    }

    /// <summary>
    /// Goals and boxes belong together, three of each. Test levels are exempt from these rules.
    /// </summary>
    private static void CheckBoxes(GameContent content, DRLevel row)
    {
        if (row.Type == (int)LevelType.Test)
            return;

        var goals = row.PresentsTime;
        content.Expect(goals.Count == 3, row, nameof(row.PresentsTime), "does not have three goals");
        // Against a boss the smaller goal is the harder one, so 90, 60, 30 is turned round before
        // the test; elsewhere 30, 60, 90 is right as it stands. AsEnumerable picks LINQ's Reverse,
        // which leaves the row's own list in its order.
        var rising = row.PassType == (int)PassType.KillBoss ? goals.AsEnumerable().Reverse() : goals;
        content.Expect(rising.IsRising(), row, nameof(row.PresentsTime), "does not get harder from box to box");
        // For Clear the goals are wave ids. With waves 11, 12, 13 a goal may be 12 or 13, but not
        // 11, with which the level begins.
        if (row.PassType == (int)PassType.Clear)
            content.Expect(goals.All(row.EnemyWaves.Skip(1).Contains),
                row, nameof(row.PresentsTime), "names a wave that does not come after the first");
        content.Expect(goals.All(goal => goal > 0), row, nameof(row.PresentsTime), "has a goal that is reached at once");

        var boxes = new[] { row.ChallengeRewardBox1, row.ChallengeRewardBox2, row.ChallengeRewardBox3 };
        foreach (var (index, box) in boxes.Index())
        {
            content.Expect(row.Type == (int)LevelType.Normal ? box.Count > 0 : box.Count == 1,
                row, $"ChallengeRewardBox{index + 1}", "does not hold one thing (more only on normal levels)");
        }
    }

    private static void CheckWaveOrder(GameContent content, DRLevel row)
    {
        content.Expect(row.WavesTime.Count == row.EnemyWaves.Count, row, nameof(row.WavesTime), "is not as long as EnemyWaves");
        content.Expect(row.WavesTime is [0, ..] && row.WavesTime.IsRising(), row, nameof(row.WavesTime), "does not begin at 0 and rise");

        // Ids without a row drop out, so the waves on both sides of such a gap become neighbours
        // in the pairs below.
        var waves = row.EnemyWaves.Select(content.Find<DRWaves>).OfType<DRWaves>().ToList();
        if (row.PassType == (int)PassType.Clear)
            content.Expect(waves is [.., { BOSSGroup.Count: > 0 }],
                row, nameof(row.EnemyWaves), "ends without a boss, so the level is won as its last wave begins");
        // An empty list does not match the pattern either, which is why the reason names both
        // cases.
        content.Expect(waves is [{ BOSSGroup.Count: 0 }, ..],
            row, nameof(row.EnemyWaves), "has no wave, or begins with a boss, whom nobody announces");
        // Pairs each wave with its successor: a, b, c gives (a, b) and (b, c). Alert and fence
        // must stand in the wave before the boss, so complaints name that row and not the boss's
        // own.
        foreach (var (before, boss) in waves.Zip(waves.Skip(1)).Where(pair => pair.Second.BOSSGroup.Count > 0))
        {
            content.Expect(before.EventAlerts == (int)EventAlerts.Boss,
                before, nameof(before.EventAlerts), $"does not announce the boss of wave {boss.Id}");
            // A closed map needs no fence.
            content.Expect(before.BattleWalls.Length > 0 || row.MapType == ClosedMap,
                before, nameof(before.BattleWalls), $"puts up no fence for the boss of wave {boss.Id}");
        }
    }

    private static void CheckWave(GameContent content, DRWaves row)
    {
        content.Expect(row.EnemyMax > 0, row, nameof(row.EnemyMax), "lets nobody in");
        content.Expect(row is { AtkGrow: > 0, HpGrow: > 0, SpeedGrow: > 0 }, row, nameof(row.HpGrow), "or another factor is 0");
        // Equal radii are allowed, and the larger must stay below 17.
        content.Expect(row.RadiusMin > 0 && row.RadiusMin <= row.RadiusMax && row.RadiusMax < 17,
            row, nameof(row.RadiusMax), "is below RadiusMin, or so far that enemies get lost");
        content.Expect(row.TrapRefresh.Count is 0 or 2, row, nameof(row.TrapRefresh), "is not nearest;farthest");
        // Two numbers, the second excluded: 3 and 4 always give 3, while 3 and 3 are refused.
        content.Expect(row.SkillAtkTimes is [> 0, var high] && row.SkillAtkTimes[0] < high,
            row, nameof(row.SkillAtkTimes), "is not smallest;first too large");
        content.ExpectMember<EventAlerts>(row.EventAlerts, row, nameof(row.EventAlerts), "is no alert");
        // Either no delays at all or one for each entry of NormalEnemyGroup, since the two lists
        // are matched by place.
        content.Expect(row.DelaySpawn.Count == 0 || row.DelaySpawn.Count == row.NormalEnemyGroup.Count,
            row, nameof(row.DelaySpawn), "is not as long as NormalEnemyGroup");
        content.Expect(row.BOSSGroup.Count == 0 || row.EliteEnemyGroup.Count == 0,
            row, nameof(row.EliteEnemyGroup), "stands beside a boss, whose arrival sweeps the field");

        foreach (var entry in row.NormalEnemyGroup.Select(Rules.Bracketed))
        {
            // (101, 5, 3, 1, 0, 8) passes; a 9 in one of the last two places fails, as does an
            // interval or amount of 0. Enemy and batches may be any number here.
            content.Expect(entry is { Length: NormalEntry } and [_, > 0, > 0, _, >= 0 and <= 8, >= 0 and <= 8],
                row, nameof(row.NormalEnemyGroup), "has an entry that is not (enemy, interval, amount, batches, from, towards)");
        }

        var elites = row.EliteEnemyGroup.Select(Rules.Bracketed);
        content.Expect(elites.All(entry => entry is { Length: EliteEntry } and [_, > 0, >= 0 and <= 8]),
            row, nameof(row.EliteEnemyGroup), "has an entry that is not (enemy, amount, from)");
        content.Expect(row.BOSSGroup.Select(Rules.Bracketed).All(entry => entry is { Length: BossEntry } and [_, > 0]),
            row, nameof(row.BOSSGroup), "has an entry that is not (enemy, amount)");
        // Counts the parts between commas and leaves their values unchecked.
        content.Expect(row.NatureDrops.All(entry => entry.Split(',').Length == 6),
            row, nameof(row.NatureDrops), "has an entry that is not (nearest, farthest, interval, most, drop, shared)");
    }

    /// <summary>A turntable pays the sum of its slots, whatever they show.</summary>
    private static void CheckRings(GameContent content, DRLevel row)
    {
        const int slots = 16;
        var rings = new[] { ("DiamondBoxGear", row.DiamondBoxGear, ItemIds.Diamonds), ("CoinBoxGear", row.CoinBoxGear, ItemIds.Gold) };
        foreach (var (column, cell, paid) in rings)
        {
            var entries = cell.ConvertAll(static entry => Rules.Numbers(entry));
            // The second number of an entry is the slots that it fills: four entries with 4 each
            // make 16. An entry without a second number adds 0, and an empty cell fails because
            // its sum is 0.
            content.Expect(entries.Sum(static entry => entry.ElementAtOrDefault(1)) == slots,
                row, column, $"does not fill the {slots} slots of the ring");
            content.Expect(entries.All(entry => entry.FirstOrDefault() == paid),
                row, column, $"shows something else than item {paid}, which is what it pays");
        }
    }

    private static void CheckPrizeCounts(GameContent content, DRLevel first)
    {
        foreach (var (column, cell) in new[] { ("DiamondBoxNumber", first.DiamondBoxNumber), ("CoinBoxNumber", first.CoinBoxNumber) })
            content.Expect(cell.Count > 0 && cell.All(entry => Rules.Numbers(entry) is [>= 2 and <= 5, > 0]),
                first, column, "is not 2 to 5 prizes, each with a weight");
    }

    private static void CheckLadders(GameContent content)
    {
        content.ExpectNoGaps(content.All<DRFightLevelExp>());
        foreach (var row in content.All<DRFightLevelExp>())
        {
            content.Expect(row.Exp > 0, row, nameof(row.Exp), "is reached at once");
            // One weight may be 0, but not both, or there would be nothing to draw from.
            content.Expect(row.WeightsSkill.Count == 2 && row.WeightsSkill.Sum() > 0,
                row, nameof(row.WeightsSkill), "does not weigh weapons against passives");
        }

        foreach (var row in content.All<DRRollAdLv>())
        {
            content.Expect(row.Time > 0, row, nameof(row.Time), "is completed at once");
            content.Expect(row.RollRate.Count == 5 && row.RollRate.Sum() == 100,
                row, nameof(row.RollRate), "is not five weights that add up to 100");
        }
    }

    private static void CheckDailyLevels(GameContent content)
    {
        // A LevelID without a row gives null, which equals no type, so it is reported here too.
        foreach (var row in content.All<DRLevelSpecialTime>())
            content.Expect(content.Find<DRLevel>(row.LevelID)?.Type == row.Type, row, nameof(row.LevelID), "is a level of another type");
        foreach (var type in new[] { LevelType.DailyChallenge, LevelType.DailyActivity, LevelType.DailyPet })
        {
            // Table order matters: the first row of a type must ask for neither time nor progress.
            // A type without rows gives null and fails the same pattern.
            var first = content.All<DRLevelSpecialTime>().FirstOrDefault(row => row.Type == (int)type);
            content.Expect<DRLevelSpecialTime>(first is { Time: 0, Progress: 0 },
                $"the first row of type {(int)type} does not fit every day");
        }
    }

    /// <summary>
    /// Looks through all waves of the level, not just the last. The first number of a BOSSGroup
    /// entry is the enemy's id; waves without a row are passed over.
    /// </summary>
    private static bool HasBoss(GameContent content, IEnumerable<int> waves, int boss) =>
        waves.Select(content.Find<DRWaves>).OfType<DRWaves>()
            .Any(wave => wave.BOSSGroup.Any(entry => Rules.Bracketed(entry).FirstOrDefault() == boss));
}
