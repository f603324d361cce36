/*
 * Keeps the id fixed; AddCount adds unchecked, so a negative number lowers the count.
 */
namespace Gloamfield.Client.State;

/// <summary>So many of one item.</summary>
public sealed class ItemModel(int tableId, int count)
{
    public int TableId { get; } = tableId;

    public int Count { get; private set; } = count;

    public void AddCount(int count) => Count += count;
}
