using System.Numerics;

namespace Gloamfield.Engine.Input;

/// <summary>
/// What the player does, as it stands in this step. A window reports it, or a test plays it; either way the game sees it from the
/// next step on.
/// </summary>
public sealed class InputState
{
    private const int KeyCount = 350;
    private const int PointerCount = 11; // the mouse and ten fingers
    private const int RepeatDelay = 27; // steps that a key is held before it repeats
    private const int RepeatInterval = 2;

    private readonly Switch[] _keys = new Switch[KeyCount];
    private readonly Pointer[] _pointers = new Pointer[PointerCount];
    private Typing _typed = new();
    private Typing _reportedTyping = new();
    private Vector2 _reportedWheel;
    private bool _reportedLeaving;
    private Key _repeating;
    private int _repeatIn;

    public InputState()
    {
        for (var i = 0; i < PointerCount; i++)
            _pointers[i] = new Pointer(i);
    }

    /// <summary>The mouse, then the fingers.</summary>
    public IReadOnlyList<Pointer> Pointers => _pointers;

    public Pointer Mouse => _pointers[0];

    /// <summary>Notches that the wheel was turned in this step: y up is away from the player.</summary>
    public Vector2 Wheel { get; private set; }

    public Gamepad Gamepad { get; } = new();

    /// <summary>The player holds or turns something in this step. Where the mouse is doesn't count.</summary>
    public bool IsInUse { get; private set; }

    /// <summary>The player went to another window in this step, or put this one away.</summary>
    public bool HasLeft { get; private set; }

    /// <summary>What was written in this step, with all that layouts and input methods make of the keys.</summary>
    public ReadOnlySpan<char> TypedText => _typed.Text;

    public Clipboard Clipboard { get; set; } = new();

    public bool IsHeld(Key key) => _keys[(int)key].IsHeld;

    public bool WasPressed(Key key) => _keys[(int)key].WasPressed;

    public bool WasReleased(Key key) => _keys[(int)key].WasReleased;

    /// <summary>Pressed in this step, or held so long that it repeats.</summary>
    public bool WasStruck(Key key) => WasPressed(key) || key == _repeating && _repeatIn == 0 && IsHeld(key);

    public bool IsShiftHeld => IsHeld(Key.LeftShift) || IsHeld(Key.RightShift);

    /// <summary>Control, or Command on a Mac.</summary>
    public bool IsCommandHeld => IsHeld(Key.LeftControl) || IsHeld(Key.RightControl) || IsHeld(Key.LeftSuper) || IsHeld(Key.RightSuper);

    // What the window, or a test in its place, reports. Pointers and gamepad have their own.

    public void Press(Key key) => _keys[(int)key].Report(isDown: true);

    public void Release(Key key) => _keys[(int)key].Report(isDown: false);

    public void Type(ReadOnlySpan<char> text) => _reportedTyping.Add(text);

    public void Leave() => _reportedLeaving = true;

    public void TurnWheel(Vector2 notches) => _reportedWheel += notches;

    /// <summary>Makes what was reported the state of the new step.</summary>
    internal void Advance()
    {
        if (_repeatIn-- == 0)
            _repeatIn = RepeatInterval - 1;
        (Wheel, _reportedWheel) = (_reportedWheel, Vector2.Zero);
        IsInUse = Wheel != Vector2.Zero;
        for (var i = 0; i < KeyCount; i++)
        {
            _keys[i].Advance();
            IsInUse |= _keys[i].IsHeld;
            if (_keys[i].WasPressed)
                (_repeating, _repeatIn) = ((Key)i, RepeatDelay);
        }

        foreach (var pointer in _pointers)
        {
            pointer.Advance();
            IsInUse |= pointer.IsHeld;
        }

        Gamepad.Advance();
        IsInUse |= Gamepad.IsInUse;
        (HasLeft, _reportedLeaving) = (_reportedLeaving, false);
        (_typed, _reportedTyping) = (_reportedTyping, _typed);
        _reportedTyping.Clear();
    }

    private sealed class Typing
    {
        private char[] _text = new char[64];
        private int _length;

        public ReadOnlySpan<char> Text => _text.AsSpan(0, _length);

        public void Add(ReadOnlySpan<char> text)
        {
            if (_length + text.Length > _text.Length)
                Array.Resize(ref _text, (_length + text.Length) * 2);
            text.CopyTo(_text.AsSpan(_length));
            _length += text.Length;
        }

        public void Clear() => _length = 0;
    }
}
