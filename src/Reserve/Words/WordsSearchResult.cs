namespace Gloamfield.Reserve.Words;

/// <summary>A word that was found in a text.</summary>
/// <param name="End">Where its last letter stands.</param>
/// <param name="Index">The number that it was listed with.</param>
public sealed record WordsSearchResult(string? Keyword, int Start, int End, int Index)
{
    public static readonly WordsSearchResult Empty = new(null, 0, 0, -1);

    public bool Success => Keyword != null;

    public override int GetHashCode() => (Start * 31 + End) << (Success ? 2 : 1);

    public override string ToString() => $"{Start}|{Keyword}";
}
