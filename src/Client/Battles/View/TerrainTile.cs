namespace Gloamfield.Client.Battles.View;

/// <summary>One of the pieces from which <see cref="WorldScrolling"/> makes the ground.</summary>
public sealed class TerrainTile : Component
{
    // Its place among the pieces, counted from 0

    public int X;
    public int Y;

    protected override void OnStarted() => Object.GetAbove<WorldScrolling>()!.Add(Transform, X, Y);
}
