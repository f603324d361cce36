/*
 * Reports the course of battles to two channels. MDEvent_LevelFinish picks an event by the level's
 * type and reads the results from the running Battle, with DescribeMainLevel gathering the longer
 * record of a main level. ReportLevel is separate: it builds Google events from a type and a
 * moment. The tests for a first visit read the player's records, so they have to run before a
 * settlement updates them.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Weapons;
using static Gloamfield.Client.Platform.AnalyticsEvent;
using static Gloamfield.Client.Platform.ChannelLogic;
using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;

namespace Gloamfield.Client.State;

// Reports how battles go.
public sealed partial class GlobalComponent
{
    /// <summary>The player has no record in this main level yet.</summary>
    public bool MDisFirstEnterLevel(int levelId) => levelId >= _LevelInfo.LevelNow && _LevelInfo.LevelLast < 1;

    /// <summary>
    /// True when the level has no entry as well as when its LevelLast is 0 or less.
    /// </summary>
    public bool MDisFirstChallengeLevel(int levelId) => _ChallengeInfo.Data.GetValueOrDefault(levelId) is not { LevelLast: > 0 };

    /// <summary>
    /// Reports the hero's level within the battle, not the player's account level.
    /// </summary>
    public void MDEvent_ExpLevelUP(int heroLevel)
    {
        // Stops when no level is running, too, since a null table fails the pattern.
        if (battleData.CurLevelTable is not { Type: (int)LevelType.Normal } level)
            return;
        // Values are sent as text, so the flag arrives as "True" or "False".
        SendAnalyticsEvent(Game_expLevel_UP, ("level_id", $"{level.Id}"), ("level_name", level.Name),
            ("is_first_enter", $"{MDisFirstEnterLevel(level.Id)}"), ("expLevel", $"{heroLevel}"));
    }

    /// <summary>The running battle has ended or is left. It comes before the settlement, which changes the records.</summary>
    public void MDEvent_LevelFinish(int levelId)
    {
        // The level id must have a table row, because its type is read without a check.
        // Battle.Instance must still be the battle being reported.
        var (battle, level) = (Battle.Instance, Utils.Table.Load<DRLevel>(levelId)!);
        // Prepared once for the daily modes below, which send them as pairs of text.
        var (won, time) = (("if_clearance", $"{battle.IsVictory}"), ("level_time", $"{battle.FightTime}"));
        switch ((LevelType)level.Type)
        {
            case LevelType.Normal:
                // Needs a hero in the battle; see DescribeMainLevel.
                SendAnalyticsEvent(Game_Level_Finish, DescribeMainLevel(battle, level));
                break;
            case LevelType.Challenge:
                // The first-visit test uses the challenge records here, not those of the main
                // levels.
                SendAnalyticsEvent(Challenge_level_finish, new Challenge_level_finishData(
                    level.Id, level.Name, MDisFirstChallengeLevel(level.Id), battle.IsVictory, battle.FightTime, battle.doubleTime));
                break;
            case LevelType.DailyChallenge:
                SendAnalyticsEvent(DailyChallenge_level_finish, ("challenge_levelid", $"{level.Id}"), time, won);
                break;
            case LevelType.DailyActivity:
                SendAnalyticsEvent(
                    DailyActivity_level_finish, ("challenge_levelid", $"{level.Id}"), ("DailyActivity_name", level.Name), won, time);
                break;
            case LevelType.DailyPet:
                SendAnalyticsEvent(DailyPetIsland_level_finish, ("PetIsland_id", $"{level.Id}"), ("PetIsland_name", level.Name), won, time);
                break;
        }
    }

    /// <summary>Reports how far a level has come.</summary>
    /// <param name="moment">"enter", "success" or "finish".</param>
    public static void ReportLevel(DRLevel level, string moment, params (string Key, string Value)[] details)
    {
        // Picks the prefix of the event name and its first detail. Challenge level 1001 at "enter"
        // becomes "Challenge_enter" with ChallengeLevel = "1001".
        var (kind, which) = (LevelType)level.Type switch
        {
            LevelType.Normal => ("level", ("level", level.Name)),
            LevelType.Challenge => ("Challenge", ("ChallengeLevel", $"{level.Id}")),
            LevelType.DailyChallenge => ("DailyChallenge", ("DailyChallenge", $"{level.Id}")),
            LevelType.DailyActivity => ("DailyActivity", ("type", "1")),
            _ => ("", default),
        };
        // Types without an arm above, DailyPet among them, have an empty kind and are not
        // reported.
        if (kind != "")
            GoogleEvent($"{kind}_{moment}", [which, .. details]);
    }

    /// <summary>
    /// Only reads the battle, so it has to run while the hero, weapons and pets are still there.
    /// </summary>
    private AnalyticsGameLevelfinishData DescribeMainLevel(Battle battle, DRLevel level)
    {
        // Must not be null: the weapons and the level are taken from it.
        var hero = battle.controlHero!;
        // The IsEquip filter applies to the active weapons only; passive ones are added whole. The
        // lookup then splits them by whether they are in the Super group, and gives an empty list
        // for a side that has none.
        var weapons = hero.weaponControl.equWeapons.Where(static weapon => weapon.IsEquip)
            .Concat<BaseWeapon>(hero.weaponControl.PassiveWeapons)
            .ToLookup(
                static weapon => weapon.GroupType == WeaponGroupType.Super,
                static weapon => new WeaponData(weapon.ID, weapon.TableData.Name, weapon.Level));
        // Either pet may be absent. OfType drops the nulls, so [7, null] is reported as [7], and
        // no pets as an empty list.
        int?[] pets = [battle.pet?.PetTable.Id, battle.petFunc?.PetTable.Id];
        // A weapon lands in just one of the two lists: weapons[false] are the ordinary ones,
        // weapons[true] the evolved ones. Arguments are positional and many are ints, so their
        // order has to follow the record's.
        return new AnalyticsGameLevelfinishData(
            level.Id, level.Name, MDisFirstEnterLevel(level.Id), battle.IsVictory, battle.initiativeLeave, battle.RefreshWeaponAmount,
            hero.Level, battle.CurBattleResurrectionCount, battle.CurBattleResurrectionLevel, battle.FightTime, battle.doubleTime,
            [.. weapons[false]], battle.pet is { TryPet: true }, [.. pets.OfType<int>()], [.. weapons[true]]);
    }
}
