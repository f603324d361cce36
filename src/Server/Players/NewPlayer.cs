/*
 * Adds the starting energy and item straight to the wallet, bypassing Goods, so no task counts
 * them; saving is left to the caller.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Server.Players;

/// <summary>What everybody starts with.</summary>
public sealed class NewPlayer(GameTables tables)
{
    public void Begin(Player player)
    {
        player.Wallet.Add(Wallet.Energy, tables.Constant(consts.MaxEnerge));
        player.Wallet.Add(tables.Constant(consts.AccountInitItemId), tables.Constant(consts.AccountInitItemNum));
    }
}
