namespace Gloamfield.Client.Screens.Hub;

public sealed partial class UIChapterBox
{
    /// <summary>One of the chests of a main level.</summary>
    /// <param name="Index">Which of the level's chests, from 0.</param>
    public sealed record ChapterData(DRLevel LevelTable, int Index)
    {
        private static readonly string[] Chests = ["chests/wood", "chests/royal", "chests/gloam"];

        /// <summary>What the server's counter says once it is claimed.</summary>
        public int SerIndex => LevelGoals.Serial(LevelTable, Index + 1);

        /// <summary>The goal that opens it: a wave, kills, a boss's health or seconds, by the level's way to be passed.</summary>
        public int passValue => LevelTable.PresentsTime[Index];

        public Dictionary<int, int> Reward => LevelGoals.Chest(LevelTable, Index + 1);

        public RewardState State =>
            SerIndex <= Global.ChapterSerIndex ? RewardState.Claimed : Global.IsFinish(this) ? RewardState.Due : RewardState.ToCome;

        /// <summary>The goal in words.</summary>
        public string Goal => Utils.Game.GetLevelBoxConditionShow(LevelTable, passValue);

        public string PictureOf(bool isOpen) => Chests[Index] + (isOpen ? "-open" : "");
    }
}
