/*
 * Checks the hopping motion through the matrix that Stance returns: M31 and M32 are the shift
 * sideways and upwards, the other four numbers hold stretch and lean. Two hoppers on one stage are
 * sampled after each step and compared, and a blow is checked right after Hit and again once it
 * has faded.
 */
using System.Numerics;
using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Engine.Tests.Skeletons;

public sealed class HopTests : IDisposable
{
    private readonly TestStage _test = new();

    [Fact]
    public void Monsters_hop_out_of_step_and_come_down_to_stand()
    {
        var (one, two) = (_test.Add<Hop>(), _test.Add<Hop>());
        var heights = new List<float>();
        var differences = new List<float>();
        for (var i = 0; i < 120; i++)
        {
            _test.Stage.Step();
            var stance = one.Stance();
            heights.Add(stance.M32);
            differences.Add(MathF.Abs(stance.M32 - two.Stance().M32));
            // The length of the second row is the stretch in height, which may differ from 1 by
            // about 6 percent.
            Assert.InRange(new Vector2(stance.M21, stance.M22).Length(), 0.939f, 1.061f);
            Assert.InRange(MathF.Atan2(stance.M12, stance.M11) * 180 / MathF.PI, -7.01f, 7.01f);
        }

        Assert.InRange(heights.Min(), 0, 0.01f);
        Assert.InRange(heights.Max(), 0.06f, 0.071f);
        Assert.True(differences.Max() > 0.03f);

        // Pace 0 does not freeze it in the air; it gets half a second to land.
        one.Pace = 0;
        _test.Stage.Run(seconds: 0.5f);
        Assert.Equal(0, one.Stance().M32, 4);
    }

    [Fact]
    public void A_blow_knocks_it_aside_for_a_moment()
    {
        var hop = _test.Add<Hop>();
        hop.Pace = 0;
        hop.Hit(new Vector2(5, 0));
        Assert.Equal(0.044f, hop.Stance().M31);
        Assert.Equal(0.75f, hop.Flash, tolerance: 0.01f); // lit, and still to be recognised
        _test.Stage.Run(seconds: 0.2f);
        Assert.Equal(0, hop.Stance().M31);
    }

    public void Dispose() => _test.Dispose();
}
