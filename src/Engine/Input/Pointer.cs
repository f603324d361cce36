using System.Numerics;

namespace Gloamfield.Engine.Input;

/// <summary>The mouse with its main button, or one finger. Places are canvas units: the origin in the middle of the field, y up.</summary>
public sealed class Pointer
{
    private Switch _button;
    private Vector2 _reported;

    internal Pointer(int id) => Id = id;

    /// <summary>0 for the mouse.</summary>
    public int Id { get; }

    public Vector2 Position { get; private set; }

    /// <summary>The way since the step before.</summary>
    public Vector2 Movement { get; private set; }

    public bool IsHeld => _button.IsHeld;

    public bool WasPressed => _button.WasPressed;

    public bool WasReleased => _button.WasReleased;

    /// <summary>The mouse is always somewhere, a finger only while it touches.</summary>
    public bool IsPresent => Id == 0 || IsHeld || WasReleased;

    // What the window, or a test in its place, reports. The game sees it from the next step on.

    public void MoveTo(Vector2 position) => _reported = position;

    public void Press() => _button.Report(isDown: true);

    public void Release() => _button.Report(isDown: false);

    internal void Advance()
    {
        var wasPresent = IsPresent;
        _button.Advance();
        Movement = wasPresent ? _reported - Position : Vector2.Zero;
        Position = _reported;
    }
}
