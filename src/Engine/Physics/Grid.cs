using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Gloamfield.Engine.Physics;

/// <summary>
/// Finds shapes by their place: a window of 64 x 64 cells around the action. What lies outside counts
/// to the cells at the rim, which is slower there, never wrong.
/// </summary>
internal sealed class Grid
{
    private const int Width = 64;
    private const float CellSize = 1; // about two monsters wide
    private const int Lanes = 8;
    private const uint BeginsLeft = 1, BeginsBelow = 2;

    private readonly int[] _starts = new int[Width * Width + 1];
    private readonly List<int> _strays = new(256);

    // What the cells list, cell after cell: the place of each shape and, beside it, what its neighbours are compared with.
    private int[] _places = [];
    private float[] _x = [], _y = [], _reachX = [], _reachY = [];
    private uint[] _layers = [], _meets = [], _begins = [];
    private Vector2 _corner;

    /// <summary>Shapes that have left their cells since the grid was filled: whoever searches looks here, too.</summary>
    public ReadOnlySpan<int> Strays => CollectionsMarshal.AsSpan(_strays);

    /// <summary>The layers of all that it lists: who looks for others need not search it.</summary>
    public uint Layers { get; private set; }

    /// <summary>Lists some shapes, and no others, by counting them per cell, then putting each at its place.</summary>
    public void Fill(Span<Shape> shapes, ReadOnlySpan<int> places, Vector2 middle)
    {
        _corner = new Vector2(MathF.Floor(middle.X), MathF.Floor(middle.Y)) - new Vector2(Width * CellSize / 2);
        _strays.Clear();
        Array.Clear(_starts);
        Layers = 0;
        foreach (var place in places)
        {
            ref var shape = ref shapes[place];
            Layers |= shape.Layer;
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
        EnsureRoom(sum);

        // Each cell's start is its end now. Filled from there backwards it comes right, with the shapes in their order.
        for (var i = places.Length - 1; i >= 0; i--)
        {
            ref readonly var shape = ref shapes[places[i]];
            var cells = shape.Cells;
            for (int y = cells.Bottom; y <= cells.Top; y++)
            {
                for (int x = cells.Left; x <= cells.Right; x++)
                {
                    var entry = --_starts[y * Width + x];
                    _places[entry] = places[i];
                    _x[entry] = shape.Center.X;
                    _y[entry] = shape.Center.Y;
                    _reachX[entry] = shape.Reach.X;
                    _reachY[entry] = shape.Reach.Y;
                    _layers[entry] = shape.Layer;
                    _meets[entry] = shape.Meets;
                    _begins[entry] = (x == cells.Left ? BeginsLeft : 0) | (y == cells.Bottom ? BeginsBelow : 0);
                }
            }
        }
    }

    /// <summary>
    /// Finds all pairs whose boxes overlap and whose layers meet, each once. It compares eight neighbours at a time: one by one it
    /// was half of the whole step.
    /// </summary>
    public void FindPairs(List<(int A, int B)> pairs)
    {
        for (var cell = 0; cell < Width * Width; cell++)
        {
            var end = _starts[cell + 1];
            for (var a = _starts[cell]; a < end - 1; a++)
            {
                for (var b = a + 1; b < end; b += Lanes)
                {
                    var near = CompareNext(a, b);
                    if (end - b < Lanes)
                        near &= (1u << (end - b)) - 1; // the rest is the next cell's
                    for (; near != 0; near &= near - 1)
                        pairs.Add((_places[a], _places[b + BitOperations.TrailingZeroCount(near)]));
                }
            }
        }
    }

    /// <summary>Finds whom a shape that it does not list may meet. A wide one may come more than once.</summary>
    public void FindPairs(int place, in Shape shape, List<(int A, int B)> pairs)
    {
        var cells = AreaOf(shape.Center, shape.Reach);
        for (int y = cells.Bottom; y <= cells.Top; y++)
        {
            var end = _starts[y * Width + cells.Right + 1];
            for (var entry = _starts[y * Width + cells.Left]; entry < end; entry++)
            {
                if ((_layers[entry] & shape.Meets) != 0)
                    pairs.Add((place, _places[entry]));
            }
        }
    }

    /// <summary>The shapes of a cell, or of several side by side; a wide shape comes once for each.</summary>
    public ReadOnlySpan<int> Row(int y, int left, int right)
    {
        var start = _starts[y * Width + left];
        return _places.AsSpan(start, _starts[y * Width + right + 1] - start);
    }

    /// <summary>One of its shapes may have changed to this layer.</summary>
    public void NoteLayer(int layer) => Layers |= 1u << layer;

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

    /// <summary>A bit for each of the eight entries from <paramref name="b"/> on that is near the entry <paramref name="a"/>.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private uint CompareNext(int a, int b)
    {
        var overlap = Overlap(_x, _reachX, a, b) & Overlap(_y, _reachY, a, b);
        var strangers = Vector256.Equals(Next(_layers, b) & Vector256.Create(_meets[a]), Vector256<uint>.Zero);
        // Two wide shapes share several cells: it counts where the later one begins, in both directions.
        var here = Vector256.Equals(Next(_begins, b) | Vector256.Create(_begins[a]), Vector256.Create(BeginsLeft | BeginsBelow));
        return Vector256.AndNot(overlap.AsUInt32() & here, strangers).ExtractMostSignificantBits();

        static Vector256<float> Overlap(float[] centers, float[] reaches, int a, int b) => Vector256.LessThanOrEqual(
            Vector256.Abs(Next(centers, b) - Vector256.Create(centers[a])),
            Next(reaches, b) + Vector256.Create(reaches[a]));

        static Vector256<T> Next<T>(T[] values, int from) => Vector256.LoadUnsafe(ref values[from]);
    }

    private void EnsureRoom(int count)
    {
        if (count + Lanes <= _places.Length)
            return;
        var room = Math.Max(4096, count * 2);
        _places = new int[room];
        (_x, _y, _reachX, _reachY) = (new float[room], new float[room], new float[room], new float[room]);
        (_layers, _meets, _begins) = (new uint[room], new uint[room], new uint[room]);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static byte CellOf(float distance) => (byte)Math.Clamp(distance / CellSize, 0, Width - 1);
}
