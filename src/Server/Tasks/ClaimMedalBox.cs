/*
 * Pays one DRActivity row, whose type picks the path. A box of the day or week leaves the page's
 * medals as they are, while an achievement level uses its medals up. Either way player.Claim,
 * which throws when it refuses, runs before the id is noted in Boxes.
 */
using static Gloamfield.Shared.Tables.TableDefine;
using TaskType = Gloamfield.Shared.Tables.TableDefine.TaskType;

namespace Gloamfield.Server.Tasks;

/// <summary>Opens a medal box of the day or the week, or pays an achievement level. Only a level can be doubled by a video.</summary>
public sealed class ClaimMedalBox() : Handler<MedalClaim, RetGetTaskMedal>(CallNames.rpc_get_task_medal_award)
{
    public override RetGetTaskMedal Handle(Player player, MedalClaim request)
    {
        Refuse.Unless(request.Double is 0 or 1, err.BadInput);
        var row = player.Tables.Row<DRActivity>(request.Id);
        if (row.Type == (int)TaskType.Achievement)
            return ClaimLevel(player, row, isDoubled: request.Double == 1);

        var page = player.Get<TaskBook>().PageOf((TaskType)row.Type);
        player.Claim(Goals.OfMedals((TaskType)row.Type, page.Medals, page.Boxes, [row]), row.Id);
        page.Boxes.Add(row.Id);
        return new RetGetTaskMedal { MedalNum = page.Medals, GetRewards = { page.Boxes } };
    }

    private static RetGetTaskMedal ClaimLevel(Player player, DRActivity level, bool isDoubled)
    {
        var book = player.Get<TaskBook>();
        var page = book.Achievements;
        // Must be asked apart from the next check: once every level is claimed, TaskList.Level
        // keeps returning the last one, which would pass there.
        Refuse.If(page.Boxes.Contains(level.Id), err.AlreadyRecieved);
        Refuse.Unless(level == TaskList.Level(player), err.PreNotFinish);

        // The count is the one before this claim, and the bonus goes on each item of the award.
        // With 2 videos, a constant of 10 and an award of 50, the reward is 70, granted two times
        // if doubled.
        var bonus = book.Videos * player.Tables.Constant(consts.AchievementAdDiamond);
        var reward = level.Award.ToDictionary(thing => thing.Key, thing => thing.Value + bonus);
        player.Claim(new Goal(level.Id, page.Medals, level.MedalsNum, IsClaimed: false, reward), times: isDoubled ? 2 : 1);
        page.Medals -= level.MedalsNum;
        page.Boxes.Add(level.Id);
        if (isDoubled)
        {
            player.Videos.Use(nameof(ClaimMedalBox), player.Tables.Constant(ConstType.AchLevelAdTimesMaxLimit));
            book.Videos = Math.Min(book.Videos + 1, player.Tables.Constant(consts.AchievementAdMaxTime));
        }

        // Boxes holds the claimed level by now, so this names the next one, or the same again
        // after the last.
        return new RetGetTaskMedal { MedalNum = page.Medals, AchieveAdtime = book.Videos, GetRewards = { TaskList.Level(player).Id } };
    }
}
