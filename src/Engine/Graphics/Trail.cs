using System.Numerics;

namespace Gloamfield.Engine.Graphics;

/// <summary>The band that something fast leaves behind, thinner and paler the longer ago it passed.</summary>
public sealed class Trail : Drawable
{
    private const int MostPoints = 64;
    private const float MinStep = 0.03f; // units: nearer points would only cost time
    private const float Jump = 3; // units in one step: nothing flies so fast, it was put elsewhere

    private readonly (Vector2 Place, float Age)[] _points = new (Vector2, float)[MostPoints]; // the newest first
    private int _count;

    /// <summary>How long it is seen.</summary>
    public float Seconds { get; set; } = 0.25f;

    public float Width { get; set; } = 0.3f;

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.Clear;

    /// <summary>How far it adds light instead of covering what lies below.</summary>
    public float Glow { get; set; }

    /// <summary>Forgets where its object has been, as after a jump to another place.</summary>
    public void Clear() => _count = 0;

    protected internal override void OnEnabled() => Clear();

    protected internal override void OnLateUpdated(float seconds)
    {
        for (var i = 0; i < _count; i++)
            _points[i].Age += seconds;
        while (_count > 0 && _points[_count - 1].Age > Seconds)
            _count--;

        var place = Transform.Position;
        if (_count > 0 && Vector2.DistanceSquared(place, _points[0].Place) > Jump * Jump)
            Clear();
        if (_count > 0 && Vector2.DistanceSquared(place, _points[0].Place) < MinStep * MinStep)
            return;
        if (_count == MostPoints)
            _count--;
        Array.Copy(_points, 0, _points, 1, _count);
        _points[0] = (place, 0);
        _count++;
    }

    public override void Draw(Batch batch)
    {
        Span<RibbonPoint> ribbon = stackalloc RibbonPoint[MostPoints + 1];
        var halfWidth = Width / 2 * batch.PixelsPerUnit;
        ribbon[0] = new RibbonPoint(Vector2.Transform(Transform.Position, batch.View), halfWidth, StartColor);
        for (var i = 0; i < _count; i++)
        {
            var age = Math.Clamp(_points[i].Age / Seconds, 0, 1);
            var place = Vector2.Transform(_points[i].Place, batch.View);
            ribbon[i + 1] = new RibbonPoint(place, halfWidth * (1 - age), Color.Lerp(StartColor, EndColor, age));
        }

        Ribbon.Draw(batch, ribbon[..(_count + 1)], new Paint(Color.White) { Glow = Glow });
    }
}
