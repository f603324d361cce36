using HarfBuzzSharp;
using SkiaSharp;

namespace Gloamfield.Engine.Text;

/// <summary>One opened font file. Its measures are shares of the text size.</summary>
internal sealed class FontFace
{
    private readonly Font _font;
    private readonly float _unit;

    public FontFace(string file, FontEntry entry, int number)
    {
        Data = SKData.Create(file) ?? throw new FileNotFoundException($"the font {file} is missing", file);
        Entry = entry;
        Number = number;
        var face = new Face(new Blob(Data.Data, (int)Data.Size, MemoryMode.ReadOnly), 0);
        _unit = 1f / face.UnitsPerEm;
        _font = new Font(face);
        _font.SetFunctionsOpenType();
        _font.SetScale(face.UnitsPerEm, face.UnitsPerEm);
        CapHeight = _font.OpenTypeMetrics.TryGetPosition(OpenTypeMetricsTag.CapHeight, out var height) ? height * _unit : 0.7f;
    }

    /// <summary>The file, mapped into memory: of the large fonts only a small part is ever read.</summary>
    public SKData Data { get; }

    public FontEntry Entry { get; }

    public int Number { get; }

    public float CapHeight { get; }

    public bool Has(int character) =>
        (Entry.Characters.Length == 0 || Entry.Characters.Contains((char)character)) && _font.TryGetNominalGlyph(character, out _);

    /// <summary>Turns the characters in the buffer into glyphs with their places.</summary>
    public void Shape(HarfBuzzSharp.Buffer buffer) => _font.Shape(buffer);

    /// <summary>From the font's own units to shares of the text size.</summary>
    public float Scale(int units) => units * _unit;
}
