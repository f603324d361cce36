/*
 * Answers Get with the player's passes, and Reward with the same list after the claim. A claim
 * names one pass type, one tier and step ids parted by commas; the first Claim parses them and the
 * second checks and pays each step.
 */
namespace Gloamfield.Server.Offers.Passes;

/// <summary>Reads the passes, or hands over one tier's rewards at some steps: all of them, or none.</summary>
public sealed class PassAction() : Handler<ReqBattlePass, RspBattlePass>(CallNames.RpcBattlePass)
{
    public override RspBattlePass Handle(Player player, ReqBattlePass request)
    {
        Refuse.Unless(request.Action is ActivityAction.Get or ActivityAction.Reward, err.BadInput);
        if (request.Action == ActivityAction.Reward)
            Claim(player, Input.Read<PassClaim>(request.Extra));
        return new RspBattlePass { List = player.Get<BattlePassList>() };
    }

    private static void Claim(Player player, PassClaim claim)
    {
        var (pass, tier) = (Input.Read<int>(claim.Type), (Gear)Input.Read<int>(claim.Gear));
        // The cast takes any number, so one outside Gear must stop here, before the tier serves as
        // an index into a step's states.
        Refuse.Unless(Enum.IsDefined(tier), err.BadInput);
        foreach (var id in claim.Id.Split(','))
        {
            var step = player.Tables.Row<DRBattlePass>(Input.Read<int>(id));
            // Every step must belong to the pass that the claim names.
            Refuse.Unless(step.Type == pass, err.BadInput);
            Claim(player, step, tier);
        }
    }

    private static void Claim(Player player, DRBattlePass step, Gear tier)
    {
        var passes = player.Get<BattlePassList>();
        Refuse.If(player.Passed < step.require, err.PreNotFinish);
        Refuse.Unless(passes.Owns(step, tier), err.Unpurchase);
        Refuse.If(passes.HasClaimed(step, tier), err.AlreadyRecieved);

        var claims = passes.List[step.Type].State;
        // The first claim at a step makes its StateList; the other tiers of that step share it,
        // each at its own index.
        if (!claims.TryGetValue(step.Id, out var tiers))
            claims[step.Id] = tiers = new StateList();
        tiers.List[(int)tier] = (int)RewardState.Received;
        player.Goods.Grant(step.Presents(tier));
    }
}
