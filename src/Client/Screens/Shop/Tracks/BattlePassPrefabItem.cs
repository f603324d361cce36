/*
 * Supplies what TierStep leaves open for a pass, with ownership and claims read from
 * BattlePassInfo. A click goes through the checks of TierStep first, and only then does Claim send
 * the request.
 */
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Platform.SDKDefine;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>A step of a pass, reached by winning a main level.</summary>
public sealed class BattlePassPrefabItem(DRBattlePass row) : TierStep(row)
{
    public static IEnumerable<TierStep> All => Utils.Table.LoadAll<DRBattlePass>().Select(static row => new BattlePassPrefabItem(row));

    /// <summary>
    /// One less than LevelNow counts as won: at 13, a step that requires 12 is reached and one that
    /// requires 13 is not.
    /// </summary>
    public override bool IsReached => ClientEntry.Global.LevelNow - 1 >= row.require;

    protected override string LockedTip => Utils.StringKey.ChapterPassUnlock_Tips;

    protected override bool TellsAhead => true;

    public override bool Owns(Gear tier) => ClientEntry.Global.BattlePassInfo.Owns(row, tier);

    public override bool HasClaimed(Gear tier) => ClientEntry.Global.BattlePassInfo.HasClaimed(row, tier);

    protected override void Claim(Gear tier, Action claimed)
    {
        SetReason(tier == Gear.Free ? CR_FreeBattlePass : tier == Gear.T1 ? CR_T1BattlePass : CR_T2BattlePass);
        ClientEntry.Global.RepReceoiveBattlePass([row.Id], row.Type, (int)tier, claimed);
    }
}
