namespace Gloamfield.Engine.Text;

/// <summary>Which picture of a glyph is wanted. Lengths are whole numbers, so that texts of almost the same size share theirs.</summary>
/// <param name="Size">In half pixels.</param>
/// <param name="Phase">How many quarters of a pixel it stands right of a whole one: without it, small letters would stand unevenly.</param>
/// <param name="Rim">The width of the outline in quarters of a pixel; 0 for the letter itself.</param>
/// <param name="Drop">How far below the letter its shadow lies, in quarters of a pixel.</param>
internal readonly record struct GlyphLook(FontFace Face, ushort Glyph, int Size, int Phase, bool IsBold, int Rim, int Drop)
{
    public const int LargestSize = 1023;

    /// <summary>All of it in one number, which is found quicker.</summary>
    public ulong Key =>
        Glyph | (ulong)Size << 16 | (ulong)Rim << 26 | (ulong)Drop << 36 | (ulong)Phase << 46 | BoldBit << 48 | (ulong)Face.Number << 49;

    private ulong BoldBit => IsBold ? 1ul : 0;
}
