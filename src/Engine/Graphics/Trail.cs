using System.Numerics;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Engine.Graphics;

/// <summary>The band that something fast leaves behind, thinner and paler the longer ago it passed.</summary>
public sealed class Trail : Drawable
{
    private const int MostPoints = 64;
    private const float MinStep = 0.03f; // units: nearer points would only cost time
    private const float LongStep = 0.15f; // units: from there on a turn is rounded
    private const int Pieces = 4; // of a long step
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
        Span<RibbonPoint> ribbon = stackalloc RibbonPoint[MostPoints * Pieces + 1];
        var count = 0;
        for (var i = 0; i < _count; i++)
        {
            var (from, to) = (PointAt(i - 1), PointAt(i));
            var pieces = Vector2.DistanceSquared(from.Place, to.Place) > LongStep * LongStep ? Pieces : 1;
            for (var piece = 0; piece < pieces; piece++)
            {
                var share = (float)piece / pieces;
                var place = SmoothPath.Between(PointAt(i - 2).Place, from.Place, to.Place, PointAt(i + 1).Place, share);
                ribbon[count++] = Show(batch, place, float.Lerp(from.Age, to.Age, share));
            }
        }

        var (end, age) = PointAt(_count - 1);
        ribbon[count++] = Show(batch, end, age);
        Ribbon.Draw(batch, ribbon[..count], new Paint(Color.White) { Glow = Glow });
    }

    /// <summary>Before the newest point comes the object itself.</summary>
    private (Vector2 Place, float Age) PointAt(int index) => index < 0 ? (Transform.Position, 0) : _points[Math.Min(index, _count - 1)];

    private RibbonPoint Show(Batch batch, Vector2 place, float age)
    {
        var share = Math.Clamp(age / Seconds, 0, 1);
        var halfWidth = Width / 2 * batch.PixelsPerUnit * (1 - share);
        return new RibbonPoint(Vector2.Transform(place, batch.View), halfWidth, Color.Lerp(StartColor, EndColor, share));
    }
}
