using static Gloamfield.Shared.Tables.TableDefine;
using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class Game
    {
        // Each kind of level has five constants in a row: how often, then first price and step in coins and in diamonds.

        /// <summary>Revives allowed in a battle.</summary>
        public static int GetLevelRebornLimit(LevelType type) => RebornConst(type, 0);

        public static int GetLevelCoinRebornInitCount(LevelType type) => RebornConst(type, 1);

        /// <summary>Coins more for each revive after the first.</summary>
        public static int GetLevelCoinRebornStep(LevelType type) => RebornConst(type, 2);

        public static int GetLevelDiamondRebornInitCount(LevelType type) => RebornConst(type, 3);

        /// <summary>Diamonds more for each revive after the first.</summary>
        public static int GetLevelDiamondRebornStep(LevelType type) => RebornConst(type, 4);

        private static int RebornConst(LevelType type, int place)
        {
            var first = type switch
            {
                LevelType.Normal => ConstType.LevelRebornLimit,
                LevelType.Challenge => ConstType.ChallengeRebornLimit,
                LevelType.DailyChallenge => ConstType.DayChallengeRebornLimit,
                LevelType.DailyActivity => ConstType.DailyGoldRebornLimit,
                LevelType.DailyPet => ConstType.DailyPetRebornLimit,
                _ => (ConstType?)null,
            };
            return first is null ? 0 : Const.GetTableConst(first.Value + place);
        }
    }
}
