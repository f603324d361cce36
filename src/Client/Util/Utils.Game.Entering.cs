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
            var map = ClientEntry.Global.battleData.SetLevelTable(level);
            ProcedureLoadingView.Instance.Reset();
            LogicProcedureBase.SetBattleSceneData(map);
            ClientEntry.Procedure.ChangeState<ProcedureLoadScene>();
        }
    }
}
