/*
 * Feeds made-up times to Pace, which answers how many steps of a sixtieth of a second are due. No
 * real clock is read, so the results repeat exactly. Each test starts a new Pace, because it
 * remembers earlier calls.
 */
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Tests.Graphics;

public sealed class PaceTests
{
    [Theory]
    [InlineData(1 / 60.0, 600, 1)]
    [InlineData(1 / 144.0, 600, 1)] // a fast screen shows no more than there is
    [InlineData(1 / 25.0, 600, 3)] // a slow one drops pictures, not steps
    public void The_game_keeps_up_with_real_time(double frame, int steps, int mostAtOnce)
    {
        var pace = new Pace();
        var total = 0;
        // Half a frame is taken off the end so that rounding in the sum can't add a frame.
        for (var now = 100.0; now < 110 - frame / 2; now += frame)
        {
            var due = pace.Take(now);
            Assert.InRange(due, 0, mostAtOnce);
            total += due;
        }

        Assert.InRange(total, steps - 2, steps + 2);
    }

    [Fact]
    public void A_screen_that_is_now_early_now_late_gets_one_step_each_time()
    {
        var pace = new Pace();
        for (var i = 0; i < 300; i++)
            Assert.Equal(1, pace.Take(i / 60.0 + (i % 3 - 1) * 0.0009));
    }

    [Fact]
    public void A_lower_frame_rate_shows_fewer_pictures_of_as_many_steps()
    {
        var pace = new Pace();

        var taken = Enumerable.Range(0, 10_000).Select(milliseconds => pace.Take(milliseconds / 1000.0, frameRate: 45)).ToList();

        // Ten seconds hold 45 * 10 = 450 pictures, but still 600 steps.
        Assert.InRange(taken.Count(static steps => steps > 0), 448, 452);
        Assert.InRange(taken.Sum(), 598, 602);
    }

    [Fact]
    public void A_long_stall_is_forgotten()
    {
        var pace = new Pace();
        pace.Take(0);

        // A minute would owe 3600 steps; what exceeds the limit is dropped, so nothing is due a
        // millisecond later.
        Assert.InRange(pace.Take(60), 1, 12);
        Assert.Equal(0, pace.Take(60.001));
        Assert.Equal(1, pace.Take(60.017));
    }
}
