/*
 * Opens a window of its own, shows a text with one button and blocks until the player answers or
 * closes it. Show first opens the window, since fonts need one, then has Wrap break the text by
 * the widths that Measure finds, and only then knows the final height. Its loop draws and asks
 * IsAnswered once per picture.
 */
using System.Numerics;
using Raylib_cs;

namespace Gloamfield.Engine.Graphics;

/// <summary>A small window for a few words, for a program that can't go on. It needs no stage, and no content either.</summary>
public static class NoteWindow
{
    private const int Width = 620;
    private const int Margin = 32;
    private const int LetterSize = 24;
    private const int LineHeight = 32;
    private const int ButtonWidth = 140;
    private const int ButtonHeight = 48;
    private const string Button = "OK";

    private static readonly Raylib_cs.Color Ground = new(42, 26, 74, 255);
    private static readonly Raylib_cs.Color Letters = new(255, 246, 224, 255);
    private static readonly Raylib_cs.Color ButtonColor = new(240, 140, 50, 255);

    /// <summary>Shows the text until the player has closed it.</summary>
    /// <param name="fontFile">Without one the letters are plain.</param>
    /// <exception cref="NoScreenException">There is nothing to show it on.</exception>
    public static void Show(string title, string text, string? fontFile)
    {
        using var probe = new ScreenProbe();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.VSyncHint);
        Raylib.InitWindow(Width, 2 * Margin, title);
        if (!Raylib.IsWindowReady())
            throw new NoScreenException("The window could not be opened.");

        var font = fontFile == null ? Raylib.GetFontDefault() : Load(fontFile, text + Button);
        var lines = Wrap(text, Width - 2 * Margin, part => Measure(font, part));
        // Margins lie above the text, between text and button, and below the button: one line
        // gives 96 + 32 + 48 = 176 pixels.
        var height = 3 * Margin + lines.Count * LineHeight + ButtonHeight;
        Raylib.SetWindowSize(Width, height);
        var button = new Rectangle((Width - ButtonWidth) / 2f, height - Margin - ButtonHeight, ButtonWidth, ButtonHeight);
        // EndDrawing also fetches new input, so both conditions see fresh keys and clicks in each
        // round.
        while (!Raylib.WindowShouldClose() && !IsAnswered(button))
        {
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Ground);
            for (var i = 0; i < lines.Count; i++)
                Write(lines[i], new Vector2(Margin, Margin + i * LineHeight));
            Raylib.DrawRectangleRounded(button, 0.4f, 8, ButtonColor);
            Write(Button, button.Position + new Vector2(ButtonWidth - Measure(font, Button), ButtonHeight - LetterSize) / 2);
            Raylib.EndDrawing();
        }

        Raylib.CloseWindow();

        void Write(string words, Vector2 place) => Raylib.DrawTextEx(font, words, place, LetterSize, 1, Letters);
    }

    /// <summary>Breaks a text at its spaces, and a part without any, such as a long path, wherever the line ends.</summary>
    internal static List<string> Wrap(string text, float width, Func<string, float> measure)
    {
        var lines = new List<string> { "" };
        foreach (var word in text.Split(' '))
        {
            // What is still to be placed; it becomes empty when the word joins the current line,
            // which skips the loop below.
            var rest = word;
            if (lines[^1].Length > 0 && measure($"{lines[^1]} {word}") <= width)
                (lines[^1], rest) = ($"{lines[^1]} {word}", "");
            else if (lines[^1].Length > 0)
                lines.Add("");

            while (rest.Length > 0)
            {
                var fits = rest.Length;
                // At least one character is taken even if it is too wide, or the loop around this
                // would never end.
                while (fits > 1 && measure(rest[..fits]) > width)
                    fits--;
                lines[^1] = rest[..fits];
                rest = rest[fits..];
                if (rest.Length > 0)
                    lines.Add("");
            }
        }

        return lines;
    }

    private static bool IsAnswered(Rectangle button) =>
        Raylib.IsKeyPressed(KeyboardKey.Enter) || Raylib.IsKeyPressed(KeyboardKey.Space)
        || (Raylib.IsMouseButtonReleased(MouseButton.Left) && Raylib.CheckCollisionPointRec(Raylib.GetMousePosition(), button));

    /// <summary>
    /// Size and spacing must match those in Write, or lines would be drawn wider or narrower than
    /// they were wrapped.
    /// </summary>
    private static float Measure(Font font, string text) => Raylib.MeasureTextEx(font, text, LetterSize, 1).X;

    private static Font Load(string file, string letters)
    {
        // The font gets only these letters, each once, so whatever is drawn with it must be in the
        // string passed in; Show therefore adds the button's.
        int[] codes = [.. letters.EnumerateRunes().Select(static letter => letter.Value).Distinct()];
        // Loaded at 48 pixels and drawn at 24; the bilinear filter smooths the shrinking.
        var font = Raylib.LoadFontEx(file, 2 * LetterSize, codes, codes.Length);
        Raylib.SetTextureFilter(font.Texture, TextureFilter.Bilinear);
        return font;
    }
}
