using Gloamfield.Server.Talents;
using static Gloamfield.Shared.Tables.TableDefine;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Server.Levels;

/// <summary>
/// Holds a client's report against what can have happened in the time since the start. Only a win that came too soon is
/// refused. Everything else is cut to what is possible, since a refusal would cost an honest player his battle.
/// </summary>
public static class Referee
{
    private const int FastestClock = 4; // seconds of battle in a real one
    private const int LongestBattle = 1200;
    private const int ShortestHunt = 30; // of a level that is won by kills
    private const int ShortestThatCounts = 60;
    private const int KillsASecond = 20;
    private const int GoldASecond = 40;
    private const int MostEvolved = 6;
    private const int MostOfAnItem = 20;
    private const int MostPetFood = 300;
    private const int Harvest = 100; // seconds of battle in which the most of everything can be found

    /// <summary>What is used up on the field, or counted as gold there.</summary>
    private static readonly HashSet<ItemType> PickUps =
    [
        ItemType.Gold, ItemType.GemExp, ItemType.HpBottle, ItemType.Magnet, ItemType.Bomb, ItemType.BoxItem, ItemType.BoxWeapon,
        ItemType.BoxGold, ItemType.BoxDiamond, ItemType.PetBox_Fight, ItemType.WeaponbBox_Fight,
    ];

    public static Outcome Judge(Player player, Run run, DRLevel level, ArgLevelSettle report)
    {
        var longest = Longest(player, run);
        Refuse.If(report.Victory && longest < QuickestWin(level), err.LevelPassError);

        var seconds = Math.Clamp(report.LevelLast, 0, longest);
        var mostKills = KillsASecond * longest;
        var leastKills = report.Victory && (PassType)level.PassType == PassType.KillAmount ? level.PassTypeParam : 0;
        var kills = Math.Max(leastKills, Math.Clamp(report.LevelKill, 0, mostKills));
        var waves = level.EnemyWaves.FindAll(wave => LevelGoals.StartOfWave(level, wave) < longest);
        var bosses = waves.Sum(wave => player.Tables.Find<DRWaves>(wave)?.BOSSGroup.Count ?? 0);
        var reportsLittle = (LevelType)level.Type is LevelType.DailyActivity or LevelType.DailyPet; // neither time nor kills
        return new Outcome(level, report.Victory)
        {
            IsFirstWin = report.Victory && IsStillToWin(player, level),
            Counts = report.Victory || (reportsLittle ? longest : seconds) >= ShortestThatCounts,
            BegunToday = player.IsToday(run.Started),
            Seconds = seconds,
            Wave = waves.Contains(report.LevelTurn) ? report.LevelTurn : 0,
            Kills = kills,
            Bosses = Math.Clamp(report.LevelBoss, 0, 2 * bosses),
            BossHealthLeft = bosses > 0 ? Math.Clamp(report.LevelRate, 0, 100) : 0,
            EvolvedWeapons = Math.Clamp(report.MergeWeapon, 0, Possible(MostEvolved, longest)),
            TrialGift = player.Tables.All<DREquipment>().Any(row => row.WeaponLimitGiftId == report.Experience) ? report.Experience : 0,
            Loot = Loot(player, report, longest, reportsLittle ? mostKills : kills),
        };
    }

    /// <summary>How many seconds of a battle can have passed since its start.</summary>
    public static int Longest(Player player, Run run)
    {
        if (run.Untimed || player.Now < run.Started)
            return LongestBattle;

        // The first clock may have been put back since; the second begins anew with the machine.
        var passed = Math.Max(player.Now - run.Started, (Environment.TickCount64 - run.StartedTick) / 1000);
        return (int)Math.Min(FastestClock * passed, LongestBattle);
    }

    private static int QuickestWin(DRLevel level) => (PassType)level.PassType switch
    {
        PassType.Survival => level.PassTypeParam,
        PassType.KillAmount => ShortestHunt,
        _ => level.WavesTime.LastOrDefault(),
    };

    private static bool IsStillToWin(Player player, DRLevel level) => (LevelType)level.Type switch
    {
        LevelType.Normal => level.Id > player.Passed,
        LevelType.Challenge => player.Get<ChallengeInfo>().Data.GetValueOrDefault(level.Id) is not { LevelDone: > 0 },
        _ => false,
    };

    /// <summary>What is possible grows with the time, from nothing.</summary>
    private static int Possible(int most, int longest) => most * Math.Min(longest, Harvest) / Harvest;

    private static Dictionary<int, int> Loot(Player player, ArgLevelSettle report, int longest, int kills)
    {
        var most = player.Tables.DropsInBattles
            .SelectMany(player.Drops.Yields).Select(static thing => thing.type)
            .Distinct()
            .Where(id => player.Tables.Find<DRItem>(id) is { } item && !PickUps.Contains((ItemType)item.Type))
            .ToDictionary(id => id, id => Possible(id == ItemIds.PetFood ? MostPetFood : MostOfAnItem, longest));
        most[ItemIds.Gold] = GoldASecond * longest;
        foreach (var (id, count) in TalentFinds.Among(player, report.DropItem, kills))
            most.TryAdd(id, count);

        return report.DropItem
            .Where(found => found.Value > 0 && most.GetValueOrDefault(found.Key) > 0)
            .ToDictionary(found => found.Key, found => Math.Min(found.Value, most[found.Key]));
    }
}
