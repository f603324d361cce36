namespace Gloamfield.Server.Testers;

/// <summary>Gives any gear and charms.</summary>
[Call(CallNames.rpc_add_equip, ForTesters = true)]
public sealed class AddPieces : ICall<Dictionary<int, int>, Nothing>
{
    private const int Most = 1000;

    public Nothing Handle(Player player, Dictionary<int, int> pieces)
    {
        Refuse.Unless(pieces.All(piece => ItemIds.IsPiece(piece.Key) && piece.Value >= 0), err.BadInput);
        Refuse.If(pieces.Sum(piece => (long)piece.Value) > Most, err.BadInput);

        player.Goods.GrantQuietly(pieces);
        return Nothing.Here;
    }
}
