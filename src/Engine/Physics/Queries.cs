/*
 * Finds colliders by circle or by ray, going through a grid of moving shapes, a grid of resting
 * ones and the moving grid's strays, which are tried one by one without cells. Each query first
 * calls Begin for a new number, and a place that bears this number in _askedAt is skipped. Queries
 * share that array and the counter, so one must end before the next begins.
 */
using System.Numerics;

namespace Gloamfield.Engine.Physics;

/// <summary>Searches by place. Answers hold for where things are now, also for what moved since the last step.</summary>
internal sealed class Queries(ShapeTable shapes, Grid moving, Grid resting)
{
    private int[] _askedAt = new int[256]; // by place: a wide shape is listed in several cells and looked at once
    private int _query;

    public int OverlapCircle(Vector2 center, float radius, uint layers, Span<Collider> found)
    {
        Begin();
        var circle = new Shape();
        circle.SetCircle(center, radius);
        // Sets Reach, from which Collect picks the cells: radius 2 gives (2, 2).
        circle.Measure(slack: 0);
        var count = 0;
        Collect(moving, circle, layers, found, ref count);
        Collect(resting, circle, layers, found, ref count);
        Collect(moving.Strays, circle, layers, found, ref count);
        return count;
    }

    /// <param name="wallsOnly">Only solid shapes that nobody can push.</param>
    public bool RayCast(Vector2 from, Vector2 direction, float length, uint layers, bool wallsOnly, out RayHit hit)
    {
        Begin();
        var nearest = -1;
        var normal = Vector2.Zero;
        Search(moving);
        // Only triggers are put to rest, and wallsOnly would skip them anyway.
        if (!wallsOnly)
            Search(resting);
        FindNearest(moving.Strays);
        // By now length has been cut to the distance of the nearest hit, so it gives the point as
        // well.
        hit = nearest < 0 ? default : new RayHit(shapes.OwnerOf(nearest), from + direction * length, normal, length);
        return nearest >= 0;

        void Search(Grid grid)
        {
            if ((grid.Layers & layers) == 0)
                return;
            // The box around what is left of the ray: from (0, 0) along (1, 0) with length 10,
            // centre (5, 0) and half size (5, 0). A hit in an earlier grid makes it smaller.
            var cells = grid.AreaOf(from + direction * (length / 2), Vector2.Abs(direction) * (length / 2));
            for (int y = cells.Bottom; y <= cells.Top; y++)
                FindNearest(grid.RowAlong(y, from, direction, length));
        }

        void FindNearest(ReadOnlySpan<int> places)
        {
            foreach (var place in places)
            {
                ref readonly var shape = ref shapes[place];
                // A free place has layer 0 and drops out here, before its missing owner could be
                // asked for.
                if ((shape.Layer & layers) == 0 || _askedAt[place] == _query || (wallsOnly && (shape.IsTrigger || shape.IsPushed)))
                    continue;
                // Marked before the test, so that a miss isn't tested again in the next cell.
                _askedAt[place] = _query;
                if (!Geometry.MeetsRay(shape, from, direction, length, out var distance, out var surface))
                    continue;
                nearest = place;
                normal = surface;
                length = distance; // nothing behind it matters
            }
        }
    }

    private void Begin()
    {
        _query++;
        // The first query has number 1, so the zeros of a new array don't pass for places already
        // looked at.
        if (_askedAt.Length < shapes.All.Length)
            _askedAt = new int[shapes.All.Length * 2];
    }

    private void Collect(Grid grid, in Shape circle, uint layers, Span<Collider> found, ref int count)
    {
        if ((grid.Layers & layers) == 0)
            return;
        var cells = grid.AreaOf(circle.Center, circle.Reach);
        for (int y = cells.Bottom; y <= cells.Top; y++)
            Collect(grid.Row(y, cells.Left, cells.Right), circle, layers, found, ref count);
    }

    private void Collect(ReadOnlySpan<int> places, in Shape circle, uint layers, Span<Collider> found, ref int count)
    {
        foreach (var place in places)
        {
            ref readonly var shape = ref shapes[place];
            if ((shape.Layer & layers) == 0 || _askedAt[place] == _query)
                continue;
            _askedAt[place] = _query;
            if (!Geometry.Overlap(shape, circle))
                continue;
            var collider = shapes.OwnerOf(place);
            // Marks go by place, and each edge has its own, so a chain has to be looked up among
            // the answers.
            if (collider.Places.Length > 1 && found[..count].Contains(collider))
                continue; // by another edge of the same chain
            // When the span is full, further colliders are dropped and the count stays at its
            // length.
            if (count == found.Length)
                return;
            found[count++] = collider;
        }
    }
}
