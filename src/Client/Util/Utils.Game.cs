using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;
using PassType = Gloamfield.Shared.Tables.TableDefine.Level.PassType;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    /// <summary>Rules about levels, rewards and ids that many screens share.</summary>
    public static partial class Game
    {
        /// <summary>Whether the game speaks a language.</summary>
        /// <param name="index">Its place among those that it speaks; their number for any other.</param>
        public static bool IsSupportLanuage(Language lang, out int index)
        {
            var isSpoken = Enum.TryParse<LanguageSupport>(Enum.GetName(lang), out var spoken);
            index = isSpoken ? (int)spoken : Enum.GetValues<LanguageSupport>().Length;
            return isSpoken;
        }

        /// <summary>The page or window that the main screen opens after a battle; whoever starts the battle says which.</summary>
        public static BattleReturnPage ReturnPage { get => ClientEntry.Run.ReturnPage; set => ClientEntry.Run.ReturnPage = value; }

        public enum BattleReturnPage { Normal, Challenge, DailyChallenge, DailyGold, Pet, Equip, Shop }

        /// <summary>The levels of a kind, in the order of the table.</summary>
        public static List<DRLevel> GetLevelTables(LevelType type) => [.. Table.LoadAll<DRLevel>().Where(level => level.Type == (int)type)];

        /// <summary>What a daily mode plays today: the last row of its kind whose day and progress fit, or none.</summary>
        public static DRLevelSpecialTime? GetLevelSpecialTime(LevelType type) =>
            DailyLevels.Today(Table.LoadAll<DRLevelSpecialTime>(), type, ClientEntry.Global.LastPassLevelID, TimeHelp.Today());

        /// <summary>The rules that a level or a day names.</summary>
        public static List<DRLeveBuff> RulesOf(IEnumerable<int> term) => [.. term.Select(Table.Load<DRLeveBuff>).OfType<DRLeveBuff>()];

        /// <summary>The second at which a wave starts; 0 for the first one and for waves of other levels.</summary>
        public static int GetLevelTimebyWaveID(DRLevel level, int waveId) => LevelGoals.StartOfWave(level, waveId);

        public static string GetLevelShowTimebyWaveID(DRLevel level, int waveId) =>
            TimeHelp.CountDownTimeToString(GetLevelTimebyWaveID(level, waveId), false);

        /// <summary>How far somebody came in a level.</summary>
        public static string GetLevelConditionShow(DRLevel level, int condition) => (PassType)level.PassType switch
        {
            PassType.Clear => Text.GetLanguageText(
                StringKey.Battle.Mission_CurrentData, condition < 1 ? 0 : GetLevelShowTimebyWaveID(level, condition)),
            PassType.KillAmount => Text.GetLanguageText(StringKey.Battle.Mission_CurrentData2, condition),
            PassType.KillBoss => Text.GetLanguageText(StringKey.Battle.Mission_CurrentData3, condition),
            PassType.Survival =>
                Text.GetLanguageText(StringKey.Battle.Mission_CurrentData4, TimeHelp.CountDownTimeToString(condition, false)),
            _ => "",
        };

        /// <summary>What a reward box of a level asks for.</summary>
        public static string GetLevelBoxConditionShow(DRLevel level, int condition) => (PassType)level.PassType switch
        {
            PassType.Clear => Text.GetLanguageText(
                StringKey.Battle.Battle_Target_survive, condition < 1 ? "" : GetLevelShowTimebyWaveID(level, condition)),
            PassType.KillAmount => Text.GetLanguageText(StringKey.Battle.Battle_Target_kill, condition),
            PassType.KillBoss => Text.GetLanguageText(StringKey.Battle.Battle_Target_boss, condition),
            PassType.Survival =>
                Text.GetLanguageText(StringKey.Battle.Battle_Target_survive, TimeHelp.CountDownTimeToString(condition, false)),
            _ => "",
        };

        /// <summary>The turntable's level by the films watched for it, and how many of them count towards the next one.</summary>
        public static DRRollAdLv? GetRollAdLvTable(out int exp)
        {
            exp = ClientEntry.Global.storageData.turnTableAccAdCount;
            DRRollAdLv? current = null;
            foreach (var row in Table.LoadAll<DRRollAdLv>())
            {
                if (current is not null)
                    exp -= current.Time;
                current = row;
                if (exp < row.Time)
                    break;
            }

            return current;
        }

        /// <summary>Items, equipment and accessories are told apart by their ids.</summary>
        public static TableDefine.TableType GetItemType(int id) => id switch
        {
            < (int)TableDefine.TableType.Item => TableDefine.TableType.None,
            < (int)TableDefine.TableType.Equip => TableDefine.TableType.Item,
            < (int)TableDefine.TableType.Accessory => TableDefine.TableType.Equip,
            _ => TableDefine.TableType.Accessory,
        };

        /// <summary>Shows what the player has received, id to count.</summary>
        /// <param name="collected">Called when he has closed the popup.</param>
        /// <param name="chest">See <see cref="UIParameter.UIAward.chest"/>.</param>
        public static void PopRewardUI(IReadOnlyDictionary<int, int>? reward, Action? collected = null, string? chest = null)
        {
            if (reward is not { Count: > 0 })
                return;
            var items = reward.Select(static entry => new DropInfo(entry.Key, entry.Value, 0));
            var parameter = new UIParameter.UIAward { itemlist = [.. items], callBackEvent = collected, chest = chest };
            UI.OpenUI(Const.Path.PrefabUI.UIAward, parameter);
        }

        /// <summary>What an offer costs: money with its sign, anything else as a number.</summary>
        public static string GetGoodsPrice(DRShop? row) => row == null ? ""
            : row.CurrencyType.Contains((int)TableDefine.CurrencyType.Money) ? MoneyPrice(row.GoogleId, row.Price)
            : FormatCount((long)row.Price);

        public static string GetGoodsPrice(DRMonth? row) => row == null ? "" : MoneyPrice(row.GoolePayID, row.Price);

        /// <summary>The store's price, and until it has named one the table's.</summary>
        private static string MoneyPrice(string productId, float dollars) =>
            ClientEntry.Global.googlePrice(productId) is { Length: > 0 } price ? price : Extension.FormatCurrency(dollars, "USD");
    }
}
