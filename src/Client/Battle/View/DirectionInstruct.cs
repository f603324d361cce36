using System.Numerics;
using Gloamfield.Client.Framework;

namespace Gloamfield.Client.Battle.View;

/// <summary>The arrow at the hero's feet: it keeps the last way that the stick pointed, which is where weapons aim.</summary>
public sealed class DirectionInstruct : GameComponent
{
    /// <summary>Not always of length 1.</summary>
    public Vector2 lastDir { get; private set; } = Vector2.UnitX;

    /// <summary>Degrees from the right, counter-clockwise.</summary>
    public float angle { get; private set; }

    protected override void OnUpdated(float seconds)
    {
        var stick = JoystickInstance.Instance?.StickDirection ?? Vector2.Zero;
        if (seconds == 0 || stick == Vector2.Zero)
            return;
        lastDir = stick;
        TF.Right = stick;
        angle = TF.Rotation;
    }
}
