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

        /// <summary>Goes on with the battle that was saved in a level. The server has heard of its start long ago.</summary>
        public static void ContinueFight(int levelId) =>
            EnterBattle(ClientEntry.Global.battleData.SetLevelTable(Table.Load<DRLevel>(levelId)!, ClientEntry.Global.fightData.LevelResIndex));

        private static void EnterBattle(string map)
        {
            ProcedureLoadingView.Instance.Reset();
            LogicProcedureBase.SetBattleSceneData(map);
            ClientEntry.Procedure.ChangeState<ProcedureLoadScene>();
        }
    }
}
