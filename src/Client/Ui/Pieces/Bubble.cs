using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Ui;

/// <summary>A card that points at something. It follows it and stays on the screen, on the other side if need be.</summary>
public sealed class Bubble : UiPart
{
    private const float Distance = 20; // from what it points at
    private const float Corner = 44; // the tip keeps clear of the card's round corners
    private const float Outline = 4.5f; // the tip covers the card's own

    private static readonly Area Screen = Area.Around(Vector2.Zero, Field.CanvasSize).Grown(-14);

    public enum Place { Above, Below, Left, Right }

    public UiRect tip = null!;

    /// <summary>What it points at.</summary>
    public Transform? Target { get; set; }

    /// <summary>Where it stands, seen from what it points at.</summary>
    public Place Side { get; set; }

    /// <summary>Shows it, or moves it there. Fill it first.</summary>
    public void PointAt(Transform target)
    {
        Target = target;
        Object.Replay();
        Follow();
    }

    public void Hide() => Object.Active = false;

    protected override void OnLateUpdated(float seconds) => Follow();

    private void Follow()
    {
        if (Target?.Object is not { IsActiveInScene: true })
            return;
        Rect.Refresh();
        var target = Target is UiRect rect ? rect.WorldArea : Area.Around(Target.Position, Vector2.Zero);
        var way = Side switch
        {
            Place.Above => Vector2.UnitY,
            Place.Below => -Vector2.UnitY,
            Place.Left => -Vector2.UnitX,
            _ => Vector2.UnitX,
        };
        if (Overhang(target, way) > MathF.Max(0, Overhang(target, -way)))
            way = -way;

        var half = Rect.Size / 2;
        Rect.Position = Vector2.Min(Vector2.Max(MiddleBeside(target, way), Screen.Min + half), Screen.Max - half);
        var reach = Vector2.Max(Vector2.Zero, half - new Vector2(Corner));
        var along = Vector2.Clamp(target.Center - Rect.Position, -reach, reach) * (Vector2.One - Vector2.Abs(way));
        tip.Offset = along - way * (half - new Vector2(Outline));
        tip.LocalRotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        tip.Object.Get<Image>()!.Picture = Stage.Pictures.Find(way.Y > 0 ? "ui/pointer-lip" : "ui/pointer");
    }

    private Vector2 MiddleBeside(Area target, Vector2 way) => target.Center + way * ((target.Size + Rect.Size) / 2 + new Vector2(Distance));

    /// <summary>How far it would stand out of the screen on that side.</summary>
    private float Overhang(Area target, Vector2 way) => Vector2.Dot(MiddleBeside(target, way) + way * (Rect.Size - Screen.Size) / 2, way);
}
