/*
 * Checks how text is broken into lines, shrunk, cut, aligned, formatted and mapped to caret
 * positions. A test lays out a string with TextBench.Lay, usually in the Body style, and reads the
 * resulting TextLayout: its lines, glyphs and bounds. The box is centred on the origin with y
 * pointing up, so a box 100 wide has its left edge at -50. Glyphs carry an index into the source
 * text, which is how the tests get from what is shown back to characters.
 */
using System.Numerics;
using Gloamfield.Engine.Text;

namespace Gloamfield.Engine.Tests.Text;

public sealed class LayoutTests
{
    /// <summary>
    /// The size of 20 is also the factor that turns the widths of the line-break cases into units:
    /// a width of 8 becomes a box of 160.
    /// </summary>
    private static readonly TextStyle Body = new() { Size = 20, Alignment = TextAlignment.UpperLeft };

    /// <summary>Where the lines end in a box of so many times the size.</summary>
    [Theory]
    [InlineData("en", 8, "Seeks the thickest crowd", "Seeks the |thickest crowd")]
    [InlineData("en", 4.6f, "a well-kept field", "a well-|kept field")]
    [InlineData("en", 3, "Unbelievable", "Unbeli|evable")]
    [InlineData("en", 99, "one\ntwo\n\nthree", "one|two||three")]
    [InlineData("en", 8.5f, "They did not sleep well.", "They did not |sleep well.")] // no lone last word
    [InlineData("en", 8.5f, "They did not sleep well.\nNo.", "They did not |sleep well.|No.")]
    [InlineData("en", 7.6f, "So unbelievable it", "So unbelievable |it")] // the first line would be the lone one
    [InlineData("zh-Hans", 8, "碰到的敌人都会挨打。", "碰到的敌人都会|挨打。")]
    [InlineData("zh-Hans", 5, "飞出去，再飞回来。", "飞出去，再|飞回来。")]
    [InlineData("zh-Hans", 5, "每次攻击后，恢复", "每次攻击|后，恢复")]
    [InlineData("zh-Hans", 4, "敌人第1次打", "敌人|第1次打")]
    [InlineData("ja", 6, "だれも落雷のたび", "だれも|落雷のたび")]
    [InlineData("ja", 4, "あっちに「飛ぶ」", "あっちに|「飛ぶ」")]
    [InlineData("ja", 4.1f, "あいロケット", "あい|ロケット")]
    [InlineData("ja", 5, "ダメージ 範\u2060囲\u00A0+19%", "ダメージ |範\u2060囲\u00A0+19%")] // kept together
    [InlineData("ko", 5, "가장 많은 무리를 찾아", "가장 많은 |무리를 찾아")]
    [InlineData("th", 5, "บิน\u200Bออก\u200Bไป\u200Bแล้ว\u200Bบิน\u200Bกลับ", "บิน\u200Bออก\u200Bไป\u200B|แล้ว\u200Bบิน\u200Bกลับ")]
    public void Lines_end_where_the_language_lets_them(string language, float width, string text, string expected)
    {
        using var bench = new TextBench(language);

        var layout = bench.Lay(text, Body, width * 20);

        Assert.Equal(expected, Broken(layout));
    }

    [Fact]
    public void The_space_at_the_end_of_a_line_needs_no_room()
    {
        using var bench = new TextBench();
        // This is exactly the width of "one two" without a space after it, so the first line fits
        // below only if its trailing space is left out of the measure.
        var room = bench.Lay("one two", Body).PreferredWidth;

        Assert.Equal("one two |three |four", Broken(bench.Lay("one two three four", Body, room)));
    }

    [Fact]
    public void Text_shrinks_before_it_breaks_words_and_is_cut_at_last()
    {
        using var bench = new TextBench();
        var style = Body with { MinSize = 10 };

        // At size 20 the word is wider than 90, so the size must fall, but it stays above the
        // minimum of 10 because the word fits before that.
        var fitting = bench.Lay("Unbelievable", style, 90, 30);
        // Without wrapping, this text is still too wide for 60 at the minimum size, so cutting is
        // the last resort left.
        var cut = bench.Lay("Unbelievable but true", style with { IsCut = true, Wraps = false }, 60, 30);

        Assert.InRange(fitting.Size, 12, 19);
        Assert.Equal(1, fitting.Lines.Length);
        Assert.InRange(fitting.Bounds.Width, 85, 90.1f);
        Assert.Equal(10, cut.Size);
        Assert.InRange(cut.Bounds.Width, 45, 60.1f);
        Assert.True(cut.Glyphs[^1].IsDrawn); // the dots
        // Glyphs that were cut away stay in the array undrawn, with the dots after them as the
        // last glyph.
        Assert.False(cut.Glyphs[^2].IsDrawn);
    }

    [Theory]
    [InlineData(TextAlignment.UpperLeft, -100, 50)]
    [InlineData(TextAlignment.MiddleCenter, 0, 0)]
    [InlineData(TextAlignment.LowerRight, 100, -50)]
    public void Text_stands_where_it_is_aligned_to(TextAlignment alignment, float x, float y)
    {
        using var bench = new TextBench();

        var bounds = bench.Lay("Continue", Body with { Alignment = alignment }, 200, 100).Bounds;
        // Turns the expected point into a fraction of the box, which is then applied to the text's
        // bounds. For UpperLeft, x -100 gives 0 and y 50 gives 1, so the left and upper edges of
        // the text must touch those of the box.
        var share = new Vector2(x / 200 + 0.5f, y / 100 + 0.5f);

        Assert.Equal(x, bounds.Min.X + bounds.Width * share.X, 0.01);
        Assert.Equal(y, bounds.Min.Y + bounds.Height * share.Y, 0.01);
    }

    [Theory]
    [InlineData("a<b>b<i>c</b>d</i>e", "abcde")]
    [InlineData("<color=#69ff00>+25%</color>", "+25%")]
    [InlineData("1 <2> <color=red>x</color> </b><u>", "1 <2> <color=red>x</color> </b><u>")]
    [InlineData("<size=40>A</size><size=x>", "A<size=x>")]
    public void Tags_are_read_and_everything_else_is_text(string text, string shown)
    {
        using var bench = new TextBench();

        var layout = bench.Lay(text, Body);

        // Tags that were understood yield no glyph, so joining the source characters behind the
        // glyphs gives just the visible text. Unknown or malformed tags come out letter by letter.
        Assert.Equal(shown, string.Concat(layout.Glyphs.ToArray().Select(glyph => text[glyph.Index])));
    }

    [Fact]
    public void Formats_hold_between_their_tags()
    {
        using var bench = new TextBench();

        var layout = bench.Lay("a<color=#ff0000>b<size=40>c</size><color=#00ff00>d</color>e</color>f", Body);

        // Formats nest: after the green d is closed, e is red again, and f has no colour. The size
        // is printed only where it differs from Body's 20.
        Assert.Equal(
            ["", "#ff0000", "#ff0000 40", "#00ff00", "#ff0000", ""],
            layout.Glyphs.ToArray().Select(glyph => $"{glyph.Format.Color}{(glyph.Size == 20 ? "" : $" {glyph.Size}")}"));
        // The largest glyph decides the height of the line, here the c of size 40.
        Assert.Equal(40 * 1.12f, layout.Lines[0].Height, 0.01);
        // Escaping adds characters that have glyphs but are not drawn, so these are filtered out.
        // The indices point into the escaped string and have to be looked up there.
        Assert.Equal("<size=99>Bo", string.Concat(bench.Lay(Markup.Escape("<size=99>Bo"), Body).Glyphs.ToArray()
            .Where(glyph => glyph.IsDrawn).Select(glyph => Markup.Escape("<size=99>Bo")[glyph.Index])));
    }

    [Fact]
    public void The_caret_follows_the_text()
    {
        using var bench = new TextBench();
        var layout = bench.Lay("ab\ncd", Body with { Alignment = TextAlignment.UpperLeft }, 100, 100);

        // Five characters have six caret places. Index 2 stands behind b at the end of the first
        // line, index 3 before c at the start of the second.
        var carets = Enumerable.Range(0, 6).Select(index => layout.CaretAt(index)).ToArray();

        Assert.Equal(-50, carets[0].Min.X);
        Assert.True(carets[1].Min.X < carets[2].Min.X);
        Assert.Equal(-50, carets[3].Min.X);
        Assert.True(carets[3].Max.Y < carets[2].Max.Y);
        Assert.Equal([0, 1, 2, 3, 4, 5], carets.Select(caret => layout.IndexAt(caret.Center)));
        Assert.Equal(0, bench.Lay("", Body, 100, 100).CaretAt(0).Min.X + 50);
    }

    [Fact]
    public void A_text_that_changes_all_the_time_leaves_no_garbage()
    {
        using var bench = new TextBench();
        var layout = bench.Lay("", Body with { MinSize = 10 }, 40, 30);
        // The first countdown runs unmeasured, so that what is set up once is not counted as
        // garbage in the second.
        var lines = CountDown();
        var linesAgain = 0;

        Assert.Equal(0, Garbage.Of(1, () => linesAgain = CountDown()));
        Assert.Equal(lines, linesAgain);

        int CountDown()
        {
            var lines = 0;
            // The text is formatted straight into stack memory, as building a string would itself
            // allocate. The longest, "16:39 left", takes 10 of the 16 characters.
            Span<char> text = stackalloc char[16];
            for (var seconds = 999; seconds > 0; seconds--)
            {
                text.TryWrite($"{seconds / 60:00}:{seconds % 60:00} left", out var length);
                layout.SetText(text[..length]);
                lines += layout.Lines.Length;
            }

            return lines;
        }
    }

    private static string Broken(TextLayout layout)
    {
        // The text's length is appended so that the last line has an end too. For
        // "one\ntwo\n\nthree" the starts are 0, 4, 8, 9 and 14, which pair up to four lines, the
        // third being empty once its newline is trimmed. Trailing spaces are kept and show up in
        // the expected strings.
        var starts = layout.Lines.ToArray().Select(line => line.Start).Append(layout.Text.Length).ToArray();
        return string.Join('|', starts.Zip(starts.Skip(1), (start, end) => layout.Text[start..end].TrimEnd('\n')));
    }
}
