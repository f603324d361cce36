/*
 * Checks effects that shift, colour or fade the letters of a label. Each test adds a label to a
 * stage of its own, applies the effect and compares the laid-out glyphs or the alpha. Gradients
 * and breathing are read after the stage has stepped, spacing straight after it is set.
 */
using Gloamfield.Engine;
using Gloamfield.Engine.Text;
using Gloamfield.Reserve.Widgets;

namespace Gloamfield.Client.Tests.Ui;

public sealed class TextEffectTests : IDisposable
{
    private readonly TestScreens _screens = new();

    /// <summary>
    /// Three letters have two gaps, so a spacing of 4 widens the text by 8. Aligned left, the first
    /// letter stays (0, 4, 8); aligned right, the last one does (-8, -4, 0); centred, the 8 is
    /// split between both sides (-4, 0, 4).
    /// </summary>
    [Theory]
    [InlineData(TextAlignment.MiddleLeft, 0, 4, 8)]
    [InlineData(TextAlignment.MiddleCenter, -4, 0, 4)]
    [InlineData(TextAlignment.MiddleRight, -8, -4, 0)]
    public void Spacing_moves_letters_away_from_where_the_text_is_aligned(TextAlignment align, float first, float second, float third)
    {
        var label = Add<UIT_TextExtend>("abc");
        label.Align = align;
        var before = Places(label);
        label.m_characterSpacing = 4;

        Assert.Equal([first, second, third], Places(label).Zip(before, static (now, then) => MathF.Round(now - then, 2)));
    }

    [Fact]
    public void A_gradient_darkens_the_letters_from_the_left()
    {
        var label = Add<Label>("abc");
        label.Object.Add<UI_TextGradient>();
        _screens.Stage.Step();

        var glyphs = label.Layout.Glyphs.ToArray();
        Assert.Equal(Color.Black, glyphs[0].Paint!.Value.UpperLeft);
        Assert.Equal(glyphs[0].Paint!.Value.UpperRight, glyphs[1].Paint!.Value.UpperLeft);
        Assert.Equal(Color.White, glyphs[2].Paint!.Value.LowerRight);
    }

    [Fact]
    public void A_gradient_passes_the_colours_on_its_way()
    {
        var label = Add<Label>("aa");
        label.Object.Add<UI_TextGradient>().Between.Add((0.5f, new Color(255, 0, 0)));
        _screens.Stage.Step();

        var glyphs = label.Layout.Glyphs.ToArray();
        Assert.Equal(Color.Black, glyphs[0].Paint!.Value.UpperLeft);
        // Halfway falls on the border between two equal letters, so the first one ends nearly in
        // pure red. Red minus green tells that from a grey, where it would be 0.
        Assert.InRange(glyphs[0].Paint!.Value.UpperRight.R - glyphs[0].Paint!.Value.UpperRight.G, 200, 255);
        Assert.Equal(Color.White, glyphs[1].Paint!.Value.LowerRight);
    }

    [Fact]
    public void A_breathing_text_is_never_fainter_than_asked()
    {
        var label = Add<Label>("abc");
        label.Object.Add<UIScaleAnimation>();
        label.Object.Add<UITextBreathing>();
        // Each starts at the opposite end, so that the first sample replaces it.
        var (least, most) = (1f, 0f);
        for (var step = 0; step < 90; step++)
        {
            _screens.Stage.Step();
            (least, most) = (Math.Min(least, label.Alpha), Math.Max(most, label.Alpha));
        }

        Assert.Equal((0.5f, 1f), (MathF.Round(least, 1), MathF.Round(most, 1)));
    }

    public void Dispose() => _screens.Dispose();

    private T Add<T>(string text) where T : Label, new()
    {
        var label = new SceneObject(_screens.Stage, "Text", transform: new UiRect { Size = new(300, 60) }).Add<T>();
        label.Text = text;
        return label;
    }

    /// <summary>
    /// Copies the places into an array, so those taken before a change can be compared with those
    /// after it.
    /// </summary>
    private static float[] Places(Label label) => [.. label.Layout.Glyphs.ToArray().Select(static glyph => glyph.Position.X)];
}
