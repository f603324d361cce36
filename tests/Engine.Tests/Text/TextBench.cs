/*
 * Wraps a TestStage with the game's fonts; layouts use its texts, so they should not outlive the
 * bench.
 */
using Gloamfield.Engine.Text;

namespace Gloamfield.Engine.Tests.Text;

/// <summary>Lays out texts in one language, without a window.</summary>
internal sealed class TextBench : IDisposable
{
    private readonly TestStage _test = new TestStage().WithFonts();

    public TextBench(string language = "en") => _test.Stage.Texts.Language = language;

    /// <summary>
    /// The box is centred on the origin, half its width on either side.
    /// </summary>
    public TextLayout Lay(string text, TextStyle style, float width = 0, float height = 0) =>
        new(_test.Stage.Texts) { Text = text, Style = style, Box = Area.Around(default, new(width, height)) };

    public void Dispose() => _test.Dispose();
}
