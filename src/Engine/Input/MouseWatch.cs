using Raylib_cs;

namespace Gloamfield.Engine.Input;

/// <summary>
/// Reports the mouse's main button, with the clicks that begin and end between two frames, as a tap on a touchpad does.
/// </summary>
/// <remarks>
/// The library keeps no queue of them, only the last state. But it keeps that twice, as a button and as a finger, and every real
/// event writes both. So after each look the button's copy is set to the opposite: when the two agree again, there was an event.
/// </remarks>
internal sealed class MouseWatch
{
    private const uint SetsButtonUp = 5; // the library's numbers for events that are played to it
    private const uint SetsButtonDown = 6;

    private readonly Pointer _mouse;
    private bool _isDown;

    public MouseWatch(Pointer mouse)
    {
        _mouse = mouse;
        Mark();
    }

    /// <summary>To be called once a frame.</summary>
    public void Read()
    {
        // Each of the two questions is answered with yes when either copy says so.
        bool isDown = Raylib.IsMouseButtonDown(MouseButton.Left);
        if (isDown == (bool)Raylib.IsMouseButtonUp(MouseButton.Left))
            return;

        if (isDown == _isDown)
            Report(!isDown); // it was there and back
        Report(isDown);
        Mark();
    }

    private void Report(bool isDown)
    {
        _isDown = isDown;
        if (isDown)
            _mouse.Press();
        else
            _mouse.Release();
    }

    private void Mark() => Raylib.PlayAutomationEvent(new AutomationEvent { Type = _isDown ? SetsButtonUp : SetsButtonDown });
}
