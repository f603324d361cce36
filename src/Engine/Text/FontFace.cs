using HarfBuzzSharp;

namespace Gloamfield.Engine.Text;

/// <summary>One opened font file. Its measures are shares of the text size.</summary>
internal sealed class FontFace
{
    private readonly Font _font;
    private readonly float _unit;

    public FontFace(string file, FontEntry entry, int number)
    {
        File = file;
        Entry = entry;
        Number = number;
        var blob = Blob.FromFile(file);
        blob.MakeImmutable();
        var face = new Face(blob, 0);
        _unit = 1f / face.UnitsPerEm;
        _font = new Font(face);
        _font.SetFunctionsOpenType();
        _font.SetScale(face.UnitsPerEm, face.UnitsPerEm);
        CapHeight = _font.OpenTypeMetrics.TryGetPosition(OpenTypeMetricsTag.CapHeight, out var height) ? height * _unit : 0.7f;
    }

    public string File { get; }

    public FontEntry Entry { get; }

    public int Number { get; }

    public float CapHeight { get; }

    public bool Has(int character) => _font.TryGetNominalGlyph(character, out _);

    /// <summary>Turns the characters in the buffer into glyphs with their places.</summary>
    public void Shape(HarfBuzzSharp.Buffer buffer) => _font.Shape(buffer);

    /// <summary>From the font's own units to shares of the text size.</summary>
    public float Scale(int units) => units * _unit;
}
