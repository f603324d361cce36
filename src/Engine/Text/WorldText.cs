using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Text;

/// <summary>A text that belongs to the world: a number over a head, a sign. Its alignment is around its object's place.</summary>
public sealed class WorldText : Drawable, ITinted
{
    private TextLayout? _layout;

    /// <summary>The text as it is laid out: numbers are best set here, which leaves no garbage, and effects find its letters here.</summary>
    public TextLayout Layout => _layout ??= new TextLayout(Stage.Texts) { IsCrisp = false };

    public string Text
    {
        get => Layout.Text;
        set => Layout.Text = value;
    }

    public TextStyle Style
    {
        get => Layout.Style;
        set => Layout.Style = value;
    }

    /// <summary>The size of its letters in units of the world.</summary>
    public float Size
    {
        get => Style.Size;
        set => Style = Style with { Size = value };
    }

    public Color Tint { get; set; } = Color.White;

    public float Alpha
    {
        get => Tint.A / 255f;
        set => Tint = Tint.WithAlpha(value);
    }

    public override void Draw(Batch batch) => Layout.Draw(batch, Transform.World, Tint);
}
