namespace Gloamfield.Client.Battles.View.Stick;

/// <summary>Shows the finger on the stick as a soft drop, which lands where the player presses and is pulled along from there.</summary>
public sealed class VirtualStick : ISingletonMono<VirtualStick>
{
    public PowerController powerController = null!;

    /// <summary>Units of the canvas to one of the drop.</summary>
    public float scaleFactor = 1;

    private Touch? _finger;

    /// <summary>Where the finger went down, in the drop's units.</summary>
    public Vector2 StickTexturePosition { get; private set; }

    /// <summary>From there to where it is now.</summary>
    public Vector2 StickDirection { get; private set; }

    public bool isPressing { get; private set; }

    public bool isVisible { get; private set; }

    public void SetVisible(bool visible) => powerController.SetVisible(isVisible = visible);

    /// <summary>A place on the canvas in the drop's units.</summary>
    public Vector2 CaleSreenPos(Vector2 position) => (position - Transform.Position) / scaleFactor;

    public void OnFingerDown(Vector2 place)
    {
        (StickTexturePosition, StickDirection, isPressing, isVisible) = (place, Vector2.Zero, true, true);
        powerController.StartController(place);
    }

    public void OnFingerMove(Vector2 place)
    {
        StickDirection = place - StickTexturePosition;
        powerController.MoveController(place);
    }

    public void OnFingerUp()
    {
        (_finger, StickDirection, isPressing) = (null, Vector2.Zero, false);
        SetVisible(false);
    }

    protected override void OnStarted()
    {
        Transform.LocalScale = new Vector2(scaleFactor);
        SetVisible(false);
        if (ClientEntry.Global.VirtualJoystick)
            Object.GetAbove<GameJoystick>()!.Touched += Follow; // it gets what nothing else on the screen has taken
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        OnFingerUp();
    }

    private void Follow(TouchEvent what, Touch touch)
    {
        var place = CaleSreenPos(touch.Position);
        if (what == TouchEvent.Press && _finger == null)
        {
            _finger = touch;
            OnFingerDown(place);
        }
        else if (what == TouchEvent.Hold && touch == _finger)
        {
            OnFingerMove(place);
        }
        else if (what == TouchEvent.Release && touch == _finger)
        {
            OnFingerUp();
        }
    }
}
