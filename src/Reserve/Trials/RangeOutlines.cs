using Gloamfield.Client.Battles.View;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Reserve.Trials;

/// <summary>Paints the range of a blow beside its object, for whoever tunes one.</summary>
public abstract class RangeOutline : Component
{
    /// <summary>Who may stand within it.</summary>
    public SceneObject? attacked;

    private SceneObject? _outline;

    protected abstract string HitWord { get; }

    /// <summary>Shows the range, and says in the log whether he is hit; or hides it.</summary>
    public void Try(bool isShown)
    {
        if (!isShown)
        {
            _outline?.DestroyNow();
            _outline = null;
            return;
        }

        DrawOwn();
        if (attacked is { IsDestroyed: false } && HitsOwn(attacked.Transform))
            Stage.Log.Info(HitWord);
    }

    protected abstract void DrawOwn();

    protected abstract bool HitsOwn(Transform target);

    protected SceneObject Draw(Shape shape, Vector2 place, float rotation, Vector2 size)
    {
        Try(isShown: false);
        _outline = new SceneObject(Stage, GetType().Name);
        _outline.Add(shape);
        shape.Fill = new Color(255, 0, 0);
        (_outline.Transform.Position, _outline.Transform.Rotation, _outline.Transform.LocalScale) = (place, rotation, size);
        return _outline;
    }

    protected override void OnDestroyed() => Try(isShown: false);
}

/// <summary>A rectangle that begins at its object and runs to the left of it.</summary>
public sealed class DrawRectangDetect : RangeOutline
{
    protected override string HitWord => "攻击到 (hit)";

    /// <param name="bottomMiddle">Where it begins.</param>
    /// <param name="width">To either side.</param>
    public SceneObject ToDrawRectangleSolid(Transform t, Vector2 bottomMiddle, float length, float width) =>
        Draw(new Shape { Kind = ShapeKind.Rectangle, Pivot = new Vector2(1, 0.5f) }, bottomMiddle, t.Rotation, new(length, 2 * width));

    /// <param name="rightDistance">To either side.</param>
    public static bool RectAttackJubge(Transform attacker, Transform attacked, float forwardDistance, float rightDistance) =>
        RangeDetect.RectAttack(attacker.Position, attacker.Position - Transform.Direction(attacker.Rotation), attacked.Position,
            forwardDistance, 2 * rightDistance);

    protected override void DrawOwn() => ToDrawRectangleSolid(Transform, Transform.Position, 4, 2);

    protected override bool HitsOwn(Transform target) => RectAttackJubge(Transform, target, 4, 2);
}

/// <summary>A sector that opens upwards from its object.</summary>
public sealed class SectorDetect : RangeOutline
{
    protected override string HitWord => "受攻击了 (hit)";

    /// <param name="angle">The whole opening in degrees.</param>
    public SceneObject ToDrawSectorSolid(Transform t, Vector2 center, float angle, float radius) =>
        Draw(new Shape { Kind = ShapeKind.Sector, Angle = angle }, center, t.Rotation + 90, new Vector2(2 * radius));

    public static bool UmbrellaAttact(Transform attacker, Transform attacked, float angle, float radius) =>
        RangeDetect.SectorAttack(
            attacker.Position, attacker.Position + Transform.Direction(attacker.Rotation + 90), attacked.Position, radius, angle);

    protected override void DrawOwn() => ToDrawSectorSolid(Transform, Transform.Position, 60, 3);

    protected override bool HitsOwn(Transform target) => UmbrellaAttact(Transform, target, 60, 3);
}
