using System.Numerics;

namespace Gloamfield.Engine.Input;

/// <summary>The buttons of a gamepad by their place, since their letters differ between makers.</summary>
public enum GamepadButton { South, East, West, North, LeftShoulder, RightShoulder, Back, Start, Up, Right, Down, Left }

/// <summary>The first gamepad, at rest when there is none.</summary>
public sealed class Gamepad
{
    private const float DeadZone = 0.2f; // worn sticks rest up to here

    private readonly Switch[] _buttons = new Switch[Enum.GetValues<GamepadButton>().Length];

    /// <summary>Length 0 to 1, y up.</summary>
    public Vector2 LeftStick { get; private set; }

    public Vector2 RightStick { get; private set; }

    /// <summary>A button is held or a stick leaves its rest.</summary>
    public bool IsInUse =>
        LeftStick != Vector2.Zero || RightStick != Vector2.Zero || Array.Exists(_buttons, static button => button.IsHeld);

    public bool IsHeld(GamepadButton button) => _buttons[(int)button].IsHeld;

    public bool WasPressed(GamepadButton button) => _buttons[(int)button].WasPressed;

    public bool WasReleased(GamepadButton button) => _buttons[(int)button].WasReleased;

    // What the window, or a test in its place, reports.

    public void MoveSticks(Vector2 left, Vector2 right)
    {
        LeftStick = Settle(left);
        RightStick = Settle(right);
    }

    public void Press(GamepadButton button) => _buttons[(int)button].Report(isDown: true);

    public void Release(GamepadButton button) => _buttons[(int)button].Report(isDown: false);

    internal void Advance()
    {
        foreach (ref var button in _buttons.AsSpan())
            button.Advance();
    }

    private static Vector2 Settle(Vector2 stick)
    {
        var length = stick.Length();
        return length <= DeadZone ? Vector2.Zero : stick / length * MathF.Min(1, (length - DeadZone) / (1 - DeadZone));
    }
}
