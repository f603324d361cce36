namespace Gloamfield.Reserve.Words;

/// <summary>
/// The searches of <see cref="HashTrie"/> in one flat array: a letter leads from a slot to the slot at its base plus the letter's
/// code, if that one names it as its parent. Words are told by their places in the list.
/// </summary>
public sealed class DoubleArrayTrie
{
    private Slot?[] _slots = [new Slot(Parent: -1, Label: '\0', Value: -1)];

    public void Build(List<string> keywords)
    {
        var words = new HashTrie();
        words.Build(keywords);
        _slots = [new Slot(Parent: -1, Label: '\0', Value: -1)];
        Place(words.Root, 0);
    }

    public bool Contains(string text) => Search(text).Any();

    /// <returns>-1 when there is none.</returns>
    public int FindFirst(string text) => Search(text).Select(static found => found.Index).FirstOrDefault(-1);

    public List<int> FindAll(string text) => [.. Search(text).Select(static found => found.Index)];

    public string Replace(string text, char replaceChar)
    {
        var letters = text.ToCharArray();
        foreach (var found in Search(text))
            letters.AsSpan(found.Letters).Fill(replaceChar);
        return new string(letters);
    }

    /// <summary>Writes the used slots as a table, to the terminal unless told otherwise.</summary>
    public void Print(TextWriter? output = null)
    {
        (string Title, Func<int, Slot, object> Cell)[] rows =
        [
            ("idx", (at, _) => at), ("base", (_, slot) => slot.Base), ("leaf", (_, slot) => slot.Value >= 0 ? 1 : 0),
            ("idx", (_, slot) => slot.Value), ("char", (_, slot) => slot.Label), ("check", (_, slot) => slot.Parent),
        ];
        foreach (var (title, cell) in rows)
        {
            var cells = _slots.Select((slot, at) => slot == null ? "" : $"{cell(at, slot)}\t");
            (output ?? Console.Out).Write($"\n{title}\n{string.Concat(cells)}");
        }
    }

    private Slot? At(int place) => place < _slots.Length ? _slots[place] : null;

    private int Transfer(int state, char letter) => _slots[state]!.Base + letter;

    /// <summary>Finds a base at which all children fit: moving it later, for one of them, would lose the others.</summary>
    private void Place(HashTrie.TrieNode node, int state)
    {
        while (node.Next.Keys.Any(letter => At(Transfer(state, letter)) != null))
            _slots[state]!.Base++;
        foreach (var (letter, child) in node.Next)
        {
            var place = Transfer(state, letter);
            if (place >= _slots.Length)
                Array.Resize(ref _slots, place * 2);
            _slots[place] = new Slot(state, letter, child.End ? child.Results[0].Index : -1);
        }

        foreach (var (letter, child) in node.Next)
            Place(child, Transfer(state, letter));
    }

    private IEnumerable<(Range Letters, int Index)> Search(string text)
    {
        for (var start = 0; start < text.Length; start++)
        {
            for (var (end, state) = (start, 0); end < text.Length && At(Transfer(state, text[end]))?.Parent == state; end++)
            {
                state = Transfer(state, text[end]);
                if (_slots[state]!.Value is >= 0 and var index)
                    yield return (start..(end + 1), index);
            }
        }
    }

    /// <param name="Value">The word that ends here, or -1.</param>
    private sealed record Slot(int Parent, char Label, int Value)
    {
        public int Base { get; set; } = 1;
    }
}
