/*
 * Checks line breaking with a measure of one unit a character and room for 10, so the 21
 * characters of the path break after 10 and 20.
 */
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Tests.Graphics;

public class NoteWindowTests
{
    [Theory]
    [InlineData("short", "short")]
    [InlineData("two words and more", "two words|and more")]
    [InlineData("see /a/very/long/path.txt now", "see|/a/very/lo|ng/path.tx|t now")]
    public void A_text_breaks_at_its_spaces_and_a_long_path_wherever_the_line_ends(string text, string lines) =>
        Assert.Equal(lines, string.Join('|', NoteWindow.Wrap(text, 10, static part => part.Length)));
}
