namespace Gloamfield.Server.Challenges;

/// <summary>The three chests of a trial or of the Special of the Day. Each opens once, in any order.</summary>
public static class RecordChests
{
    public static void Claim(Player player, DRLevel level, int number, ChallengeProgress? records, int times = 1)
    {
        Refuse.Unless(number is >= 1 and <= LevelGoals.Chests, err.BadInput);
        Refuse.If(LevelGoals.IsClaimed(number, records), err.AlreadyRecieved);
        Refuse.Unless(LevelGoals.IsReached(level, number, records), err.PreNotFinish);

        records!.LevelGain |= LevelGoals.BitOf(number);
        player.Goods.Grant(LevelGoals.Chest(level, number), times);
    }
}
