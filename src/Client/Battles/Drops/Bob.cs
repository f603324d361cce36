using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Battles.Drops;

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
    private const float FadedAlpha = 0.4f;
    private const float FadedSize = 0.6f;

    private static int _count;

    private readonly float _phase = ++_count; // neighbours are out of step
    private double _since;
    private float _ownAlpha;

    /// <summary>It is small and pale while a boss is fought: hundreds lie about then, and the eye must find the shots.</summary>
    public bool GivesWay { get; set; }

    public override void Draw(Batch batch)
    {
        var now = Stage.Clock.GameTime;
        var hop = MathF.Min((float)(now - _since) / HopSeconds, 1);
        var lift = Height * MathF.Sin((float)(now % (2 * MathF.PI)) * Pace + _phase) + HopHeight * 4 * hop * (1 - hop);
        var faded = GivesWay && Battle.IsValid() ? Battle.Instance.dropItemMng.GemsFaded : 0;
        Alpha = _ownAlpha * float.Lerp(1, FadedAlpha, faded);
        var size = MathF.Sqrt(hop) * float.Lerp(1, FadedSize, faded);
        Draw(batch, Matrix3x2.CreateScale(size) * Transform.World * Matrix3x2.CreateTranslation(0, lift));
    }

    protected override void OnWoken() => _ownAlpha = Alpha;

    protected override void OnEnabled() => _since = Stage.Clock.GameTime;
}
