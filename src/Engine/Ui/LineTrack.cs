/*
 * Turns line numbers into positions and back for a run of lines with the same gap between them.
 * After Reset they share one length, so a multiplication or division gives the answer and the
 * arrays stay unused. The first SetLength that differs fills the arrays; from then on StartOf sums
 * starts only as far as it is asked, and each change pulls _known back to the line it touched.
 */
namespace Gloamfield.Engine.Ui;

/// <summary>Where each of many lines begins, measured from the first one. Lines are equally long until somebody says otherwise.</summary>
internal sealed class LineTrack
{
    private float[] _lengths = [];
    private float[] _starts = [];
    private bool _isUneven;
    private int _known; // starts up to here are right

    public int Count { get; private set; }

    /// <summary>The length of lines of which nothing else is known.</summary>
    public float Usual { get; private set; } = 1;

    public float Gap { get; private set; }

    public float Length => Count == 0 ? 0 : StartOf(Count - 1) + LengthOf(Count - 1);

    public void Reset(int count, float usual, float gap)
    {
        (Count, Usual, Gap) = (count, MathF.Max(1, usual), gap);
        _isUneven = false;
    }

    public float LengthOf(int line) => _isUneven ? _lengths[line] : Usual;

    public void SetLength(int line, float length)
    {
        if (LengthOf(line) == length)
            return;
        MakeUneven();
        _lengths[line] = length;
        // The start of this line depends only on the lines before it, so it stays right; later
        // ones are summed again when asked for.
        _known = Math.Min(_known, line);
    }

    public void Insert(int line, int count)
    {
        Count += count;
        if (!_isUneven)
            return;
        // Count is already raised here, so there is room for the tail that moves back.
        Reserve();
        Array.Copy(_lengths, line, _lengths, line + count, Count - count - line);
        _lengths.AsSpan(line, count).Fill(Usual);
        _known = Math.Min(_known, line);
    }

    public void Remove(int line, int count)
    {
        Count -= count;
        if (!_isUneven)
            return;
        Array.Copy(_lengths, line + count, _lengths, line, Count - line);
        _known = Math.Min(_known, line);
    }

    public float StartOf(int line)
    {
        if (!_isUneven)
            return line * (Usual + Gap);
        for (; _known < line; _known++)
            _starts[_known + 1] = _starts[_known] + _lengths[_known] + Gap;
        return _starts[line];
    }

    /// <summary>The last line that begins at or before a position.</summary>
    public int LineAt(float position)
    {
        if (Count == 0 || position <= 0)
            return 0;
        if (!_isUneven)
            return Math.Min(Count - 1, (int)(position / (Usual + Gap)));
        // The search needs every start to be right and in order.
        StartOf(Count - 1);
        var found = _starts.AsSpan(0, Count).BinarySearch(position);
        return found >= 0 ? found : ~found - 1;
    }

    private void MakeUneven()
    {
        if (_isUneven)
            return;
        _isUneven = true;
        _known = 0;
        Reserve();
        _lengths.AsSpan(0, Count).Fill(Usual);
    }

    private void Reserve()
    {
        if (_lengths.Length >= Count)
            return;
        Array.Resize(ref _lengths, Count + Count / 2);
        Array.Resize(ref _starts, _lengths.Length);
    }
}
