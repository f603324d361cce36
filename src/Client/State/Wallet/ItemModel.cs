namespace Gloamfield.Client.State;

/// <summary>So many of one item.</summary>
public sealed class ItemModel(int tableId, int count)
{
    public int TableId { get; } = tableId;

    /// <summary>None for an item that only a newer game knows.</summary>
    public DRItem? Table => Utils.Table.Load<DRItem>(TableId);

    public int Count { get; private set; } = count;

    public void AddCount(int count) => Count += count;

    public void RemoveCount(int count) => Count -= count;
}
