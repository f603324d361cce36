/*
 * Checks that the level is a trial and lets RecordChests.Claim mark and pay the chest.
 */
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Server.Challenges;

/// <summary>Opens a chest of a trial. No video doubles it.</summary>
public sealed class ClaimTrialChest() : Handler<ChallengeGainArgs, ChallengeInfo>(CallNames.RpcChallengeGain)
{
    public override ChallengeInfo Handle(Player player, ChallengeGainArgs chest)
    {
        var level = player.Tables.Row<DRLevel>(chest.LevelId);
        Refuse.Unless(level.Type == (int)LevelType.Challenge, err.BadInput);

        var trials = player.Get<ChallengeInfo>();
        // A trial without an entry in Data passes null as its records. The multiplier is left at
        // its default of 1.
        RecordChests.Claim(player, level, chest.LevelGain, trials.Data.GetValueOrDefault(level.Id));
        return trials;
    }
}
