using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class Game
    {
        /// <summary>Revives allowed in a battle.</summary>
        public static int GetLevelRebornLimit(LevelType type) => RevivesOf(type).Limit;

        public static int GetLevelCoinRebornInitCount(LevelType type) => RevivesOf(type).FirstCoins;

        /// <summary>Coins more for each revive after the first.</summary>
        public static int GetLevelCoinRebornStep(LevelType type) => RevivesOf(type).CoinsStep;

        public static int GetLevelDiamondRebornInitCount(LevelType type) => RevivesOf(type).FirstDiamonds;

        /// <summary>Diamonds more for each revive after the first.</summary>
        public static int GetLevelDiamondRebornStep(LevelType type) => RevivesOf(type).DiamondsStep;

        private static Revives RevivesOf(LevelType type) => Revives.Of(type, Const.GetTableConst);
    }
}
