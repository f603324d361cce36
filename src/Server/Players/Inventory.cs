using System.Globalization;

namespace Gloamfield.Server.Players;

/// <summary>
/// The player's gear and charms, piece by piece. A call simply changes the pieces that it finds here: they are saved, and
/// he is told of each that changed. New ones come through <see cref="Goods"/>.
/// </summary>
public sealed class Inventory
{
    public const string Collection = nameof(InventoryEquip);

    private readonly Player _player;
    private readonly SortedDictionary<string, InventoryEquip> _pieces = new(StringComparer.Ordinal);
    private readonly Dictionary<string, InventoryEquip> _before = [];

    public Inventory(Player player)
    {
        _player = player;
        foreach (var piece in player.Objects.All<InventoryEquip>(Collection))
        {
            _pieces[piece.Uid] = piece;
            _before[piece.Uid] = piece.Clone();
        }
    }

    /// <summary>Oldest first.</summary>
    public IReadOnlyCollection<InventoryEquip> All => _pieces.Values;

    public IEnumerable<(InventoryEquip Piece, DREquipment Row)> Gear => WithRows<DREquipment>();

    public IEnumerable<(InventoryEquip Piece, DRAccessory Row)> Charms => WithRows<DRAccessory>();

    /// <summary>The piece that a request names. Refuses the call when he has no such one.</summary>
    public InventoryEquip this[string uid] => _pieces.GetValueOrDefault(uid) ?? throw new CallRefused(err.BadInput);

    public InventoryEquip Add(int id)
    {
        var uid = (++_player.Get<PieceNumbers>().Last).ToString("D8", CultureInfo.InvariantCulture); // listings sort by it
        var piece = _pieces[uid] = new InventoryEquip { Uid = uid, Cid = id, Lvl = 1 };
        _player.Objects.Write(Collection, uid, piece);
        return piece;
    }

    public void Remove(InventoryEquip piece)
    {
        _pieces.Remove(piece.Uid);
        _player.Objects.Delete(Collection, piece.Uid);
    }

    /// <summary>Tells of a piece although it has not changed.</summary>
    public void Tell(InventoryEquip piece) => _before.Remove(piece.Uid);

    /// <summary>What he has to be told. A piece that is gone has level 0.</summary>
    public List<InventoryEquip> Changed() =>
    [
        .. _before.Values.Where(old => !_pieces.ContainsKey(old.Uid)).Select(old => new InventoryEquip { Uid = old.Uid, Cid = old.Cid }),
        .. _pieces.Values.Where(piece => !piece.Equals(_before.GetValueOrDefault(piece.Uid))),
    ];

    private IEnumerable<(InventoryEquip Piece, T Row)> WithRows<T>()
        where T : GameDataRowBase, new()
    {
        foreach (var piece in _pieces.Values)
        {
            if (_player.Tables.Find<T>(piece.Cid) is { } row)
                yield return (piece, row);
        }
    }

    /// <summary>A number is never given twice, even when its piece is gone.</summary>
    private sealed class PieceNumbers
    {
        public int Last { get; set; }
    }
}
