using Gloamfield.Client.Framework;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class Game
    {
        /// <summary>Changes to the battle scene of a level. Whoever has to ask the server first has done so.</summary>
        public static void EnterLevel(DRLevel level)
        {
            ClientEntry.Global.ClearFightData();
            EnterBattle(ClientEntry.Global.battleData.SetLevelTable(level));
        }

        /// <summary>Goes on with the battle that was saved in a level.</summary>
        public static void ContinueLevel(DRLevel level) =>
            EnterBattle(ClientEntry.Global.battleData.SetLevelTable(level, ClientEntry.Global.fightData.LevelResIndex));

        private static void EnterBattle(string map)
        {
            ProcedureLoadingView.Instance.Reset();
            LogicProcedureBase.SetBattleSceneData(map);
            ClientEntry.Procedure.ChangeState<ProcedureLoadScene>();
        }
    }
}
