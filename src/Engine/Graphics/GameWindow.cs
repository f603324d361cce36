using System.Numerics;
using System.Runtime.InteropServices;
using Gloamfield.Engine.Input;
using Raylib_cs;
using SkiaSharp;

namespace Gloamfield.Engine.Graphics;

/// <summary>
/// The window in which a stage is played and seen. There can be one at a time. Its size is up to the player: the game keeps its
/// shape in the middle, and the rest shows the scenery's backdrop, or one colour.
/// </summary>
public sealed class GameWindow : IDisposable
{
    public const int Width = 540;
    public const int Height = 960;
    private const int TitleBar = 32; // how much of the desktop it takes where nothing is enlarged, in pixels
    private const int TaskBar = 48;
    private const int SizePatience = 20; // times 5 ms, for a desktop that gives windows the size that it likes

    private readonly Batch _batch;
    private readonly Color _surround;
    private volatile bool _isClosing;

    /// <param name="surround">The colour beside the game.</param>
    /// <param name="isHidden">For taking pictures only.</param>
    public GameWindow(string title, Color surround, bool isHidden = false)
    {
        using var probe = new ScreenProbe();
        _surround = surround;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // A window that stood still while it is minimised would never notice that the player has left.
        const ConfigFlags flags = ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow;
        Raylib.SetConfigFlags(flags | (isHidden ? ConfigFlags.HiddenWindow : 0));
        Raylib.InitWindow(Width, Height, title);
        if (!Raylib.IsWindowReady())
            throw new NoScreenException("The window could not be opened. The game needs OpenGL 3.3.");
        if (!isHidden)
        {
            Raylib.ClearWindowState(ConfigFlags.HiddenWindow); // the library gives a new window the flags of the one before
            FitDesktop();
        }

        _batch = new Batch();
    }

    /// <summary>Raised once, when the game is about to end, whoever asked for it.</summary>
    public event Action? Closing;

    /// <summary>What the desktop shows for the open window. A Mac takes it from the program's bundle instead.</summary>
    public static unsafe void SetIcon(string file)
    {
        if (OperatingSystem.IsMacOS())
            return;
        using var codec = PixelLevels.Open(file);
        using var icon = SKBitmap.Decode(codec, codec.Info.WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Unpremul));
        Raylib.SetWindowIcon(new Image
        {
            Data = (void*)icon.GetPixels(), Width = icon.Width, Height = icon.Height, Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        });
    }

    /// <summary>Plays the stage until the window is closed.</summary>
    public void Run(Stage stage)
    {
        // Whoever ends the program from outside ends it as the player would: what is saved on closing is saved.
        using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, CloseInstead);
        using var interruption = PosixSignalRegistration.Create(PosixSignal.SIGINT, CloseInstead);

        stage.Sounds.TurnOn();
        var input = new WindowInput(stage.Input);
        var pace = new Pace();
        while (!_isClosing && !Raylib.WindowShouldClose())
        {
            var steps = pace.Take(Raylib.GetTime(), stage.FrameRate);
            if (steps == 0)
            {
                Raylib.WaitTime(pace.TimeLeft(Raylib.GetTime()));
                continue;
            }

            var field = Field.Within(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()); // in a Mac's points, as the mouse
            input.Read(field.Center, field.CanvasScale);
            for (; steps > 0 && !_isClosing; steps--)
                stage.Step();
            Draw(stage);
            stage.Pictures.BringNext();
            Show();
        }

        Closing?.Invoke();
    }

    /// <summary>Ends the game after the current step.</summary>
    public void Close() => _isClosing = true;

    /// <summary>Writes what the stage looks like now into a PNG file, in whatever size.</summary>
    public void SavePicture(Stage stage, string path, int width = 1080, int height = 1920)
    {
        var form = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var image = SKImage.FromPixelCopy(form, Capture(stage, width, height));
        using var pixels = image.PeekPixels();
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Up, zLibLevel: 2))!; // the tightest took seconds
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        png.SaveTo(file);
    }

    public void Dispose()
    {
        _batch.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>What the stage looks like now: four bytes a pixel, the upper row first.</summary>
    public byte[] Capture(Stage stage, int width, int height)
    {
        using var target = new RenderTexture(width, height);
        stage.Scenery.Draw(_batch, target, width, height, _surround);
        return target.Read();
    }

    /// <summary>Draws the stage where the window will show it next.</summary>
    internal void Draw(Stage stage) => stage.Scenery.Draw(_batch, null, Raylib.GetRenderWidth(), Raylib.GetRenderHeight(), _surround);

    /// <summary>Shows what was drawn, and hears what the player did meanwhile.</summary>
    internal static void Show()
    {
        Raylib.SwapScreenBuffer();
        Raylib.PollInputEvents();
    }

    /// <summary>How many pixels high the window opens.</summary>
    /// <param name="desktopHeight">In pixels; 0 when the system doesn't say.</param>
    /// <param name="scale">How much larger than usual the player has his desktop shown: 1.5 is what Windows calls 150 %.</param>
    internal static int FittingHeight(float desktopHeight, float scale)
    {
        scale = MathF.Max(scale, 1);
        var room = desktopHeight - (TitleBar + TaskBar) * scale;
        return (int)(room > 0 ? MathF.Min(Height * scale, room) : Height);
    }

    private void CloseInstead(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Close();
    }

    /// <summary>Makes the window as large as the desktop shows everything else, and smaller where that is too low for it.</summary>
    private static void FitDesktop()
    {
        Raylib.SetWindowMinSize(Width / 3, Height / 3);
        var monitor = Raylib.GetCurrentMonitor();
        var desktop = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var scale = OperatingSystem.IsMacOS() ? 1 : Raylib.GetWindowScaleDPI().Y; // a Mac enlarges windows by itself
        var height = FittingHeight(desktop.Y, scale);
        if (height == Height)
            return;
        var before = Raylib.GetRenderHeight();
        var size = new Vector2(Width * height / Height, height);
        var corner = Raylib.GetMonitorPosition(monitor) + (desktop - size + new Vector2(0, TitleBar - TaskBar) * scale) / 2;
        Raylib.SetWindowSize((int)size.X, height);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        for (var i = 0; i < SizePatience && Raylib.GetRenderHeight() == before; i++) // else the first picture would be cut off
        {
            Raylib.WaitTime(0.005);
            Raylib.PollInputEvents();
        }

        Raylib.SwapScreenBuffer(); // with which the driver takes on the new size
    }
}
