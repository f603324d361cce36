using System.Numerics;

namespace Gloamfield.Engine.Physics;

/// <summary>
/// Moves the bodies of a stage, keeps solid ones apart and tells who touches whom. Made for a horde: 300 solid monsters among
/// 500 shots cost about 0.15 ms a step, and a step leaves no garbage.
/// </summary>
public sealed class PhysicsWorld
{
    // A slower body can't pass a wall within a step unless it is thinner than twice this.
    private const float FastWay = 0.1f;

    // What lies still is sorted only so often. Sorted in each step, 3,000 gems cost as much as 1,000 monsters.
    private const int StepsToRest = 50;

    private readonly ShapeTable _shapes = new();
    private readonly BodyTable _bodies = new();
    private readonly Grid _grid = new(); // filled anew in each step
    private readonly Grid _restingGrid = new(); // may still list what has woken or gone since
    private readonly PushOut _pushOut = new();
    private readonly Queries _queries;
    private readonly Touches _touches;
    private readonly List<PhysicsObject> _moved = new(256);
    private readonly List<(int A, int B)> _pairs = new(8192); // room for a full fight, so that none grows within it
    private readonly List<(int A, int B)> _triggerPairs = new(4096);
    private int _steps;

    internal PhysicsWorld(Log log)
    {
        _queries = new Queries(_shapes, _grid, _restingGrid);
        _touches = new Touches(_shapes, log);
    }

    /// <summary>The middle of the action. Physics is fast within 32 units around it, and right everywhere.</summary>
    public Vector2 Focus { get; set; }

    /// <summary>Whether the colliders of two layers notice each other; at first all do.</summary>
    public void SetLayersMeet(int layer, int other, bool meet) => _shapes.SetMeet(layer, other, meet);

    /// <summary>Simulates, then lets everybody hear of the touches. The stage does this as game time asks for it.</summary>
    public void Step(float seconds)
    {
        FollowTransforms();
        MoveBodies(seconds);
        FollowTransforms(); // what turned
        if (++_steps % StepsToRest == 0)
            _restingGrid.Fill(_shapes.All, _shapes.PutToRest(), Focus);
        var awake = _shapes.ListAwake();
        MoveShapes(awake);
        _grid.Fill(_shapes.All, awake, Focus);
        SortPairs(awake);
        _pushOut.Solve(_bodies.States);
        PushShapes(awake);
        TestTriggers();
        _touches.EndStep();
        MoveTransforms();
        _touches.Tell();
    }

    // Queries

    /// <summary>Finds the colliders that a circle touches; with a radius of 0 all at a point.</summary>
    /// <param name="layers">A bit for each layer to look at.</param>
    /// <param name="found">Takes the colliders: as many as there is room for, not the nearest ones.</param>
    /// <returns>How many were found.</returns>
    public int OverlapCircle(Vector2 center, float radius, uint layers, Span<Collider> found)
    {
        FollowTransforms();
        return _queries.OverlapCircle(center, radius, layers, found);
    }

    public int OverlapPoint(Vector2 point, uint layers, Span<Collider> found) => OverlapCircle(point, 0, layers, found);

    /// <summary>Finds the first collider on a straight way. One that the ray starts in is ignored.</summary>
    /// <param name="direction">Of length 1.</param>
    public bool RayCast(Vector2 from, Vector2 direction, float length, uint layers, out RayHit hit)
    {
        FollowTransforms();
        return _queries.RayCast(from, direction, length, layers, wallsOnly: false, out hit);
    }

    // What colliders and bodies tell

    internal void NoteMoved(PhysicsObject thing) => _moved.Add(thing);

    internal void Refresh(Collider collider)
    {
        if (!collider.IsWorking || collider.Body is { IsSimulated: false })
        {
            if (collider.Life != 0)
                _shapes.Remove(collider);
            return;
        }

        if (collider.Life == 0)
        {
            _shapes.Add(collider);
            collider.Reshape();
        }
        else if (_shapes.IsResting(collider.Places[0]))
        {
            collider.Reshape(); // wakes it
        }

        _shapes.Describe(collider);
        _grid.NoteLayer(collider.Object.Layer);
    }

    internal void Remove(Collider collider) => _shapes.Remove(collider);

    internal void Refresh(Body body)
    {
        if (body.IsSimulated && body.Number == BodyTable.Ground)
        {
            _bodies.Add(body);
            _pushOut.Forget(body.Number);
        }

        if (body.IsSimulated)
            _bodies.Describe(body);
        else
            _bodies.Remove(body);
        foreach (var collider in body.Colliders)
            collider.Refresh();
    }

    // The parts of a step

    private void FollowTransforms()
    {
        foreach (var thing in _moved)
            thing.Follow(_shapes, _grid);
        _moved.Clear();
    }

    private void MoveBodies(float seconds)
    {
        var bodies = _bodies.All;
        var states = _bodies.States;
        for (var i = 1; i < bodies.Length; i++)
        {
            if (bodies[i] is not { Kind: not BodyKind.Static } body)
                continue;
            if (body.AngularVelocity != 0)
                body.Transform.Rotation += body.AngularVelocity * seconds;
            ref var state = ref states[i];
            state.Way = body.TakeWay(seconds);
            if (body.Kind != BodyKind.Dynamic)
                continue;
            var length = state.Way.Length();
            state.Slack = PushOut.Margin + length;
            if (length > FastWay)
                state.Way *= FreePart(body, state.Way / length, length);
        }
    }

    /// <summary>How much of its way a fast body can go before the middle of a collider would enter a wall.</summary>
    private float FreePart(Body body, Vector2 direction, float length)
    {
        const float gap = 0.01f;
        var free = length;
        foreach (var collider in body.Colliders)
        {
            if (collider.Life == 0 || collider.IsTrigger)
                continue;
            foreach (var place in collider.Places)
            {
                if (_queries.RayCast(_shapes[place].Center, direction, free, _shapes[place].Meets, wallsOnly: true, out var wall))
                    free = MathF.Max(0, wall.Distance - gap);
            }
        }

        return free / length;
    }

    private void MoveShapes(ReadOnlySpan<int> awake)
    {
        var states = _bodies.States;
        foreach (var place in awake)
        {
            ref var shape = ref _shapes[place];
            ref readonly var body = ref states[shape.Body];
            shape.Center += body.Way;
            shape.Measure(body.Slack + body.Elbow);
        }
    }

    /// <summary>Solid pairs are to be pushed apart; triggers are tested when everything has its final place.</summary>
    private void SortPairs(ReadOnlySpan<int> awake)
    {
        _pairs.Clear();
        _triggerPairs.Clear();
        _grid.FindPairs(_pairs);
        foreach (var (a, b) in _pairs)
            Sort(a, b, _shapes[a], _shapes[b]);
        MeetResting(awake);
    }

    /// <summary>What rests does not listen: only those who do are tested against it.</summary>
    private void MeetResting(ReadOnlySpan<int> awake)
    {
        if (_restingGrid.Layers == 0)
            return;
        _pairs.Clear();
        foreach (var place in awake)
        {
            ref readonly var shape = ref _shapes[place];
            if ((shape.Heard & TouchHooks.OfTriggers) != 0 && (shape.Meets & _restingGrid.Layers) != 0)
                _restingGrid.FindPairs(place, shape, _pairs);
        }

        foreach (var pair in _pairs)
        {
            if (_shapes.IsResting(pair.B))
                _triggerPairs.Add(pair);
        }
    }

    private void Sort(int placeA, int placeB, in Shape a, in Shape b)
    {
        var heard = a.Heard | b.Heard;
        if (a.IsTrigger || b.IsTrigger)
        {
            var areApart = a.Body != b.Body || (a.Body == BodyTable.Ground && a.Life != b.Life);
            if (areApart && (heard & TouchHooks.OfTriggers) != 0)
                _triggerPairs.Add((placeA, placeB));
            return;
        }

        if (a.Body == b.Body)
            return;
        var touch = a.IsPushed || b.IsPushed
            ? _pushOut.Add(a, b, _bodies.States)
            : (heard & TouchHooks.OfSolids) != 0 && (IsMover(placeA) || IsMover(placeB)) && Geometry.Overlap(a, b);
        if (!touch || (heard & TouchHooks.OfSolids) == 0)
            return;
        var depth = Geometry.Depth(a, b, out var normal);
        _touches.Add(placeA, placeB, isSolid: true, new Contact(Geometry.MeetingPoint(a, b, normal, depth), -normal));
    }

    private bool IsMover(int place) => _shapes.OwnerOf(place).Body is { Kind: not BodyKind.Static };

    private void PushShapes(ReadOnlySpan<int> awake)
    {
        var pushes = _pushOut.Pushes;
        foreach (var place in awake)
            _shapes[place].Center += pushes[_shapes[place].Body];
    }

    private void TestTriggers()
    {
        foreach (var (a, b) in _triggerPairs)
        {
            if (Geometry.Overlap(_shapes[a], _shapes[b]))
                _touches.Add(a, b, isSolid: false);
        }
    }

    private void MoveTransforms()
    {
        var bodies = _bodies.All;
        var states = _bodies.States;
        var pushes = _pushOut.Pushes;
        for (var i = 1; i < bodies.Length; i++)
        {
            var way = states[i].Way + pushes[i];
            if (way != Vector2.Zero)
                bodies[i]!.Transform.Carry(way);
        }
    }
}
