/*
 * Checks the random helpers by drawing many times and testing what must hold whatever comes:
 * bounds, distinct entries and rough proportions. Only the test of weights leaves a result to
 * chance, and its limits are wide to allow for that.
 */
namespace Gloamfield.Client.Tests.Util;

public sealed class RandomTests : IDisposable
{
    private const int Draws = 2000;

    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void Whole_numbers_leave_out_the_upper_bound_and_decimals_stay_between_both()
    {
        // With 2000 draws, it is practically impossible that one of three equally likely numbers
        // stays out.
        var whole = Enumerable.Range(0, Draws).Select(_ => Utils.RandomInt(3, 6)).Distinct().Order();

        Assert.Equal([3, 4, 5], whole);
        // Equal bounds give that number, although the upper one is otherwise left out.
        Assert.Equal(7, Utils.RandomInt(7, 7));
        Assert.All(Enumerable.Range(0, Draws), _ => Assert.InRange(Utils.RandomFloat(-1, 2), -1, 2));
        Assert.DoesNotContain(true, Enumerable.Range(0, Draws).Select(_ => Utils.Probability(0, 100)));
        Assert.DoesNotContain(false, Enumerable.Range(0, Draws).Select(_ => Utils.Probability(100, 100)));
    }

    [Fact]
    public void Weights_decide_how_often_an_index_comes()
    {
        var counts = new int[3];
        for (var i = 0; i < Draws; i++)
            counts[Utils.RandomWeight([1, 0, 3])]++;

        Assert.Equal(0, counts[1]);
        // Weights 1 and 3 bring about 500 and 1500 of the 2000 draws, a ratio near 3.
        Assert.InRange(counts[2] / (double)counts[0], 2.5, 3.6);
    }

    /// <summary>
    /// Without a positive weight the result is the number of weights, 0 or 2 here, which is no
    /// valid index.
    /// </summary>
    [Theory]
    [InlineData(new int[0], 0)]
    [InlineData(new[] { 0, 0 }, 2)] // nothing to choose: callers must ask
    [InlineData(new[] { 5 }, 0)]
    public void Without_a_choice_the_answer_is_known(int[] weights, int expected) =>
        Assert.Equal(expected, Utils.RandomWeight([.. weights]));

    [Fact]
    public void A_draw_without_repetition_takes_each_entry_once()
    {
        // Asking for five of two gives both, in any order, hence the sorting.
        Assert.Equal(["a", "b"], Utils.NoRepeatRandom(5, ["a", "b"]).Order());
        Assert.Single(Utils.NoRepeatRandom(1, ["a", "b"]));
        Assert.Equal(0, Utils.RandomList(new List<int>()));
    }

    [Fact]
    public void Places_lie_where_they_were_asked_for()
    {
        var center = new Vector2(10, -4);
        for (var i = 0; i < Draws; i++)
        {
            Assert.InRange(Utils.RandomPosInRange(maxRange: 5, minRange: 2).Length(), 1.999f, 5.001f);
            Assert.InRange((Utils.RandomCirclePos(3, center) - center).Length(), 0, 3.001f);
            // The sizes reach from the centre to each side, so the places span 4 by 12. The small
            // margins absorb float rounding.
            var inRectangle = Vector2.Abs(Utils.RandomRectPos(2, 6, center) - center);
            Assert.True(inRectangle is { X: <= 2.001f, Y: <= 6.001f });
        }
    }
}
