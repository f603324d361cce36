namespace Gloamfield.Engine.Motion;

/// <summary>How a movement spreads over its time. In: slow at first; out: slow at the end.</summary>
public enum Ease : byte
{
    OutQuad, // first, so that it is what nobody has to ask for
    Linear,
    InQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InSine, OutSine, InOutSine,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,

    /// <summary>Jumps at the end: for what has no way between two values.</summary>
    Hold,

    /// <summary>Out in a third of the time and back in the rest.</summary>
    Punch,
}

public static class Eases
{
    private const float Overshoot = 1.70158f; // a tenth beyond the end

    /// <summary>The share of the way after a share of the time, both from 0 to 1.</summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.InQuad => t * t,
        Ease.OutQuad => 1 - (1 - t) * (1 - t),
        Ease.InOutQuad => Both(Ease.InQuad, t),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => Mirror(Ease.InCubic, t),
        Ease.InOutCubic => Both(Ease.InCubic, t),
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
        Ease.InCirc => 1 - MathF.Sqrt(1 - t * t),
        Ease.OutCirc => Mirror(Ease.InCirc, t),
        Ease.InOutCirc => Both(Ease.InCirc, t),
        Ease.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
        Ease.OutBack => Mirror(Ease.InBack, t),
        Ease.InOutBack => Both(Ease.InBack, t),
        Ease.InElastic => Mirror(Ease.OutElastic, t),
        Ease.OutElastic => t is 0 or 1 ? t : MathF.Pow(2, -10 * t) * MathF.Sin((t - 0.075f) * (2 * MathF.PI / 0.3f)) + 1,
        Ease.InOutElastic => Both(Ease.InElastic, t),
        Ease.InBounce => Mirror(Ease.OutBounce, t),
        Ease.OutBounce => Bounce(t),
        Ease.InOutBounce => Both(Ease.InBounce, t),
        Ease.Hold => t < 1 ? 0 : 1,
        Ease.Punch => t < 1f / 3 ? Ease.OutQuad.At(t * 3) : 1 - Ease.OutQuad.At((t * 3 - 1) / 2),
        _ => throw new ArgumentOutOfRangeException(nameof(ease), ease, "no such ease"),
    };

    private static float Mirror(Ease ease, float t) => 1 - ease.At(1 - t);

    /// <summary>The way in over the first half, mirrored over the second.</summary>
    private static float Both(Ease into, float t) => t < 0.5f ? into.At(t * 2) / 2 : 1 - into.At(2 - t * 2) / 2;

    /// <summary>Four parabolas, each a quarter as high as the one before.</summary>
    private static float Bounce(float t)
    {
        const float steepness = 7.5625f;
        const float width = 2.75f;
        var (middle, floor) = t switch
        {
            < 1 / width => (0f, 0f),
            < 2 / width => (1.5f / width, 0.75f),
            < 2.5f / width => (2.25f / width, 0.9375f),
            _ => (2.625f / width, 0.984375f),
        };
        t -= middle;
        return steepness * t * t + floor;
    }
}
