using System.Numerics;
using System.Runtime.CompilerServices;

namespace Gloamfield.Engine.Physics;

/// <summary>
/// A circle, box or edge as it stands in the world. All of them lie in one flat array, 56 bytes each, so that thousands pass
/// through the processor's cache in a step.
/// </summary>
internal struct Shape
{
    private const float CircleMark = -1;

    public Vector2 Center;

    /// <summary>The own x axis, of length 1.</summary>
    public Vector2 Axis;

    /// <summary>Half the width and height along the own axes. An edge has no height; a circle has its radius here and a mark.</summary>
    public Vector2 Half;

    /// <summary>Half of the upright box around it, wider by what the shape may still be pushed in this step.</summary>
    public Vector2 Reach;

    /// <summary>The bit of its layer; 0 while the place in the array is free.</summary>
    public uint Layer;

    /// <summary>The bits of the layers that it meets.</summary>
    public uint Meets;

    /// <summary>The number of its body, or <see cref="BodyTable.Ground"/>.</summary>
    public int Body;

    /// <summary>The collider's number since it was last switched on; the edges of one chain share it.</summary>
    public uint Life;

    public TouchHooks Heard;
    public bool IsTrigger;

    /// <summary>Solid, on a dynamic body.</summary>
    public bool IsPushed;

    /// <summary>Moved out of its cells since the grid was filled.</summary>
    public bool IsStray;

    /// <summary>Where the grid lists it.</summary>
    public CellArea Cells;

    public readonly bool IsCircle => Half.Y < 0;

    /// <summary>No step moves it, it blocks nobody and nobody hears its touches but the other side: such as a thing to pick up.</summary>
    public readonly bool MayRest => IsTrigger && Body == BodyTable.Ground && (Heard & TouchHooks.OfTriggers) == 0;

    public void SetCircle(Vector2 center, float radius)
    {
        Center = center;
        Axis = Vector2.UnitX;
        Half = new Vector2(radius, CircleMark);
    }

    public void SetEdge(Vector2 from, Vector2 to)
    {
        var length = Vector2.Distance(from, to);
        Center = (from + to) / 2;
        Axis = length > 0 ? (to - from) / length : Vector2.UnitX;
        Half = new Vector2(length / 2, 0);
    }

    /// <param name="right">From the centre to the middle of the right side.</param>
    /// <param name="up">From the centre to the middle of the upper side.</param>
    public void SetBox(Vector2 center, Vector2 right, Vector2 up)
    {
        var width = right.Length();
        if (width == 0) // squeezed flat: what is left is an upright edge
        {
            SetEdge(center - up, center + up);
            return;
        }

        Center = center;
        Axis = right / width;
        Half = new Vector2(width, MathF.Abs(Axis.X * up.Y - Axis.Y * up.X)); // what a slanted parent shears becomes a box again
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Measure(float slack)
    {
        if (IsCircle)
        {
            Reach = new Vector2(Half.X + slack);
            return;
        }

        float x = MathF.Abs(Axis.X), y = MathF.Abs(Axis.Y);
        Reach = new Vector2(x * Half.X + y * Half.Y + slack, y * Half.X + x * Half.Y + slack);
    }
}
