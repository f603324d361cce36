using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Text;

/// <summary>A component that shows a text.</summary>
public abstract class TextDrawable : Drawable, ITinted
{
    private readonly bool _isCrisp;
    private TextLayout? _layout;

    /// <param name="isCrisp">Whether its letters stand on whole pixels while it rests.</param>
    private protected TextDrawable(bool isCrisp) => _isCrisp = isCrisp;

    /// <summary>
    /// The text as it is laid out: numbers are best set here, which leaves no garbage, and effects find its letters here.
    /// </summary>
    public TextLayout Layout
    {
        get
        {
            _layout ??= new TextLayout(Stage.Texts) { IsCrisp = _isCrisp };
            Prepare(_layout);
            return _layout;
        }
    }

    public string Text
    {
        get => Layout.Text;
        set => Layout.Text = value;
    }

    /// <summary>Templates give it first: it replaces what the other properties have set.</summary>
    public TextStyle Style
    {
        get => Layout.Style;
        set => Layout.Style = value;
    }

    /// <summary>The size of its letters in the units of the place where it is drawn.</summary>
    public float Size
    {
        get => Style.Size;
        set => Style = Style with { Size = value };
    }

    /// <summary>The colour of its letters, without their outline.</summary>
    public Color Color
    {
        get => Style.Color;
        set => Style = Style with { Color = value };
    }

    public TextAlignment Align
    {
        get => Style.Alignment;
        set => Style = Style with { Alignment = value };
    }

    public Color Tint { get; set; } = Color.White;

    public float Alpha
    {
        get => Tint.A / 255f;
        set => Tint = Tint.WithAlpha(value);
    }

    public override void Draw(Batch batch) => Layout.Draw(batch, Transform.World, Tint);

    /// <summary>Brings the layout up to date before anybody uses it.</summary>
    private protected virtual void Prepare(TextLayout layout) { }
}
