namespace Gloamfield.Server.Offers.Passes;

/// <summary>All three passes are always listed, at first with no tier owned.</summary>
public sealed class PassState : State<BattlePassList>
{
    protected override BattlePassList First(Player player)
    {
        var passes = new BattlePassList();
        foreach (var kind in (BattlePassType[])[BattlePassType.Equip, BattlePassType.Pet, BattlePassType.Accessory])
            passes.List.Add((int)kind, new BattlePassUint());
        return passes;
    }
}
