/*
 * Runs particles and frame sequences on a stage without a window and checks them by counts and
 * picture names. The tests share the three "fire" frames of the index in _test, while the template
 * test builds a stage of its own. Time passes only through Run and Step, so each expected count
 * follows from the rates set.
 */
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Tests.Graphics;

public sealed class EffectTests : IDisposable
{
    private readonly TestStage _test = new(("Pictures/index.txt", "fire/0 1 0 0 8 8\nfire/1 1 8 0 8 8\nfire/2 1 16 0 8 8\n"));

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Particles_come_fly_and_end()
    {
        var particles = _test.Add<Particles>();
        particles.Pictures = _test.Stage.Pictures.FindFrames("fire");
        (particles.Burst, particles.Rate, particles.Seconds, particles.Life) = (5, 20, 1, 0.5f);
        particles.Play();
        // One second of throwing plus the 0.5 that the last particle lives.
        Assert.Equal(1.5f, particles.Duration);

        _test.Stage.Run(seconds: 0.4f);
        // The burst of 5 and 0.4 * 20 = 8 more; nothing is older than 0.5 yet, so all still fly.
        Assert.InRange(particles.Count, 12, 13);

        _test.Stage.Run(seconds: 0.8f); // the throwing has ended, the last still fly
        // At 1.2 seconds only those born after 0.7 are left: 0.3 * 20 = 6, give or take one at the
        // edges.
        Assert.InRange(particles.Count, 5, 7);

        _test.Stage.Run(seconds: 0.35f);
        Assert.Equal(0, particles.Count);

        particles.Play();
        _test.Stage.Step();
        Assert.Equal(5, particles.Count);
        // Switching the object off drops the flying particles at once, without waiting for their
        // lives to end.
        particles.Object.Active = false;
        Assert.Equal(0, particles.Count);
        Assert.Empty(_test.Errors);
    }

    [Fact]
    public void Effects_are_authored_in_templates()
    {
        using var test = new TestStage(
            ("Pictures/index.txt", "fire/0 1 0 0 8 8\nfire/1 1 8 0 8 8\n"),
            ("Blaze.xml", """
                <Object>
                  <Particles Pictures="fire" Burst="3" Life="0.5,2" Size="0.3" SizeOverLife="1 0.5" Colors="#ffffff #ff000000"
                             Gravity="0,1" InWorld="true" />
                  <FrameSequence Pictures="fire" />
                  <Shape Kind="Sector" Angle="60" Fill="#ff000080" Pivot="0,0.5" />
                  <Trail Seconds="0.5" />
                </Object>
                """));

        var blaze = test.Stage.Content.Template("Blaze").Create(test.Stage);
        test.Stage.Run(seconds: 0.2f);

        var particles = blaze.Get<Particles>()!;
        // The shortest life is 0.5, so after 0.2 seconds the whole burst is there.
        Assert.Equal(3, particles.Count);
        Assert.Equal(["fire/0", "fire/1"], particles.Pictures.Select(picture => picture.Name));
        // The upper end of Life="0.5,2" counts.
        Assert.Equal(2, particles.Duration);
        Assert.Equal([Color.White, new Color(255, 0, 0, 0)], particles.Colors);
        Assert.Equal(ShapeKind.Sector, blaze.Get<Shape>()!.Kind);
        Assert.Empty(test.Errors);
    }

    [Fact]
    public void A_frame_sequence_shows_each_frame_and_tells_when_it_ends()
    {
        var sprite = _test.Add<Sprite>();
        var sequence = sprite.Object.Add<FrameSequence>();
        (sequence.Pictures, sequence.FramesPerSecond, sequence.Loop) = (_test.Stage.Pictures.FindFrames("fire"), 10, false);
        var ends = 0;
        sequence.Finished += () => ends++;
        sequence.Restart();

        var seen = new List<string>();
        // Three frames at 10 a second need 0.3 seconds; 30 steps go well past that, so a second
        // Finished would show.
        for (var i = 0; i < 30; i++)
        {
            if (seen.LastOrDefault() != sprite.Picture!.Name)
                seen.Add(sprite.Picture.Name);
            _test.Stage.Step();
        }

        Assert.Equal(["fire/0", "fire/1", "fire/2"], seen);
        Assert.Equal(1, ends);

        sequence.Object.Active = false;
        sequence.Object.Active = true; // taken from a pool again
        Assert.Equal("fire/0", sprite.Picture!.Name);
    }
}
