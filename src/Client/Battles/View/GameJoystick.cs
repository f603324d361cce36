namespace Gloamfield.Client.Battles.View;

/// <summary>The stick that leads the hero. Players may hide it in the settings; it works all the same.</summary>
public sealed class GameJoystick : FloatingShowJoystick
{
    private const float RestingAlpha = 0.4f; // there, but not in the way
    private const float FadeSpeed = 6; // of the whole range a second

    /// <summary>The arrow at the rim.</summary>
    public SceneObject RotaionRoot = null!;

    public FadeGroup canvasGroup = null!;

    private bool _isShown;

    protected override void OnWoken()
    {
        base.OnWoken();
        _isShown = ClientEntry.Global.VirtualJoystick;
        canvasGroup.Alpha = 0;
        RotaionRoot.Active = false;
        JoystickInstance.Instance?.Take(this);
    }

    protected override void OnUpdated(float seconds)
    {
        var wanted = !_isShown || !IsHeld && JoystickInstance.Instance is { IsLedByKeys: true } ? 0 : IsHeld ? 1 : RestingAlpha;
        handle.Object.Active = !IsHeld; // the drop is seen instead
        var way = FadeSpeed * Stage.Clock.RealDelta;
        canvasGroup.Alpha += Math.Clamp(wanted - canvasGroup.Alpha, -way, way);
    }

    protected override void HandleInput(Vector2 input)
    {
        base.HandleInput(input);
        RotaionRoot.Active = Direction != Vector2.Zero;
        if (RotaionRoot.Active)
            RotaionRoot.Transform.Rotation = float.RadiansToDegrees(-MathF.Atan2(Direction.X, Direction.Y));
    }
}
