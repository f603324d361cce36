/*
 * Polls the window once a frame and passes what it finds to InputState, which shows it to the game
 * only as its steps advance. Read takes mouse, keys and gamepad in turn, then compares focus with
 * the frame before. Keys come from a queue of presses, while their releases are found by polling
 * those in _held. Gamepad buttons are reported afresh each frame, because Switch ignores a report
 * that changes nothing.
 */
using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Gloamfield.Engine.Input;

/// <summary>Reports to the stage what the player does in the window.</summary>
internal sealed class WindowInput
{
    private const int Gamepad = 0;

    private static readonly (GamepadButton Ours, Raylib_cs.GamepadButton Theirs)[] Buttons =
    [
        (GamepadButton.South, Raylib_cs.GamepadButton.RightFaceDown),
        (GamepadButton.East, Raylib_cs.GamepadButton.RightFaceRight),
        (GamepadButton.West, Raylib_cs.GamepadButton.RightFaceLeft),
        (GamepadButton.North, Raylib_cs.GamepadButton.RightFaceUp),
        (GamepadButton.LeftShoulder, Raylib_cs.GamepadButton.LeftTrigger1),
        (GamepadButton.RightShoulder, Raylib_cs.GamepadButton.RightTrigger1),
        (GamepadButton.Back, Raylib_cs.GamepadButton.MiddleLeft),
        (GamepadButton.Start, Raylib_cs.GamepadButton.MiddleRight),
        (GamepadButton.Up, Raylib_cs.GamepadButton.LeftFaceUp),
        (GamepadButton.Right, Raylib_cs.GamepadButton.LeftFaceRight),
        (GamepadButton.Down, Raylib_cs.GamepadButton.LeftFaceDown),
        (GamepadButton.Left, Raylib_cs.GamepadButton.LeftFaceLeft),
    ];

    private readonly InputState _input;
    private readonly MouseWatch _button;
    /// <summary>
    /// Keys reported as pressed whose release is still to be reported. A duplicate does no harm,
    /// since Switch ignores the second release.
    /// </summary>
    private readonly List<Key> _held = [];
    private bool _hadGamepad;
    private bool _hadFocus;

    public WindowInput(InputState input)
    {
        _input = input;
        _button = new MouseWatch(input.Mouse);
        _input.Clipboard = new WindowClipboard();
        Raylib.SetExitKey(KeyboardKey.Null); // Escape belongs to the game
    }

    /// <summary>To be called once a frame, before the steps.</summary>
    /// <param name="centre">The middle of the field in the window's pixels.</param>
    /// <param name="pixelsPerUnit">How large a canvas unit is in the window.</param>
    public void Read(Vector2 centre, float pixelsPerUnit)
    {
        ReadMouse(centre, pixelsPerUnit);
        ReadKeys();
        ReadGamepad();
        var hasFocus = Raylib.IsWindowFocused() && !Raylib.IsWindowMinimized();
        // Only the change from focused to unfocused counts, so a window that starts without focus
        // reports no leaving.
        if (_hadFocus && !hasFocus)
            _input.Leave();
        _hadFocus = hasFocus;
    }

    private void ReadMouse(Vector2 centre, float pixelsPerUnit)
    {
        // Window pixels grow downwards, canvas units upwards. With the centre at (640, 360) and 2
        // pixels per unit, a mouse at (700, 300) gives (30, -30), which is reported as (30, 30).
        var place = (Raylib.GetMousePosition() - centre) / pixelsPerUnit;
        _input.Mouse.MoveTo(new Vector2(place.X, -place.Y));
        _button.Read();
        _input.TurnWheel(Raylib.GetMouseWheelMoveV());
    }

    private void ReadKeys()
    {
        // The queue also knows the keys that went down and up again since the last frame.
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            if (!Enum.IsDefined((Key)key))
                continue;
            _input.Press((Key)key);
            _held.Add((Key)key);
        }

        // Runs after the queue is emptied, so a key tapped between frames gets its press and then
        // its release, which Switch spreads over two steps. Going backwards keeps RemoveAt from
        // shifting entries not yet visited.
        for (var i = _held.Count - 1; i >= 0; i--)
        {
            if (Raylib.IsKeyDown((KeyboardKey)_held[i]))
                continue;
            _input.Release(_held[i]);
            _held.RemoveAt(i);
        }

        // One code point takes up to two UTF-16 units. The buffer can be reused because Type
        // copies the text.
        Span<char> units = stackalloc char[2];
        for (var typed = Raylib.GetCharPressed(); typed != 0; typed = Raylib.GetCharPressed())
        {
            if (Rune.TryCreate(typed, out var rune))
                _input.Type(units[..rune.EncodeToUtf16(units)]);
        }
    }

    private void ReadGamepad()
    {
        var isThere = Raylib.IsGamepadAvailable(Gamepad);
        // After an unplugging, one more pass centres the sticks and releases the buttons; later
        // frames stop here.
        if (!isThere && !_hadGamepad)
            return;
        _hadGamepad = isThere; // one that was just pulled out still lets go of everything
        _input.Gamepad.MoveSticks(
            isThere ? new Vector2(Axis(GamepadAxis.LeftX), -Axis(GamepadAxis.LeftY)) : Vector2.Zero,
            isThere ? new Vector2(Axis(GamepadAxis.RightX), -Axis(GamepadAxis.RightY)) : Vector2.Zero);
        foreach (var (ours, theirs) in Buttons)
        {
            if (isThere && Raylib.IsGamepadButtonDown(Gamepad, theirs))
                _input.Gamepad.Press(ours);
            else
                _input.Gamepad.Release(ours);
        }
    }

    private static float Axis(GamepadAxis axis) => Raylib.GetGamepadAxisMovement(Gamepad, axis);

    private sealed class WindowClipboard : Clipboard
    {
        public override string Text
        {
            get => Raylib.GetClipboardText_();
            set => Raylib.SetClipboardText(value);
        }
    }
}
