/*
 * Checks step by step, in its constructor, what a window needs, and throws a NoScreenException
 * with advice at the first thing missing. Elsewhere than on Linux only the window library is
 * checked. On Linux the X display is opened as well, and that connection is held until Dispose
 * closes it.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Gloamfield.Engine.Graphics;

/// <summary>
/// Finds out whether a window can be opened, since trying in vain on Linux ends the process without a word. It is kept until the
/// window is there: a virtual screen starts anew when its last guest leaves.
/// </summary>
internal sealed class ScreenProbe : IDisposable
{
    private const string X11 = "libX11.so.6";
    private const string Help = "Start it on a desktop, or behind xvfb-run.";

    /// <summary>
    /// Stays 0 where no display was opened, which tells Dispose to leave X11 alone.
    /// </summary>
    private readonly nint _display;

    /// <exception cref="NoScreenException">It can't.</exception>
    public ScreenProbe()
    {
        if (!NativeLibrary.TryLoad(Raylib.NativeLibName, typeof(Raylib).Assembly, null, out _))
        {
            throw new NoScreenException($"{Raylib.NativeLibName}, the library for its window, is missing. "
                + $"There is one for x64 and for Macs; this is {RuntimeInformation.RuntimeIdentifier}.");
        }

        if (!OperatingSystem.IsLinux())
            return;
        // An empty value counts as not set.
        if (Environment.GetEnvironmentVariable("DISPLAY") is not { Length: > 0 } name)
            throw new NoScreenException($"There is no screen to open a window on: DISPLAY is not set. {Help}");
        // Must come before the first X call: without libX11 that would fail with a
        // DllNotFoundException instead of this advice.
        foreach (var library in (string[])[X11, "libGL.so.1"])
        {
            if (!NativeLibrary.TryLoad(library, out _))
                throw new NoScreenException($"This machine lacks {library}. On Debian and Ubuntu: sudo apt install libx11-6 libgl1");
        }

        _display = XOpenDisplay(name);
        if (_display == 0)
            throw new NoScreenException($"There is no screen to open a window on: nobody answers at DISPLAY={name}. {Help}");
        // Not 0 means that the display knows GLX, the extension that ties OpenGL to X windows; the
        // connection then stays open.
        if (XQueryExtension(_display, "GLX", out _, out _, out _) != 0)
            return;
        // A constructor that throws hands no object to its caller, so nobody else could close the
        // connection.
        Dispose();
        throw new NoScreenException(
            $"The screen at DISPLAY={name} can't draw with OpenGL. On Debian and Ubuntu: apt install libgl1-mesa-dri");
    }

    public void Dispose()
    {
        if (_display != 0)
            _ = XCloseDisplay(_display);
    }

    [DllImport(X11)]
    private static extern nint XOpenDisplay(string name);

    [DllImport(X11)]
    private static extern int XQueryExtension(nint display, string name, out int opcode, out int firstEvent, out int firstError);

    [DllImport(X11)]
    private static extern int XCloseDisplay(nint display);
}
