using System.Runtime.InteropServices;

namespace Gloamfield.Client.Tests.Ui;

/// <summary>Moves the real pointer of the X screen, as a hand on the mouse would.</summary>
internal sealed class DesktopMouse : IDisposable
{
    private const string X11 = "libX11.so.6";
    private const string Test = "libXtst.so.6";

    private readonly nint _display = XOpenDisplay(null);

    /// <summary>The middle of the screen, where windows open without a desktop around them.</summary>
    public Vector2 Center => new(XDisplayWidth(_display, 0) / 2f, XDisplayHeight(_display, 0) / 2f);

    public void MoveTo(Vector2 place)
    {
        XTestFakeMotionEvent(_display, -1, (int)place.X, (int)place.Y, 0);
        XFlush(_display);
    }

    public void SetPressed(bool isPressed)
    {
        XTestFakeButtonEvent(_display, 1, isPressed ? 1 : 0, 0);
        XFlush(_display);
    }

    /// <summary>Down and up in one message, as from a touchpad.</summary>
    public void Tap()
    {
        XTestFakeButtonEvent(_display, 1, 1, 0);
        SetPressed(false);
    }

    public void Dispose() => XCloseDisplay(_display);

    [DllImport(X11)]
    private static extern nint XOpenDisplay(string? name);

    [DllImport(X11)]
    private static extern int XCloseDisplay(nint display);

    [DllImport(X11)]
    private static extern int XFlush(nint display);

    [DllImport(X11)]
    private static extern int XDisplayWidth(nint display, int screen);

    [DllImport(X11)]
    private static extern int XDisplayHeight(nint display, int screen);

    [DllImport(Test)]
    private static extern int XTestFakeMotionEvent(nint display, int screen, int x, int y, uint delay);

    [DllImport(Test)]
    private static extern int XTestFakeButtonEvent(nint display, uint button, int isPressed, uint delay);
}
