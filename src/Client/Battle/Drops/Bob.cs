using System.Numerics;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Battle.Drops;

/// <summary>
/// A picture that hops out when it appears and then floats up and down. Where it is follows from the clock when it is drawn: a
/// thousand of them cost no step anything.
/// </summary>
public sealed class Bob : Sprite
{
    private const float Height = 0.03f;
    private const float Pace = 4; // radians a second
    private const float HopHeight = 0.45f;
    private const float HopSeconds = 0.3f;

    private static int _count;

    private readonly float _phase = ++_count; // neighbours are out of step
    private double _since;

    public override void Draw(Batch batch)
    {
        var now = Stage.Clock.GameTime;
        var hop = MathF.Min((float)(now - _since) / HopSeconds, 1);
        var lift = Height * MathF.Sin((float)(now % (2 * MathF.PI)) * Pace + _phase) + HopHeight * 4 * hop * (1 - hop);
        Draw(batch, Matrix3x2.CreateScale(MathF.Sqrt(hop)) * Transform.World * Matrix3x2.CreateTranslation(0, lift));
    }

    protected override void OnEnabled() => _since = Stage.Clock.GameTime;
}
