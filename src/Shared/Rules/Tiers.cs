/*
 * Maps a tier of a growth fund or pass step to its presents and shop row, and reads from a
 * player's records whether that tier is owned or claimed. Fund records are found by shop id,
 * through ShopId; pass records by the step's type, then by tier for ownership and by step id and
 * tier for claims. Owning and claiming are answered apart: neither looks at the other, nor at
 * whether the step is reached.
 */
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Shared.Rules;

/// <summary>Growth funds and passes: every step has a reward in three tiers. The first is free, the others are bought.</summary>
public static class Tiers
{
    public static IReadOnlyList<Gear> All { get; } = [Gear.Free, Gear.T1, Gear.T2];

    public static Dictionary<int, int> Presents(this ITieredStep step, Gear tier) => tier switch
    {
        Gear.Free => step.FreePresents,
        Gear.T1 => step.T1Presents,
        _ => step.T2Presents,
    };

    public static int ShopId(this ITieredStep step, Gear tier) => tier switch
    {
        Gear.Free => step.FreeShopId,
        Gear.T1 => step.T1ShopId,
        _ => step.T2ShopId,
    };

    /// <summary>The tier for which a row of the shop stands, if any.</summary>
    public static Gear? TierOf(this ITieredStep step, int shopId) =>
        shopId == step.FreeShopId ? Gear.Free : shopId == step.T1ShopId ? Gear.T1 : shopId == step.T2ShopId ? Gear.T2 : null;

    /// <summary>
    /// Without a purchase the comparison is null &lt;= now, which is false, so a paid tier needs a
    /// record whose time has come.
    /// </summary>
    public static bool Owns(this UserFrunds funds, DRFund step, Gear tier, long now) =>
        tier == Gear.Free || funds.UserFrunds_.GetValueOrDefault(step.ShopId(tier))?.BuyTime <= now;

    public static bool HasClaimed(this UserFrunds funds, DRFund step, Gear tier) =>
        funds.UserFrunds_.GetValueOrDefault(step.ShopId(tier))?.GetRewards.Contains(step.Id) == true;

    public static bool Owns(this BattlePassList passes, DRBattlePass step, Gear tier) =>
        tier == Gear.Free || passes.List.GetValueOrDefault(step.Type)?.Gear.GetValueOrDefault((int)tier) == (int)GearState.Activation;

    public static bool HasClaimed(this BattlePassList passes, DRBattlePass step, Gear tier)
    {
        var states = passes.List.GetValueOrDefault(step.Type)?.State.GetValueOrDefault(step.Id);
        return states?.List.GetValueOrDefault((int)tier) == (int)RewardState.Received;
    }
}
