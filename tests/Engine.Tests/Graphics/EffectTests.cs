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
        Assert.Equal(1.5f, particles.Duration);

        _test.Stage.Run(seconds: 0.4f);
        Assert.InRange(particles.Count, 12, 13);

        _test.Stage.Run(seconds: 0.8f); // the throwing has ended, the last still fly
        Assert.InRange(particles.Count, 5, 7);

        _test.Stage.Run(seconds: 0.35f);
        Assert.Equal(0, particles.Count);

        particles.Play();
        _test.Stage.Step();
        Assert.Equal(5, particles.Count);
        particles.Object.Active = false;
        Assert.Equal(0, particles.Count);
        Assert.Empty(_test.Errors);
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
