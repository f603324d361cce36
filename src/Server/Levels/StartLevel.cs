/*
 * Checks that a level may be entered, charges for it by its kind, and only then hands over to
 * Runs.Start, whose LevelRevive is the reply. Normal and Challenge levels are gated by the
 * player's progress, the daily kinds by RequireToday. Normal and DailyChallenge cost energy, and
 * the daily kinds each count a try in DailyInfo.
 */
using Gloamfield.Server.Testers;
using static Gloamfield.Shared.Tables.TableDefine;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Server.Levels;

/// <summary>Lets the player into a battle of any kind, and takes the energy or the try that it costs.</summary>
public sealed class StartLevel() : Handler<int, LevelRevive>(CallNames.RpcLevelStart)
{
    public override LevelRevive Handle(Player player, int levelId)
    {
        var tables = player.Tables;
        var level = tables.Row<DRLevel>(levelId);
        var daily = player.Get<DailyInfo>();
        switch ((LevelType)level.Type)
        {
            case LevelType.Normal:
                RequireReached(player, level.Id <= player.HighestLevel);
                player.Goods.Take(ItemIds.Energy, tables.Constant(consts.LevelCostEnerge));
                break;
            case LevelType.Challenge:
                // Taking TrialOfLevel off the id gives the number that Passed must have reached.
                RequireReached(player, level.Id - LevelGoals.TrialOfLevel <= player.Passed);
                break;
            case LevelType.DailyChallenge:
                RequireToday(player, level, Function.DailyChallenge);
                // The try is counted before the comparison: with a limit of 3 and 1 in
                // ChallengeGems, the fourth try gives 4 > 4 and enters, while the fifth is
                // refused.
                Refuse.If(++daily.ChallengeFree > tables.Constant(consts.DailyChallengeTimes) + daily.ChallengeGems, err.TimesMaxLimit);
                player.Goods.Take(ItemIds.Energy, tables.Constant(consts.DayChallengeCostEnerge));
                break;
            case LevelType.DailyActivity:
                RequireToday(player, level, Function.DailyGoldLevel);
                Refuse.If(++daily.ActivityGold > tables.Constant(consts.GoldLevelLimit), err.TimesMaxLimit);
                break;
            case LevelType.DailyPet:
                RequireToday(player, level, Function.PetActivity);
                Refuse.If(++daily.ActivityPet > tables.Constant(consts.PetLevelLimit), err.TimesMaxLimit);
                break;
            default:
                throw new CallRefused(err.BadInput);
        }

        return Runs.Start(player, level);
    }

    /// <summary>Refuses the call unless the mode has opened and plays this level today.</summary>
    public static void RequireToday(Player player, DRLevel level, Function mode)
    {
        var schedule = player.Tables.All<DRLevelSpecialTime>();
        var today = DailyLevels.Today(schedule, (LevelType)level.Type, player.HighestLevel, Days.Date(player.Now).Day);
        // With nothing scheduled, today is null, which equals no id, so the call is refused.
        Refuse.Unless(player.IsOpen(mode) && today?.LevelID == level.Id, err.NotOpen);
    }

    /// <summary>
    /// EntersAnyLevel lifts only this check on progress; energy and the daily schedule still apply.
    /// </summary>
    private static void RequireReached(Player player, bool isReached) =>
        Refuse.Unless(isReached || player.Get<TesterRights>().EntersAnyLevel, err.ChapterLock);
}
