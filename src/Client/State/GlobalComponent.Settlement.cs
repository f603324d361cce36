/*
 * Settles a finished battle on the client. SettleBattle gathers what the level, the gold and the
 * collected items and equipment bring into battleData.LevelRewards, and Receive adds that to the
 * player's Items. The dictionary is emptied at the start of a settlement, not after Receive, so
 * RpcLevelSettleADReward can pay it out a second time. If the battle screen is open, the victory
 * or failure screen follows after a delay.
 */
using Gloamfield.Client.Framework;
using Gloamfield.Client.Util;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.State;

using Gloamfield.Client.Battle;

// What a battle brings. Played without a server, it is settled here.
public sealed partial class GlobalComponent
{
    private const float ResultDelay = 1.2f; // real seconds: the player sees the last blow

    /// <summary>Seconds of the longest fight.</summary>
    public int LongestFight { get; private set; }

    /// <summary>Gives the rewards of the last battle once more.</summary>
    public void RpcLevelSettleADReward(Action done)
    {
        Receive(battleData.LevelRewards);
        done();
    }

    partial void SettleBattle(bool pass, int fightTime)
    {
        var (level, rewards) = (battleData.CurLevelTable, battleData.LevelRewards);
        rewards.Clear();
        // Join rewards count even for a loss. Ids in both lists add up: 100 for joining and 200
        // for winning make 300.
        foreach (var (id, count) in pass ? level.JoinReward.Concat(level.VictoryReward) : level.JoinReward)
            rewards[id] = rewards.GetValueOrDefault(id) + count;
        if (Battle.Instance.Gold > 0)
            rewards[Const.GoldID] = rewards.GetValueOrDefault(Const.GoldID) + Battle.Instance.Gold;
        foreach (var item in Battle.Instance.GetItems)
            rewards[item.TableId] = rewards.GetValueOrDefault(item.TableId) + item.Count;
        foreach (var id in Battle.Instance.GetEquipment)
            rewards[id] = 1;
        Receive(rewards);

        LongestFight = Math.Max(LongestFight, fightTime);
        // Max keeps a replay of an earlier level from lowering the progress.
        if (pass && level.Type == (int)TableDefine.Level.LevelType.Normal)
            LastPassLevelID = Math.Max(LastPassLevelID, level.Id);
        if (Utils.UI.IsOpen(Const.Path.PrefabUI.UIBattle))
            ClientEntry.Scheduler!.SchedulerTrigger(ResultDelay, Battle.Instance, _ => ShowResult(pass), unscaleTime: true);
    }

    private static void ShowResult(bool pass) =>
        Utils.UI.OpenUI(pass ? Const.Path.PrefabUI.UILevelVictory : Const.Path.PrefabUI.UILevelFail);

    private void Receive(Dictionary<int, int> rewards)
    {
        foreach (var (id, count) in rewards)
            Items[id] = GetItemCount(id) + count;
    }
}
