namespace Gloamfield.Client.Battles.View;

/// <summary>Keeps the last way that the stick pointed, which is where weapons aim.</summary>
public sealed class DirectionInstruct : GameComponent
{
    /// <summary>Not always of length 1.</summary>
    public Vector2 lastDir { get; private set; } = Vector2.UnitX;

    /// <summary>Degrees from the right, counter-clockwise, from -90 to below 270.</summary>
    public float angle { get; private set; }

    protected override void OnUpdated(float seconds)
    {
        if (seconds == 0 || JoystickInstance.Instance is not { } joystick)
            return;
        if (joystick.StickDirection is var stick && stick != Vector2.Zero)
            lastDir = stick;
        angle = 90 - float.RadiansToDegrees(MathF.Atan2(lastDir.X, lastDir.Y));
        TF.LocalRotation = angle;
    }
}
