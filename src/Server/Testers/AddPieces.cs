/*
 * Checks the whole request before it grants anything, so one bad entry refuses all of it.
 */
namespace Gloamfield.Server.Testers;

/// <summary>Gives any gear and charms.</summary>
public sealed class AddPieces() : Handler<Dictionary<int, long>, Nothing>(CallNames.rpc_add_equip)
{
    private const int Most = 1000;

    public override Nothing Handle(Player player, Dictionary<int, long> pieces)
    {
        Refuse.Unless(pieces.All(piece => ItemIds.IsPiece(piece.Key) && piece.Value is >= 0 and <= Most), err.BadInput);
        // No count is negative by now, so none can hide another in the sum.
        Refuse.If(pieces.Values.Sum() > Most, err.BadInput);

        player.Goods.GrantQuietly(pieces.ToDictionary(piece => piece.Key, piece => (int)piece.Value));
        return Nothing.Here;
    }
}
