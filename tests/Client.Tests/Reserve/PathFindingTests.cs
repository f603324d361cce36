/*
 * Tests the finder from FactoryAStar.createAStar. The first test pins the length of ways over open
 * ground and the effect of the step limit; the second compares the cost of ways through random
 * fields with an exhaustive calculation.
 */
using Gloamfield.Reserve.PathFinding;

namespace Gloamfield.Client.Tests.Reserve;

public sealed class PathFindingTests
{
    [Theory]
    [InlineData(0, 0, 9, true, 0)] // it is there already
    [InlineData(3, 0, 4, true, 3)] // the goal on the last step
    [InlineData(3, 0, 3, true, 0)]
    [InlineData(-3.9f, 3, 50, false, 3)]
    [InlineData(-9999, 1, 50, true, 0)] // no other name for the start
    public void Ways_over_open_ground(float x, float y, int maxSteps, bool direct4, int length)
    {
        var finder = FactoryAStar.createAStar(
            (_, _) => 1, (goal, cell) => Math.Max(Math.Abs(goal.x - cell.x), Math.Abs(goal.y - cell.y)), (_, _) => 1, direct4);

        var way = finder.Find(Vector2.Zero, new Vector2(x, y), maxSteps);

        Assert.Equal(length, way.Count);
        // The cast cuts -3.9 to -3, the cell the way must end on. An empty way has no last cell
        // and passes here.
        Assert.All(way.TakeLast(1), last => Assert.Equal(new Vector2((int)x, (int)y), last));
    }

    [Fact]
    public void The_way_through_rough_ground_is_the_cheapest_there_is()
    {
        const int size = 7;
        var dice = new Random(5);
        for (var field = 0; field < 40; field++)
        {
            var ground = dice.GetItems([0, 1, 1, 3, 9], size * size); // 0 is a wall
            var jitter = dice.GetItems([0, 1], size * size); // an estimate that leaps makes closed cells improve
            int Cost(int x, int y) => x is < 0 or >= size || y is < 0 or >= size ? 0 : ground[x + y * size];
            // Beyond the edge Cost is 0, and the finder has to drop such cells before it asks for
            // an estimate: for (-1, 0) the index into jitter would be -1.
            var finder = FactoryAStar.createAStar(
                (_, to) => Cost(to.x, to.y), (goal, cell) => (goal.x - cell.x + goal.y - cell.y) * jitter[cell.x + cell.y * size],
                (_, to) => Cost(to.x, to.y), direct4: true);

            // Lowers the cost of entering each cell until it settles: a cheapest way has at most
            // 48 steps, so 49 rounds are enough. ToList lets the loop add cells while it walks.
            var best = new Dictionary<(int X, int Y), int> { [(0, 0)] = 0 };
            for (var round = 0; round < size * size; round++)
            {
                foreach (var ((x, y), cost) in best.ToList())
                {
                    (int X, int Y)[] around = [(x + 1, y), (x - 1, y), (x, y + 1), (x, y - 1)];
                    foreach (var next in around.Where(to => Cost(to.X, to.Y) > 0))
                        best[next] = Math.Min(best.GetValueOrDefault(next, int.MaxValue), cost + Cost(next.X, next.Y));
                }
            }

            var way = finder.Find(Vector2.Zero, new Vector2(size - 1), 1000);
            // A goal that is a wall or out of reach has no entry, so 0 is compared with the sum of
            // an empty way.
            Assert.Equal(best.GetValueOrDefault((size - 1, size - 1)), way.Sum(cell => Cost((int)cell.X, (int)cell.Y)));
        }
    }
}
