namespace Gloamfield.Engine.Physics;

/// <summary>The cells of the grid that something lies in, the last ones included.</summary>
internal readonly record struct CellArea(byte Left, byte Bottom, byte Right, byte Top)
{
    /// <summary>In no cell at all.</summary>
    public static readonly CellArea None = new(1, 1, 0, 0);

    public bool Contains(CellArea other) => other.Left >= Left && other.Bottom >= Bottom && other.Right <= Right && other.Top <= Top;
}
