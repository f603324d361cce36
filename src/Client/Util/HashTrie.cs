namespace Gloamfield.Client.Util;

/// <summary>Finds many words in a text in one walk.</summary>
public sealed class HashTrie
{
    private readonly Node _root = new();

    public HashTrie(IEnumerable<string> words)
    {
        foreach (var word in words)
        {
            var node = _root;
            foreach (var letter in word)
            {
                if (!node.Next.TryGetValue(letter, out var next))
                    node.Next[letter] = next = new Node();
                node = next;
            }

            node.IsEnd = word.Length > 0;
        }
    }

    /// <summary>The first place where a word stands, and the longest one there; an empty range at the end when there is none.</summary>
    public Range FindFirst(string text, int from = 0)
    {
        for (var start = from; start < text.Length; start++)
        {
            var length = LongestAt(text, start);
            if (length > 0)
                return start..(start + length);
        }

        return text.Length..text.Length;
    }

    /// <summary>Every letter that belongs to a word becomes the given one.</summary>
    public string Replace(string text, char replaceChar)
    {
        var letters = text.ToCharArray();
        for (var start = 0; start < text.Length; start++)
            letters.AsSpan(start, LongestAt(text, start)).Fill(replaceChar);
        return new string(letters);
    }

    private int LongestAt(string text, int start)
    {
        var longest = 0;
        var node = _root;
        for (var i = start; i < text.Length && node.Next.TryGetValue(text[i], out node!); i++)
        {
            if (node.IsEnd)
                longest = i - start + 1;
        }

        return longest;
    }

    private sealed class Node
    {
        public Dictionary<char, Node> Next { get; } = [];

        public bool IsEnd { get; set; }
    }
}
