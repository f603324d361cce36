namespace Gloamfield.Client.Ui;

/// <summary>Keeps a picture alive: it swings around its place, stretches and leans. Each begins at a moment of its own.</summary>
public sealed class Sway : UiPart
{
    private Vector2 _rest;
    private float _phase;

    /// <summary>Of one swing there and back.</summary>
    public float Seconds { get; set; } = 2;

    /// <summary>How far it goes to either side.</summary>
    public Vector2 Way { get; set; }

    /// <summary>By what share it grows taller and thinner.</summary>
    public float Squash { get; set; }

    /// <summary>In degrees.</summary>
    public float Lean { get; set; }

    protected override void OnStarted()
    {
        _rest = Rect.Offset;
        _phase = Rect.Position.X + Rect.Position.Y;
    }

    protected override void OnUpdated(float seconds)
    {
        _phase = (_phase + Stage.Clock.RealDelta * MathF.Tau / Seconds) % MathF.Tau;
        var (swing, stretch) = (MathF.Sin(_phase), Squash * MathF.Cos(2 * _phase));
        Rect.Offset = _rest + Way * swing;
        Rect.LocalScale = new Vector2(1 - stretch, 1 + stretch);
        Rect.LocalRotation = Lean * swing;
    }
}
