namespace Gloamfield.Reserve.Widgets;

/// <summary>Holds its object at a size, or lets it throb.</summary>
public sealed class ScaleObject : Component
{
    public bool Anim;
    public Vector2 ToScale = new(1.5f);
    public Vector2 originSize = Vector2.One;

    private float _t;

    public void SetScale(float size) => Transform.LocalScale = originSize = new Vector2(size);

    /// <summary>Undoes the scale of a parent.</summary>
    public void SetReverseScale(float size) => SetScale(1 / size);

    public void SetScaleTip(bool tip) => (Anim, _t) = (tip, 0);

    protected override void OnLateUpdated(float seconds)
    {
        _t = Anim ? (_t + Stage.Clock.RealDelta * 10) % MathF.Tau : 0;
        Transform.LocalScale = Anim ? Vector2.Lerp(Vector2.One, ToScale, MathF.Max(0, MathF.Sin(_t))) : originSize;
    }
}
