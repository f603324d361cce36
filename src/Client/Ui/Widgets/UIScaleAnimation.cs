namespace Gloamfield.Client.Ui;

/// <summary>Breathes, so that it is noticed.</summary>
public sealed class UIScaleAnimation : GameComponent
{
    private float _t;

    public float maxSize { get; set; } = 1.05f;

    public float minSize { get; set; } = 0.95f;

    /// <summary>Half breaths a second.</summary>
    public float speed { get; set; } = 1.5f;

    /// <summary>How far it has breathed in, from 0 to 1.</summary>
    public float Share => (1 - MathF.Cos(_t * MathF.PI)) / 2;

    protected override void OnUpdated(float seconds)
    {
        _t = (_t + Stage.Clock.RealDelta * speed) % 2;
        Transform.LocalScale = new Vector2(minSize + (maxSize - minSize) * Share);
    }
}
