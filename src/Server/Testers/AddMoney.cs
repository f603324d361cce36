using Gloamfield.Server.Calls;
using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Server.Testers;

/// <summary>Gives or takes any amounts of items, for trying things out.</summary>
[Call("rpc_add_money", ForTesters = true)]
public sealed class AddMoney : ICall<Dictionary<int, long>, Nothing>
{
    private const long Most = 1_000_000_000_000;

    public Nothing Handle(Player player, Dictionary<int, long> request)
    {
        foreach (var (item, count) in request)
        {
            if (count is < -Most or > Most)
                throw new CallRefused(err.BadInput);

            if (count >= 0)
                player.Wallet.Add(item, count);
            else
                player.Wallet.Take(item, -count);
        }

        return Nothing.Here;
    }
}
