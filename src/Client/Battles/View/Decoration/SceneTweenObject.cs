namespace Gloamfield.Client.Battles.View.Decoration;

/// <summary>Sways a piece of scenery around its place, or slides it away from there again and again. It begins after a second.</summary>
public sealed class SceneTweenObject : ComponentBase
{
    private const float FullSwing = 2;

    public TweenType tweenType;
    public TweenDir Dir;

    /// <summary>Half swings in a second, or units for a slide.</summary>
    public float speed = 1;

    public float range = 1;

    private float _tweenValue;
    private Vector2? _originalPos;

    public enum TweenType { PingPong, Loop }

    public enum TweenDir { horizontal, vertical }

    protected override void CpnStart()
    {
        _tweenValue = tweenType == TweenType.Loop ? 0 : Utils.RandomFloat(0, FullSwing); // things of one kind sway out of step
        SchedulerTrigger(1, _ => _originalPos = Transform.LocalPosition);
    }

    protected override void OnLateUpdated(float seconds)
    {
        if (_originalPos is not { } home)
            return;
        _tweenValue += seconds * speed;
        var offset = tweenType == TweenType.Loop ? Slide() : Sway();
        Transform.LocalPosition = home + offset * (Dir == TweenDir.horizontal ? Vector2.UnitX : Vector2.UnitY);
    }

    private float Slide() => MathF.Abs(_tweenValue) > range ? _tweenValue = 0 : _tweenValue;

    private float Sway() => MathF.Sin((_tweenValue %= FullSwing) * MathF.PI) * range;
}
