using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Battles.View.Stick;

/// <summary>The drop itself: a picture on a net of points, of which the finger pulls the tip while the others follow a little.</summary>
public sealed class SlimeController : Image
{
    /// <summary>Half its width at rest.</summary>
    public const float SlimeSize = 64;

    private const int Side = 9; // points
    private const int Middle = Side / 2;
    private const float ShownAlpha = 150 / 255f;
    private const float MinScale = 0.78f;
    private const float MaxScale = 1.33f;
    private const float RelaxesFasterBy = 0.075f; // in each physics step

    private readonly Vector2[] _points = [.. Enumerable.Range(0, Side * Side).Select(RestOf)];
    private float _relaxing;
    private Tween _scale;
    private Tween _color;

    /// <summary>To which height its tip is pulled; zero lets it go.</summary>
    public Vector2 TargetVector { get; set; }

    public Vector2 PointAt(int row, int column) => _points[row * Side + column];

    public void SetVisible(bool visible)
    {
        _color.Kill();
        Alpha = visible ? ShownAlpha : 0;
    }

    /// <summary>It lands: squashed for a moment, then bouncing back.</summary>
    public void FadeInAnim()
    {
        SetVisible(true);
        Resize(1, MinScale, 0.09f, Ease.OutQuad);
        _scale.OnDone(this, static drop => drop.Resize(MinScale, 1, 0.51f, Ease.OutElastic));
    }

    public void FadeOutAnim()
    {
        _color.Kill();
        _color = Stage.Tweens.Value(this, Alpha, 0, 0.3f, static (drop, alpha) => drop.Alpha = alpha)
            .Ease(Ease.Linear).Delay(0.2f).InRealTime().OwnedBy(this);
    }

    /// <summary>It wobbles, with six lobes.</summary>
    public void CrushAnim()
    {
        var (height, phase) = (Utils.RandomFloat(8, 12), Utils.RandomFloat(0, MathF.Tau));
        Bulge(angle => height * MathF.Sin(phase + 6 * angle));
        Resize(MaxScale, 1, 0.5f, Ease.OutElastic);
    }

    /// <summary>It ripples at its upper right, as a button would that is pressed there.</summary>
    public void ButtonAnim(float rate)
    {
        _scale.Kill();
        Bulge(angle => angle is >= -MathF.PI / 4 and <= 3 * MathF.PI / 4 ? rate * (MathF.Sin(45 + 4 * angle) + 1) / 4 : 0);
    }

    /// <summary>It snaps from one place to another.</summary>
    public void OnFadeOutAnim(Vector2 from, Vector2 to) => Stage.Tweens
        .Value(0, 1, 0.4f, share => ((UiRect)Transform).Offset = Vector2.Lerp(from, to, share))
        .Ease(Ease.OutElastic).InRealTime().OwnedBy(this);

    public override void Draw(Batch batch)
    {
        if (Picture != null && Alpha > 0)
            batch.DrawNet(Picture, Transform.World, _points, Side, Paint.UpperLeft);
    }

    protected override void OnPhysicsStep(float seconds)
    {
        var isPulled = TargetVector.Y != 0;
        for (var i = 0; i < _points.Length; i++)
        {
            var fromTip = MathF.Max(1, new Vector2(i % Side - Middle, i / Side).Length());
            _points[i] = isPulled
                ? RestOf(i) + new Vector2(0, (TargetVector.Y - SlimeSize) / fromTip)
                : Vector2.Lerp(_points[i], RestOf(i), _relaxing);
        }

        _relaxing = MathF.Min(1, (isPulled ? 0 : _relaxing) + RelaxesFasterBy);
    }

    private static Vector2 RestOf(int point) => new Vector2(point % Side - Middle, Middle - point / Side) * (SlimeSize / Middle);

    /// <param name="outwards">How far the points at an angle, in radians, leave their places.</param>
    private void Bulge(Func<float, float> outwards)
    {
        _relaxing = 0;
        for (var i = 0; i < _points.Length; i++)
        {
            var angle = MathF.Atan2(_points[i].Y, _points[i].X);
            _points[i] = RestOf(i) + outwards(angle) * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        }
    }

    private void Resize(float from, float to, float seconds, Ease ease)
    {
        _scale.Kill();
        _scale = Stage.Tweens.Value(this, from, to, seconds, static (drop, size) => drop.Transform.LocalScale = new Vector2(size))
            .Ease(ease).InRealTime().OwnedBy(this);
    }
}
