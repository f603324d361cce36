namespace Gloamfield.Engine.Input;

/// <summary>
/// Something that can be held down: a key, a button, a finger. It changes at most once a step, so even the shortest press is
/// seen: down in one step, up in the next.
/// </summary>
public struct Switch
{
    private bool _isDown; // as last reported, perhaps ahead of what the game has seen
    private int _waiting; // reported changes that the game has not seen

    public bool IsHeld { get; private set; }

    /// <summary>Went down with this step.</summary>
    public bool WasPressed { get; private set; }

    /// <summary>Went up with this step.</summary>
    public bool WasReleased { get; private set; }

    internal void Report(bool isDown)
    {
        if (isDown == _isDown)
            return;
        _isDown = isDown;
        _waiting++;
    }

    internal void Advance()
    {
        WasPressed = WasReleased = false;
        if (_waiting == 0)
            return;
        _waiting--;
        IsHeld = !IsHeld;
        WasPressed = IsHeld;
        WasReleased = !IsHeld;
    }
}
