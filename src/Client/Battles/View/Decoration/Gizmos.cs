using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Battles.View.Decoration;

/// <summary>What has marks that only whoever lays out a scene needs to see.</summary>
public interface IGizmos
{
    void OnDrawGizmos(Gizmos gizmos);
}

/// <summary>
/// Shows the marks of all on and below its object. Put it into a template while laying out a path, and take it out again.
/// </summary>
public sealed class Gizmos : Drawable
{
    public const float MarkRadius = 0.3f;

    private const int Corners = 12;

    private readonly List<IGizmos> _marked = [];
    private readonly Line _pen = new() { Width = 0.04f };
    private Batch? _batch;

    public Gizmos() => SortingLayer = "Front";

    public void DrawLine(Vector2 from, Vector2 to, Color color)
    {
        (_pen.Start, _pen.End, _pen.Tint) = (from, to, color);
        _pen.Draw(_batch!);
    }

    public void DrawSphere(Vector2 center, float radius, Color color)
    {
        for (var i = 0; i < Corners; i++)
            DrawLine(center + Corner(i) * radius, center + Corner(i + 1) * radius, color);
    }

    public override void Draw(Batch batch)
    {
        _batch = batch;
        foreach (var marked in _marked)
            marked.OnDrawGizmos(this);
    }

    protected override void OnStarted() => Object.GetAllBelow(_marked);

    private static Vector2 Corner(int number) => Transform.Direction(number * 360f / Corners);
}
