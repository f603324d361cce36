namespace Gloamfield.Reserve.PathFinding;

/// <summary>The search behind <see cref="IAStar"/>. It can also be run a step at a time, spread over frames.</summary>
public sealed class AStar(
    Func<_asNode, _asNode, double> udCost, Func<_asNode, _asNode, int> udDistance, Func<_asNode, _asNode, int> udValid,
    bool direct4) : IAStar
{
    private static readonly (int X, int Y)[] Directions = [(0, 1), (0, -1), (-1, 0), (1, 0), (1, 1), (1, -1), (-1, -1), (-1, 1)];

    private readonly Dictionary<(int X, int Y), _asNode> _known = [];
    private readonly PriorityQueue<_asNode, (double F, int Age)> _open = new();
    private _asNode _goal = new(-1, -1);
    private _asNode? _best;
    private int _age; // counts down: of equal cells the newest comes first

    public int MaxSteps { get; set; } = 100;

    public override List<Vector2> Find(Vector2 start, Vector2 end, int maxSteps)
    {
        MaxSteps = maxSteps;
        GeneratePath((int)start.X, (int)start.Y, (int)end.X, (int)end.Y);
        return [.. WayBack().Reverse().Skip(1).Select(static cell => new Vector2(cell.x, cell.y))];
    }

    /// <returns>The cells of the way, with start and goal; 0 when there is none.</returns>
    public int GeneratePath(int sx, int sy, int dx, int dy)
    {
        StepInitialize(sx, sy, dx, dy);
        var result = 0;
        for (var left = MaxSteps; left > 0 && result == 0; left--)
            result = Step();
        if (result != 1)
            Reset();
        return WayBack().Count();
    }

    public void StepInitialize(int sx, int sy, int dx, int dy)
    {
        ClearNodes();
        _goal = new _asNode(dx, dy);
        Reach(new _asNode(sx, sy), from: null, cost: 0);
    }

    /// <returns>1 at the goal, -1 when there is nowhere left to go, else 0.</returns>
    public int Step()
    {
        if ((_best = GetBest()) == null)
            return -1;
        if ((_best.x, _best.y) == (_goal.x, _goal.y))
            return 1;
        foreach (var (x, y) in Directions.AsSpan(0, direct4 ? 4 : 8))
        {
            var next = _known.GetValueOrDefault((_best.x + x, _best.y + y)) ?? new _asNode(_best.x + x, _best.y + y);
            if (udValid(_best, next) != 0)
                Reach(next, _best, _best.g + udCost(_best, next));
        }

        return 0;
    }

    /// <summary>The cell that the last step took.</summary>
    public _asNode? GetBestNode() => _best;

    /// <summary>Takes the most promising of the open cells.</summary>
    public _asNode? GetBest()
    {
        while (_open.TryDequeue(out var cell, out var rank))
        {
            if (rank.F == cell.f) // else a better way to it was found since
                return cell;
        }

        return null;
    }

    public void Reset() => _best = null;

    public void ClearNodes()
    {
        _known.Clear();
        _open.Clear();
        _age = 0;
    }

    /// <summary>A cell to which this is the best way so far is opened, also if it was closed: those behind it then follow.</summary>
    private void Reach(_asNode cell, _asNode? from, double cost)
    {
        if (cost >= cell.g)
            return;
        if (_known.TryAdd((cell.x, cell.y), cell))
            cell.h = udDistance(_goal, cell);
        (cell.parent, cell.g) = (from, cost);
        _open.Enqueue(cell, (cell.f, --_age));
    }

    private IEnumerable<_asNode> WayBack()
    {
        for (var cell = _best; cell != null; cell = cell.parent)
            yield return cell;
    }
}
