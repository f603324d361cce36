using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Gloamfield.Engine.Physics;

/// <summary>
/// Finds shapes by their place: a window of 64 x 64 cells around the action, filled anew in each step. What lies outside counts
/// to the cells at the rim, which is slower there, never wrong.
/// </summary>
internal sealed class Grid
{
    public const int Width = 64;

    private const float CellSize = 1; // about two monsters wide

    private readonly int[] _starts = new int[Width * Width + 1];
    private int[] _entries = new int[4096];
    private readonly List<int> _strays = new(256);
    private Vector2 _corner;

    /// <summary>Shapes that have left their cells since the grid was filled: whoever searches looks here, too.</summary>
    public ReadOnlySpan<int> Strays => CollectionsMarshal.AsSpan(_strays);

    /// <summary>Lists all shapes by counting them per cell, then putting each at its place.</summary>
    public void Fill(Span<Shape> shapes, Vector2 middle)
    {
        _corner = new Vector2(MathF.Floor(middle.X), MathF.Floor(middle.Y)) - new Vector2(Width * CellSize / 2);
        _strays.Clear();
        Array.Clear(_starts);
        foreach (ref var shape in shapes)
        {
            if (shape.Layer == 0)
                continue;
            shape.IsStray = false;
            var cells = shape.Cells = AreaOf(shape.Center, shape.Reach);
            for (int y = cells.Bottom; y <= cells.Top; y++)
            {
                for (int x = cells.Left; x <= cells.Right; x++)
                    _starts[y * Width + x]++;
            }
        }

        var sum = 0;
        for (var cell = 0; cell < _starts.Length; cell++)
            _starts[cell] = sum += _starts[cell];
        if (sum > _entries.Length)
            _entries = new int[sum * 2];

        // Each cell's start is its end now. Filled from there backwards it comes right, with the shapes in their order.
        for (var i = shapes.Length - 1; i >= 0; i--)
        {
            if (shapes[i].Layer == 0)
                continue;
            var cells = shapes[i].Cells;
            for (int y = cells.Bottom; y <= cells.Top; y++)
            {
                for (int x = cells.Left; x <= cells.Right; x++)
                    _entries[--_starts[y * Width + x]] = i;
            }
        }
    }

    /// <summary>The shapes of a cell, or of several side by side; a wide shape comes once for each.</summary>
    public ReadOnlySpan<int> Row(int y, int left, int right)
    {
        var start = _starts[y * Width + left];
        return _entries.AsSpan(start, _starts[y * Width + right + 1] - start);
    }

    /// <summary>A shape was moved by other means than a step.</summary>
    public void Check(int place, ref Shape shape)
    {
        if (shape.IsStray || shape.Cells.Contains(AreaOf(shape.Center, shape.Reach)))
            return;
        shape.IsStray = true;
        _strays.Add(place);
    }

    public CellArea AreaOf(Vector2 center, Vector2 reach)
    {
        Vector2 from = center - reach - _corner, to = center + reach - _corner;
        return new CellArea(CellOf(from.X), CellOf(from.Y), CellOf(to.X), CellOf(to.Y));
    }

    /// <summary>The shapes of those cells of a row that a ray runs through.</summary>
    public ReadOnlySpan<int> RowAlong(int y, Vector2 from, Vector2 direction, float length)
    {
        float start = 0, end = length;
        if (MathF.Abs(direction.Y) > 1e-6f)
        {
            var bottom = y == 0 ? float.NegativeInfinity : _corner.Y + y * CellSize; // the rows at the rim reach out for ever
            var top = y == Width - 1 ? float.PositiveInfinity : _corner.Y + (y + 1) * CellSize;
            float a = (bottom - from.Y) / direction.Y, b = (top - from.Y) / direction.Y;
            start = MathF.Max(start, MathF.Min(a, b));
            end = MathF.Min(end, MathF.Max(a, b));
        }

        float x1 = from.X + direction.X * start - _corner.X, x2 = from.X + direction.X * end - _corner.X;
        const float rounding = 1e-4f;
        return Row(y, CellOf(MathF.Min(x1, x2) - rounding), CellOf(MathF.Max(x1, x2) + rounding));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static byte CellOf(float distance) => (byte)Math.Clamp(distance / CellSize, 0, Width - 1);
}
