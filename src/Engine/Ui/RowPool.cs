namespace Gloamfield.Engine.Ui;

/// <summary>The row objects of a list: an unbroken run of them shows something, the others wait to be used again.</summary>
internal sealed class RowPool(Func<UiRect> make)
{
    private readonly List<UiRect> _shown = [];
    private readonly Stack<UiRect> _spare = [];

    /// <summary>The number of the first shown row.</summary>
    public int First { get; private set; }

    /// <summary>The number after the last shown row.</summary>
    public int End => First + _shown.Count;

    public UiRect this[int number] => _shown[number - First];

    /// <summary>Takes back the rows outside a run. Without any left, the next one begins at its start.</summary>
    public void Keep(int first, int end)
    {
        var before = (int)Math.Clamp((long)first - First, 0, _shown.Count);
        TakeBack(0, before);
        First += before;
        var kept = (int)Math.Clamp((long)end - First, 0, _shown.Count);
        TakeBack(kept, _shown.Count - kept);
        if (_shown.Count == 0)
            First = first;
    }

    public UiRect AddBefore()
    {
        First--;
        var row = Take();
        _shown.Insert(0, row);
        return row;
    }

    public UiRect AddBehind()
    {
        var row = Take();
        _shown.Add(row);
        return row;
    }

    /// <summary>Some row, in use or not: it tells how large rows are.</summary>
    public UiRect Any()
    {
        if (_shown.Count > 0)
            return _shown[0];
        if (_spare.Count == 0)
            _spare.Push(make());
        return _spare.Peek();
    }

    /// <summary>Switches off what nobody needed.</summary>
    public void HideSpare()
    {
        foreach (var row in _spare)
            row.Object.Active = false;
    }

    public void DestroyAll()
    {
        TakeBack(0, _shown.Count);
        while (_spare.TryPop(out var row))
            row.Object.Destroy();
    }

    private UiRect Take()
    {
        if (!_spare.TryPop(out var row))
            return make();
        row.Object.Active = true;
        return row;
    }

    private void TakeBack(int start, int count)
    {
        // The last first: a list that is filled anew has each row in its old place, and the keys' focus with it.
        for (var i = start + count - 1; i >= start; i--)
            _spare.Push(_shown[i]);
        _shown.RemoveRange(start, count);
    }
}
