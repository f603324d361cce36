using System.Numerics;
using System.Runtime.InteropServices;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Text;

/// <summary>
/// A text that finds its place in a box: broken into lines, aligned, made smaller where it must be. It works this out when somebody
/// asks, keeps it until something changes, and leaves no garbage when the text changes all the time.
/// </summary>
public sealed class TextLayout(TextService service)
{
    private const int SizeTrials = 7; // leaves less than a hundredth of the range between the sizes

    private readonly List<char> _source = [];
    private readonly List<char> _plain = [];
    private readonly Markup _markup = new();
    private readonly List<TextGlyph> _glyphs = [];
    private readonly List<TextLine> _lines = [];
    private string? _text = "";
    private string _language = "";
    private TextStyle _style = new();
    private Area _box;
    private bool _hasTags = true;
    private bool _isShaped;
    private bool _isPlaced;
    private int _ownGlyphs;
    private float _size;
    private bool _hasTornWord;
    private Sharpness _sharpness;

    public string Text
    {
        get => _text ??= new string(CollectionsMarshal.AsSpan(_source));
        set
        {
            if (value == _text)
                return;
            SetText(value);
            _text = value;
        }
    }

    /// <summary>How it looks. A change of colours alone costs nothing.</summary>
    public TextStyle Style
    {
        get => _style;
        set
        {
            _isShaped &= value.Role == _style.Role;
            _isPlaced &= value.HasLayoutOf(_style);
            _style = value;
        }
    }

    /// <summary>
    /// The room for the text, y up. An empty one is a point that the text is aligned to; one without a width never breaks lines, one
    /// without a height takes any number of them.
    /// </summary>
    public Area Box
    {
        get => _box;
        set
        {
            _isPlaced &= value == _box;
            _box = value;
        }
    }

    /// <summary>Off for text that players write: all of it is shown as it stands.</summary>
    public bool HasTags
    {
        get => _hasTags;
        set
        {
            _isShaped &= value == _hasTags;
            _hasTags = value;
        }
    }

    /// <summary>
    /// Whether letters keep to whole pixels when the text rests: best on a screen that stands still, jerky in a world that moves.
    /// </summary>
    public bool IsCrisp { get; set; } = true;

    /// <summary>The size that the text took, between the style's own and its smallest.</summary>
    public float Size
    {
        get
        {
            Place();
            return _size;
        }
    }

    /// <summary>Whether a word was broken because it is too wide for the box even in the smallest size.</summary>
    public bool HasTornWord
    {
        get
        {
            Place();
            return _hasTornWord;
        }
    }

    /// <summary>At least one, even without any text.</summary>
    public ReadOnlySpan<TextLine> Lines
    {
        get
        {
            Place();
            return CollectionsMarshal.AsSpan(_lines);
        }
    }

    /// <summary>
    /// All signs in the order of the text. What an effect changes here lasts until the text, its box or its style change.
    /// </summary>
    public Span<TextGlyph> Glyphs
    {
        get
        {
            Place();
            return CollectionsMarshal.AsSpan(_glyphs);
        }
    }

    /// <summary>What its lines cover.</summary>
    public Area Bounds
    {
        get
        {
            var lines = Lines;
            var (left, right) = (lines[0].Left, lines[0].Left + lines[0].Width);
            foreach (ref readonly var line in lines[1..])
                (left, right) = (Math.Min(left, line.Left), Math.Max(right, line.Left + line.Width));
            return new Area(left, lines[^1].Top - lines[^1].Height, right, lines[0].Top);
        }
    }

    /// <summary>The width in full size when no line is broken.</summary>
    public float PreferredWidth => Measure(float.PositiveInfinity).X;

    /// <summary>Changes the text without making a string: for numbers that change all the time.</summary>
    public void SetText(ReadOnlySpan<char> text)
    {
        if (text.SequenceEqual(CollectionsMarshal.AsSpan(_source)))
            return;
        _text = null;
        _source.Clear();
        _source.AddRange(text);
        _isShaped = false;
    }

    /// <summary>Width and height in full size when lines may be so wide.</summary>
    public Vector2 Measure(float width)
    {
        Shape();
        var filler = service.Filler;
        filler.Fill(OwnGlyphs, _style, _style.Size, _style.Wraps ? width : float.PositiveInfinity);
        return new Vector2(filler.Width, filler.Height);
    }

    /// <summary>Draws the text.</summary>
    /// <param name="place">From the units of its box to the world that is being drawn.</param>
    /// <param name="tint">Multiplies all its colours, those of the outline too.</param>
    public void Draw(Batch batch, in Matrix3x2 place, Color tint)
    {
        if (tint.A == 0)
            return;
        var toPixels = place * batch.View;
        var scale = ScaleOf(toPixels);
        if (IsCrisp)
            _sharpness.Follow(scale, ScaleOf(batch.View));
        else
            _sharpness.FollowLoosely(scale);
        var isUpright = toPixels.M12 == 0 && toPixels.M21 == 0 && toPixels.M11 > 0 && toPixels.M22 < 0;
        var isSteady = IsCrisp && isUpright && MathF.Abs(scale - _sharpness.Scale) < 0.002f * scale;
        service.Painter.Draw(Glyphs, _style, tint, batch, new TextPlace(toPixels, _sharpness.Scale, isSteady));
    }

    /// <summary>The colours in which a glyph is drawn now, for effects that change them.</summary>
    public Paint PaintOf(in TextGlyph glyph) => TextPainter.PaintOf(glyph, _style);

    /// <summary>Where the caret stands before a character of the text, or behind the last one: a line from foot to head.</summary>
    public Area CaretAt(int index)
    {
        var line = Lines[0];
        foreach (ref readonly var next in Lines[1..])
        {
            if (next.Start <= index)
                line = next;
        }

        var x = line.Left;
        foreach (ref readonly var glyph in OwnGlyphs[line.FirstGlyph..line.EndGlyph])
        {
            if (glyph.Index >= index || glyph.Sign == TextSign.NewLine)
                break;
            x = glyph.Position.X + glyph.Width;
        }

        return new Area(x, line.Top - line.Height, x, line.Top);
    }

    /// <summary>The character before which a caret set at this point stands.</summary>
    public int IndexAt(Vector2 point)
    {
        var line = Lines[0];
        foreach (ref readonly var next in Lines[1..])
        {
            if (next.Top >= point.Y)
                line = next;
        }

        foreach (ref readonly var glyph in OwnGlyphs[line.FirstGlyph..line.EndGlyph])
        {
            if (glyph.Sign == TextSign.NewLine || glyph.BeginsCluster && point.X < glyph.Position.X + glyph.Width / 2)
                return glyph.Index;
        }

        return line.EndGlyph < _ownGlyphs ? OwnGlyphs[line.EndGlyph].Index : _source.Count;
    }

    private static float ScaleOf(in Matrix3x2 matrix) => MathF.Sqrt(MathF.Abs(matrix.GetDeterminant()));

    private Span<TextGlyph> OwnGlyphs => CollectionsMarshal.AsSpan(_glyphs)[.._ownGlyphs];

    private void Shape()
    {
        if (_isShaped && _language == service.Language)
            return;
        _isShaped = true;
        _isPlaced = false;
        _language = service.Language;
        _plain.Clear();
        _glyphs.Clear();
        _markup.Read(CollectionsMarshal.AsSpan(_source), _hasTags, _plain);
        service.Shaper.Shape(_plain, _markup.Changes, service.Fonts(_style.Role), _language, _glyphs);
        _ownGlyphs = _glyphs.Count;
    }

    private void Place()
    {
        Shape();
        if (_isPlaced)
            return;
        _isPlaced = true;
        CollectionsMarshal.SetCount(_glyphs, _ownGlyphs);
        _size = FindSize();

        var filler = service.Filler;
        _hasTornWord = filler.HasTornWord;
        var shift = _style.Alignment.Horizontal();
        var top = _box.Max.Y - (_box.Height - filler.Height) * _style.Alignment.Vertical();
        var middle = service.Fonts(_style.Role).Figures.CapHeight / 2;
        _lines.Clear();
        foreach (ref readonly var line in filler.Lines)
        {
            var left = _box.Min.X + (_box.Width - line.Width) * shift;
            var baseline = top - line.Height / 2 - middle * line.LargestSize; // capitals stand in the middle of the line
            var start = line.First < _ownGlyphs ? _glyphs[line.First].Index : _source.Count;
            _lines.Add(new TextLine(start, left, line.Width, top, line.Height, baseline) { FirstGlyph = line.First, EndGlyph = line.End });
            PlaceGlyphs(OwnGlyphs[line.First..line.End], left, baseline);
            top -= line.Height;
        }

        if (_style.IsCut)
            Cut();
    }

    /// <summary>The largest size that fits into the box; the lines are filled in it afterwards.</summary>
    private float FindSize()
    {
        if (Fits(_style.Size) || _style.MinSize <= 0 || _style.MinSize >= _style.Size)
            return _style.Size;
        var (fitting, tooLarge) = (_style.MinSize, _style.Size);
        for (var i = 0; i < SizeTrials; i++)
        {
            var size = (fitting + tooLarge) / 2;
            if (Fits(size))
                fitting = size;
            else
                tooLarge = size;
        }

        Fits(fitting);
        return fitting;
    }

    private bool Fits(float size)
    {
        var filler = service.Filler;
        var room = _box.Width > 0 ? _box.Width : float.PositiveInfinity;
        filler.Fill(OwnGlyphs, _style, size, _style.Wraps ? room : float.PositiveInfinity);
        var lastLine = filler.Lines[^1];
        var inkHeight = filler.Height - lastLine.Height + lastLine.LargestSize; // the last line needs no distance to a next one
        return !filler.HasTornWord && filler.Width <= room * 1.0001f && (_box.Height <= 0 || inkHeight <= _box.Height * 1.0001f);
    }

    private void PlaceGlyphs(Span<TextGlyph> glyphs, float pen, float baseline)
    {
        foreach (ref var glyph in glyphs)
        {
            glyph.Size = LineFiller.SizeOf(glyph, _style, _size);
            glyph.Width = LineFiller.WidthOf(glyph, _style, _size);
            glyph.Position = new Vector2(pen, baseline);
            glyph.IsHidden = false;
            glyph.Paint = null;
            pen += glyph.Width;
        }
    }

    /// <summary>Hides what doesn't fit and ends the last visible line with "…".</summary>
    private void Cut()
    {
        var lines = CollectionsMarshal.AsSpan(_lines);
        var room = _box.Width > 0 ? _box.Width * 1.0001f : float.PositiveInfinity;
        var visible = 1;
        while (visible < lines.Length && (_box.Height <= 0 || lines[0].Top - lines[visible].Top + _size <= _box.Height * 1.0001f))
            visible++;
        ref var last = ref lines[visible - 1];
        if (visible == lines.Length && last.Width <= room)
            return;

        service.Shaper.Shape(service.Dots, service.DotsFormat, service.Fonts(_style.Role), _language, _glyphs);
        var dots = CollectionsMarshal.AsSpan(_glyphs)[_ownGlyphs..];
        PlaceGlyphs(dots, 0, last.Baseline);
        var dotsWidth = dots[^1].Position.X + dots[^1].Width;

        var own = OwnGlyphs;
        var end = last.EndGlyph;
        var furthest = last.Left + room - dotsWidth; // where the dots may still begin
        while (end > last.FirstGlyph && !IsInkUpTo(own[end - 1], furthest))
            end--;
        while (end > last.FirstGlyph && end < own.Length && !own[end].BeginsCluster)
            end--;
        foreach (ref var glyph in own[end..])
            glyph.IsHidden = true;

        var width = end > last.FirstGlyph ? own[end - 1].Position.X + own[end - 1].Width - last.Left : 0;
        var left = _box.Min.X + (_box.Width - width - dotsWidth) * _style.Alignment.Horizontal();
        PlaceGlyphs(own[last.FirstGlyph..end], left, last.Baseline);
        PlaceGlyphs(dots, left + width, last.Baseline);
        last = last with { Left = left, Width = width + dotsWidth, EndGlyph = end };
        _lines.RemoveRange(visible, _lines.Count - visible);
    }

    private static bool IsInkUpTo(in TextGlyph glyph, float x) => glyph.Sign == TextSign.Ink && glyph.Position.X + glyph.Width <= x;
}
