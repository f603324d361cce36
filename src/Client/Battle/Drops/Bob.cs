using System.Numerics;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Battle.Drops;

/// <summary>A picture that floats up and down. Where it is follows from the clock when it is drawn: a thousand of them cost no step anything.</summary>
public sealed class Bob : Sprite
{
    private const float Height = 0.03f;
    private const float Pace = 4; // radians a second

    private static int _count;

    private readonly float _phase = ++_count; // neighbours are out of step

    public override void Draw(Batch batch)
    {
        var lift = Height * MathF.Sin((float)(Stage.Clock.GameTime % (2 * MathF.PI)) * Pace + _phase);
        Draw(batch, Transform.World * Matrix3x2.CreateTranslation(0, lift));
    }
}
