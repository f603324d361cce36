namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class Game
    {
        /// <summary>Has the server begin a level, and goes there.</summary>
        /// <param name="callback">Hears whether the server has agreed, before the scene changes.</param>
        public static Task RequestEnterFight(int levelId, Action<bool>? callback = null) => RequestEnterDailyFight(levelId, [], callback);

        /// <inheritdoc cref="RequestEnterFight"/>
        /// <param name="term">Rules of the day, besides the level's own.</param>
        public static async Task RequestEnterDailyFight(int levelId, List<int> term, Action<bool>? callback = null)
        {
            var global = ClientEntry.Global;
            var chosen = global.Levelid;
            if (!await global.SendLeftSettlement() // a new battle would forfeit the last one
                || global.Levelid != chosen) // which has just opened another level: the player sees that first
            {
                callback?.Invoke(false);
                return;
            }

            global.SaveLevelStart(levelId, term);
            var isBegun = await global.RpcLevelStart(levelId) != null;
            callback?.Invoke(isBegun);
            if (!isBegun)
                return;
            ChannelLogic.SetAnalyticsUserProperties("total_gamePlay_times", "1", "user_add");
            EnterBattle(global.battleData.SetLevelTable(Table.Load<DRLevel>(levelId)!, term: [.. term]));
        }

        /// <summary>Goes to a level of which no server hears.</summary>
        public static void EnterLevel(DRLevel level)
        {
            ClientEntry.Global.ClearFightData();
            EnterBattle(ClientEntry.Global.battleData.SetLevelTable(level));
        }

        /// <summary>Goes on with the battle that was saved in a level. The server has heard of its start long ago.</summary>
        public static void ContinueFight(int levelId)
        {
            var (level, saved) = (Table.Load<DRLevel>(levelId)!, ClientEntry.Global.fightData);
            EnterBattle(ClientEntry.Global.battleData.SetLevelTable(level, saved.LevelResIndex, [.. saved.LevelBuffs.Except(level.Term)]));
        }

        private static void EnterBattle(string map)
        {
            ProcedureLoadingView.Instance.Reset(ClientEntry.Global.battleData.CurLevelTable);
            ProcedureLoadingView.Instance.road.ReadGround();
            LogicProcedureBase.SetBattleSceneData(map);
            ClientEntry.Procedure.ChangeState<ProcedureLoadScene>();
        }
    }
}
