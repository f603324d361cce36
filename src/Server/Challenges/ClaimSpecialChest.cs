/*
 * Checks that the level is a daily challenge, that AdReward is 0 or 1 and that the level is
 * today's, then leaves the chest's own rules and its payment to RecordChests.Claim.
 */
using Gloamfield.Server.Levels;
using static Gloamfield.Shared.Tables.TableDefine;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Server.Challenges;

/// <summary>Opens a chest of today's Special. A video doubles what is in it.</summary>
public sealed class ClaimSpecialChest() : Handler<ChallengeGainArgs, DailyInfo>(CallNames.RpcDayChallengeGain)
{
    public override DailyInfo Handle(Player player, ChallengeGainArgs chest)
    {
        var level = player.Tables.Row<DRLevel>(chest.LevelId);
        Refuse.Unless(level.Type == (int)LevelType.DailyChallenge && chest.AdReward is 0 or 1, err.BadInput);
        StartLevel.RequireToday(player, level, Function.DailyChallenge);

        var daily = player.Get<DailyInfo>();
        // AdReward becomes the multiplier: 0 pays the chest once, 1 pays it twice. The check above
        // keeps a client from asking for more.
        RecordChests.Claim(player, level, chest.LevelGain, daily.ChallengeData, times: 1 + chest.AdReward);
        return daily;
    }
}
