namespace Gloamfield.Client.State;

/// <summary>So many of one item.</summary>
public sealed class ItemModel(int tableId, int count = 1)
{
    public int TableId { get; } = tableId;

    /// <summary>None for an item that only a newer game knows.</summary>
    public DRItem? Table => Utils.Table.Load<DRItem>(TableId);

    public int Count { get; private set; } = count;

    /// <returns>How many there are now.</returns>
    public int AddCount(int add) => Count += add;

    /// <summary>Takes so many, or all when there are fewer.</summary>
    /// <returns>How many are left.</returns>
    public int RemoveCount(int count) => Count = Math.Max(0, Count - count);
}
