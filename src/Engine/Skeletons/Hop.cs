using System.Numerics;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Skeletons;

/// <summary>
/// A picture that hops along as hordes do, its pivot being its foot. How it stands follows from the clock when it is drawn: a
/// thousand of them cost no step of the game anything.
/// </summary>
public sealed class Hop : Sprite
{
    private const float UsualPace = 2.4f;
    private const float Squash = 0.06f;
    private const float Lean = 7 * (MathF.PI / 180);
    private const float FlashSeconds = 0.08f;
    private const float HitFlash = 0.75f; // one still sees who was hit
    private const float KnockSeconds = 0.12f;
    private const float KnockWay = 0.044f; // 6 pixels of the look
    private const float GoldenRatio = 0.618034f; // neighbours in any count are well out of step

    private double _seenAt;
    private float? _hops; // since the start, with the share of the current one
    private double _hitAt = double.NegativeInfinity;
    private Vector2 _knock;
    private bool _isLit;

    /// <summary>Hops a second. At 0 it ends its hop and stands.</summary>
    public float Pace { get; set; } = UsualPace;

    /// <summary>How high it hops, in units.</summary>
    public float Height { get; set; } = 0.07f;

    /// <summary>Lights up white and gives way for a moment.</summary>
    /// <param name="way">Where the blow drives it.</param>
    public void Hit(Vector2 way)
    {
        _knock = way == Vector2.Zero ? way : Vector2.Normalize(way) * KnockWay;
        _hitAt = Stage.Clock.GameTime;
        _isLit = true;
        Flash = HitFlash;
    }

    public override void Draw(Batch batch)
    {
        if (_isLit && Stage.Clock.GameTime - _hitAt >= FlashSeconds)
        {
            _isLit = false;
            Flash = 0;
        }

        Draw(batch, Stance() * Transform.World);
    }

    /// <summary>How it stands now, within its object's place.</summary>
    internal Matrix3x2 Stance()
    {
        var now = Stage.Clock.GameTime;
        var hops = _hops is { } before ? GoOn(before, (float)(now - _seenAt)) : SceneryIndex * GoldenRatio % 1;
        (_hops, _seenAt) = (hops, now);

        var (sin, cos) = MathF.SinCos(hops * MathF.PI);
        var stretch = Squash * (sin * sin - cos * cos); // flat on the ground, long at the top
        var knock = _knock * MathF.Max(0, 1 - (float)(now - _hitAt) / KnockSeconds);
        return Matrix3x2.CreateScale(1 - stretch, 1 + stretch)
            * Matrix3x2.CreateRotation(Lean * sin) // to one side, then to the other
            * Matrix3x2.CreateTranslation(knock + new Vector2(0, Height * MathF.Abs(sin)));
    }

    private float GoOn(float hops, float seconds) =>
        Pace > 0 ? (hops + seconds * Pace) % 2 : MathF.Min(hops + seconds * UsualPace, MathF.Ceiling(hops));
}
