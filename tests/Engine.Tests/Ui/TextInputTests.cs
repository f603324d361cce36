/*
 * Plays a text field as a player would, with clicks, typed text and key strokes, and compares its
 * value, label, events and focus afterwards. The first test takes a small script of keys from its
 * data, cuts it into parts and hands each to Play, which steps the stage so that the input takes
 * effect. The second mixes the same helper with pointer moves. Both click the field before they
 * send keys, so that it is being edited by then.
 */
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Engine.Tests.Ui;

public sealed class TextInputTests
{
    /// <summary>
    /// The field is 300 wide and its text keeps a margin of 10, so the text spans -140 to 140, on
    /// which the pointer test relies. Ok lies below for the Down key to find.
    /// </summary>
    private const string Field = """
        <UiRect name="Name" size="300,60"><TextInput MaxLength="12" />
          <UiRect name="Text" stretch="all" margin="10"><Label Size="30" Align="MiddleLeft" /></UiRect>
          <UiRect name="Hint"><Label Text="Your name" /></UiRect>
        </UiRect>
        <UiRect name="Ok" offset="0,-100" size="100,50"><Button /></UiRect>
        """;

    /// <summary>Keys are named; "+" joins those that are held with another one, and what stands in quotes is typed.</summary>
    [Theory]
    [InlineData("'Rowan'", "Rowan")]
    [InlineData("'Rowan' Left Left Backspace 'b'", "Roban")]
    [InlineData("'Rowan' Home Delete 'r'", "rowan")]
    [InlineData("'Rowan' LeftShift+Home 'Pip'", "Pip")]
    [InlineData("'one two' LeftControl+Backspace 'x'", "one x")]
    [InlineData("'one two' LeftControl+Left 'x'", "one xtwo")]
    [InlineData("'abc' LeftControl+A LeftControl+X 'd' LeftControl+V LeftControl+V", "dabcabc")]
    [InlineData("'abc' LeftControl+A Left 'd'", "dabc")]
    [InlineData("'ที่👨‍👩‍👧é' Backspace Backspace", "ที่")]
    [InlineData("'twelve chars and more'", "twelve chars")]
    [InlineData("'eleven char👨‍👩‍👧'", "eleven char")]
    public void Keys_edit_the_text(string keys, string expected)
    {
        using var screen = new TestScreen(Field);
        var input = screen.Get<TextInput>("Name");
        screen.Click(0, 0);
        Assert.True(input.IsEditing && input.Hint!.Active);

        // The quoted form is tried first and may hold spaces, so 'one two' stays one part.
        foreach (var part in System.Text.RegularExpressions.Regex.Matches(keys, "'[^']*'|[^ ]+").Select(match => match.Value))
            Play(screen, part);

        // After the 11 characters of 'eleven char' one place of 12 is left, but the family is
        // joined from several code points and is left out whole instead of being cut.
        Assert.Equal(expected, input.Value);
        Assert.Equal(expected, input.Text.Text);
        Assert.False(input.Hint!.Active);
    }

    [Fact]
    public void A_pointer_sets_the_caret_and_selects()
    {
        using var screen = new TestScreen(Field);
        var input = screen.Get<TextInput>("Name");
        var (changed, submitted) = ("", "");
        input.Changed += value => changed = value;
        input.Submitted += value => submitted = value;
        input.Value = "Rowan";

        screen.Click(140, 0);
        Play(screen, "'!'");
        Assert.Equal("Rowan!", changed);

        // The drag runs from the left end to past the right one and selects everything, so Pip
        // replaces the text instead of joining it.
        screen.Press(-139, 0);
        screen.Drag(145, 0);
        screen.Release();
        Play(screen, "'Pip'");
        Play(screen, "Enter");
        Assert.Equal(("Pip", false), (submitted, input.IsEditing));

        var wayBack = 0;
        screen.Stage.Ui.BackPressed += () => wayBack++;
        screen.Click(0, 0);
        // While the field holds text, Escape only ends the editing and does not count as a way
        // back.
        Play(screen, "Escape");
        Assert.Equal((0, false), (wayBack, input.IsEditing));
        input.Value = "";
        screen.Click(0, 0);
        Play(screen, "Escape"); // there is nothing to keep
        Assert.Equal(1, wayBack);

        screen.Click(0, 0);
        Play(screen, "Down"); // the arrows that a line has no use for lead on
        Assert.Equal("Ok", screen.Stage.Ui.Focus.Current!.Object.Name);
    }

    private static void Play(TestScreen screen, string part)
    {
        if (part[0] == '\'')
        {
            screen.Stage.Input.Type(part.AsSpan(1, part.Length - 2));
            screen.Stage.Step();
            return;
        }

        var keys = part.Split('+').Select(Enum.Parse<Key>).ToArray();
        foreach (var key in keys[..^1])
            screen.Stage.Input.Press(key);
        // Held keys get a step of their own before the last one is struck and are let go after it,
        // so LeftShift+Home arrives as Home with Shift down.
        screen.Stage.Step();
        screen.Strike(keys[^1]);
        foreach (var key in keys[..^1])
            screen.Stage.Input.Release(key);
        screen.Stage.Step();
    }
}
