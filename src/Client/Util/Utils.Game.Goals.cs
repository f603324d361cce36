using Gloamfield.Client.Battles;
using PassType = Gloamfield.Shared.Tables.TableDefine.Level.PassType;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class Game
    {
        /// <summary>What the player has to do to win the running level.</summary>
        public static string GetLevelPassType(PassType type, int param) => type switch
        {
            PassType.Clear => Text.GetLanguageText( // such a level has no number of its own: it lasts until its last wave
                StringKey.Battle.SurvivalRecord, TimeHelp.CountDownTimeToString(Battle.Instance.Level.WavesTime[^1], false)),
            PassType.KillAmount => $"{Text.GetLanguageText(StringKey.Battle.Record_KillNum)} {param}",
            PassType.KillBoss => Text.GetLanguageText(StringKey.Battle.Record_FinalBoss),
            PassType.Survival => Text.GetLanguageText(StringKey.Battle.SurvivalRecord, param),
            _ => "",
        };
    }
}
