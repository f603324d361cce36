namespace Gloamfield.Reserve.PathFinding;

/// <summary>Finds the cheapest way over a grid of whole numbers.</summary>
public abstract class IAStar
{
    /// <summary>The cells after the start, up to the goal; none when there is no way within so many steps of the search.</summary>
    public abstract List<Vector2> Find(Vector2 start, Vector2 end, int maxSteps);
}

public static class FactoryAStar
{
    /// <param name="costFunc">Of a step from one cell to the next; never negative.</param>
    /// <param name="distanceFunc">From the goal to a cell. As long as it is never too high, the way is the cheapest.</param>
    /// <param name="validFunc">0 forbids the step from one cell to the next.</param>
    /// <param name="direct4">No steps across corners.</param>
    public static IAStar createAStar(
        Func<_asNode, _asNode, double> costFunc, Func<_asNode, _asNode, int> distanceFunc, Func<_asNode, _asNode, int> validFunc,
        bool direct4) => new AStar(costFunc, distanceFunc, validFunc, direct4);
}

/// <summary>One cell in a search.</summary>
public sealed class _asNode(int x, int y)
{
    public int x { get; } = x;

    public int y { get; } = y;

    /// <summary>The cost of the best known way from the start.</summary>
    public double g { get; internal set; } = double.PositiveInfinity;

    /// <summary>The estimate of the rest.</summary>
    public double h { get; internal set; }

    public double f => g + h;

    public _asNode? parent { get; internal set; }
}
