using System.Diagnostics.CodeAnalysis;

namespace Gloamfield.Reserve.Words;

/// <summary>Finds many words in a text at once, wherever they begin, also within each other.</summary>
public sealed class HashTrie
{
    private TrieNode _root = new();

    internal TrieNode Root => _root;

    /// <summary>Each word gets the number of its place in the list.</summary>
    public void Build(ICollection<string> keywords) => Build(keywords, [.. Enumerable.Range(0, keywords.Count)]);

    public void Build(ICollection<string> keywords, ICollection<int> indexs)
    {
        if (keywords.Count != indexs.Count)
            throw new ArgumentException("数量不一样 (the counts differ)");
        var numbered = new Dictionary<string, int>();
        foreach (var (word, index) in keywords.Zip(indexs))
            numbered[word] = index;
        Build(numbered);
    }

    public void Build(Dictionary<string, int> keywords)
    {
        _root = new TrieNode();
        foreach (var (word, index) in keywords.Where(static pair => pair.Key != ""))
            word.Aggregate(_root, static (node, letter) => node.Add(letter)).SetResults(word, index);
    }

    public bool Contains(string text) => Search(text).Any();

    public WordsSearchResult FindFirst(string text) => Search(text).FirstOrDefault(WordsSearchResult.Empty);

    public List<WordsSearchResult> FindAll(string text) => [.. Search(text)];

    /// <summary>Every letter that belongs to a word becomes the given one.</summary>
    public string Replace(string text, char replaceChar)
    {
        var letters = text.ToCharArray();
        foreach (var found in Search(text))
            letters.AsSpan(found.Start..(found.End + 1)).Fill(replaceChar);
        return new string(letters);
    }

    private IEnumerable<WordsSearchResult> Search(string text)
    {
        for (var start = 0; start < text.Length; start++)
        {
            var node = _root;
            for (var end = start; end < text.Length && (node = node.GetValue(text[end])) != null; end++)
            {
                foreach (var (word, index) in node.Results)
                    yield return new WordsSearchResult(word, start, end, index);
            }
        }
    }

    /// <summary>All words that begin alike up to here.</summary>
    public sealed class TrieNode
    {
        /// <summary>The words that end here.</summary>
        public List<(string Keyword, int Index)> Results { get; } = [];

        public bool End => Results.Count > 0;

        internal Dictionary<char, TrieNode> Next { get; } = [];

        public TrieNode? GetValue(char c) => Next.GetValueOrDefault(c);

        public bool TryGetValue(char c, [NotNullWhen(true)] out TrieNode? node) => Next.TryGetValue(c, out node);

        public TrieNode Add(char c) => GetValue(c) ?? (Next[c] = new TrieNode());

        public void SetResults(string text, int index) => Results.Add((text, index));

        /// <summary>Takes over the other's words, and those of its ways on that it lacks.</summary>
        public void Merge(TrieNode node)
        {
            Results.AddRange(node.Results);
            foreach (var (letter, child) in node.Next)
                Next.TryAdd(letter, child);
        }
    }
}
