using Gloamfield.Engine.Input;

namespace Gloamfield.Client.Battles.View;

/// <summary>Where the player sends the hero.</summary>
public sealed class JoystickInstance : ISingletonMono<JoystickInstance>
{
    private GameJoystick? _joystick;
    private Vector2 _keyboardDir;

    /// <summary>The stick on the screen, else what <see cref="SetKeyBoardDir"/> says, else the gamepad's stick, else the keys.</summary>
    public Vector2 StickDirection
    {
        get
        {
            if (_joystick is { IsWorking: true } stick && stick.Direction != Vector2.Zero)
                return stick.Direction;
            if (_keyboardDir != Vector2.Zero)
                return _keyboardDir;
            var pad = Stage.Input.Gamepad.LeftStick;
            return pad != Vector2.Zero ? pad : KeyDirection();
        }
    }

    /// <summary>The player has last used something else than the stick on the screen.</summary>
    public bool IsLedByKeys { get; private set; }

    /// <summary>Leads the hero in a player's place, until it is told (0, 0).</summary>
    public void SetKeyBoardDir(float x, float y) => _keyboardDir = new Vector2(x, y);

    /// <summary>The HUD has brought the stick for the screen.</summary>
    internal void Take(GameJoystick joystick) => _joystick = joystick;

    protected override void OnUpdated(float seconds)
    {
        if (StickDirection != Vector2.Zero)
            IsLedByKeys = _joystick?.Direction == Vector2.Zero;
    }

    private Vector2 KeyDirection() => new(
        Held(Key.Right, Key.D) - Held(Key.Left, Key.A),
        Held(Key.Up, Key.W) - Held(Key.Down, Key.S));

    private int Held(Key arrow, Key letter) => Stage.Input.IsHeld(arrow) || Stage.Input.IsHeld(letter) ? 1 : 0;
}
