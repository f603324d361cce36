using System.Numerics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Ui;

/// <summary>
/// A list of any length. Only the rows in view exist as objects: what leaves on one side comes back on the other with something new
/// to show. The object "Row" below it says what a row is; one without a height of its own is as high as its content.
/// </summary>
/// <example><![CDATA[
/// <UiRect stretch="all">
///   <ListView PerLine="5" Gap="12" Padding="20" />
///   <UiRect name="Row" size="110,120"> ... </UiRect>
/// </UiRect>
/// ]]></example>
public sealed class ListView : Scroller
{
    private const float SnapTime = 0.2f;

    /// <summary>What rows are made from. Another one takes effect when the list is next shown or reset.</summary>
    public Template Row = null!;

    private readonly LineTrack _track = new();
    private readonly RowPool _rows;
    private Action<SceneObject, int>? _fill;
    private Template? _usedRow;
    private int _perLine = 1;
    private bool _isStale;
    private bool _keepsEnd;
    private (int Index, float Seconds, float ViewShare, float RowShare)? _request;
    private float _preparedWidth;
    private (Vector2 Position, Area Area, float Margin) _arrangedFor;

    public ListView() => _rows = new RowPool(MakeRow);

    /// <summary>Raised when another row has come to the middle of the view.</summary>
    public event Action<int>? MiddleChanged;

    /// <summary>Raised when a row that can be touched was clicked.</summary>
    public event Action<int>? RowClicked;

    /// <summary>Goes from left to right instead of from the top down.</summary>
    public bool IsSideways { get; set; }

    /// <summary>How many rows stand side by side; 0 is as many as there is room for.</summary>
    public int PerLine { get; set; } = 1;

    public Vector2 Gap { get; set; }

    public Edges Padding { get; set; }

    /// <summary>After the last row comes the first one again.</summary>
    public bool IsEndless { get; set; }

    /// <summary>Comes to rest with a row in the middle.</summary>
    public bool Snaps { get; set; }

    /// <summary>How much smaller a row is at the edge of the view than in the middle: from 0, not at all, to 1.</summary>
    public float Shrink { get; set; }

    public int Count { get; private set; }

    public int MiddleIndex { get; private set; } = -1;

    public override Vector2 Limit
    {
        get
        {
            Prepare();
            var limit = IsEndless ? float.PositiveInfinity : MathF.Max(0, ContentLength - ViewLength);
            return IsSideways ? new Vector2(limit, 0) : new Vector2(0, limit);
        }
    }

    /// <summary>How long it would be with all rows in view.</summary>
    public float ContentLength => Along(Padding.Sum) + _track.Length;

    private protected override Stretch Axes => IsSideways ? Stretch.X : Stretch.Y;

    private ScrollAxis Axis => IsSideways ? X : Y;

    private float ViewLength => Along(Rect.Size);

    private float PaddingBefore => IsSideways ? Padding.Left : Padding.Top;

    /// <summary>Shows items in rows that have a component of a class. The position stays, as far as there is something to see.</summary>
    public void Show<TRow, TItem>(IReadOnlyList<TItem> items, Action<TRow, TItem> fill, bool keepEnd = false) where TRow : class =>
        Show(items.Count, (row, index) => fill(PartOf<TRow>(row), items[index]), keepEnd);

    /// <param name="fill">Makes a row show what belongs to a number; called whenever one comes into view.</param>
    /// <param name="keepEnd">Keeps the distance to the end instead of that to the start.</param>
    public void Show(int count, Action<SceneObject, int> fill, bool keepEnd = false)
    {
        _fill = fill;
        Reset(count, keepEnd);
    }

    /// <summary>Everything may have changed: all rows are filled again by the end of the step.</summary>
    public void Reset(int count, bool keepEnd = false)
    {
        Count = count;
        _keepsEnd = keepEnd;
        _isStale = true;
    }

    /// <summary>There are more rows now. What is in view stays there, unless the new ones come between.</summary>
    public void Insert(int index, int count = 1) => Splice(index, count, _track.Insert);

    public void Remove(int index, int count = 1) => Splice(index, -count, (line, _) => _track.Remove(line, count));

    /// <summary>Makes one row longer or shorter along the list, as when it unfolds; its start stays.</summary>
    public void SetLength(int index, float length)
    {
        Prepare();
        _track.SetLength(index / _perLine, length);
        _arrangedFor = default;
    }

    /// <summary>Goes to a row by the end of the step, or on the way from then on.</summary>
    /// <param name="viewShare">The place in the view where it comes to: 0 the start, 0.5 the middle.</param>
    /// <param name="rowShare">The place of the row that comes there.</param>
    public void ScrollTo(int index, float seconds = 0, float viewShare = 0, float rowShare = 0) =>
        _request = (index, seconds, viewShare, rowShare);

    /// <summary>The object that shows a row, if it is in view.</summary>
    public SceneObject? RowAt(int index)
    {
        for (var number = _rows.First; number < _rows.End; number++)
        {
            if (IndexOf(number) == index)
                return _rows[number].Object;
        }

        return null;
    }

    /// <summary>What a row object shows now, -1 for nothing.</summary>
    public int IndexOf(SceneObject row)
    {
        for (var number = _rows.First; number < _rows.End; number++)
        {
            if (_rows[number].Object == row)
                return IndexOf(number);
        }

        return -1;
    }

    protected internal override bool TakesWheel(Vector2 notches)
    {
        if (!Snaps || Count == 0)
            return base.TakesWheel(notches);
        var way = notches.Y != 0 ? -notches.Y : notches.X;
        ScrollToLine(LineAt(Axis.Destination + ViewLength / 2 - PaddingBefore) + MathF.Sign(way), SnapTime, 0.5f, 0.5f);
        return true;
    }

    internal override void OnRefreshed()
    {
        _isStale |= Across(Rect.Size) != _preparedWidth;
        Prepare();
        MeasureRows();
        if (_request is { } request)
        {
            _request = null;
            Go(request);
        }

        var margin = Stage.Ui.Focus.IsVisible ? _track.Usual : 0; // so that keys find a next row to go to
        var now = (Position, Rect.Area, margin);
        if (now == _arrangedFor)
            return;
        _arrangedFor = now;
        if (Count > 0)
            FindRows(margin);
        PlaceRows();
        _rows.HideSpare();
    }

    private protected override void Follow()
    {
        // The rows follow at the end of the step, when the list has its size.
    }

    private protected override void Settle()
    {
        if (Snaps && Count > 0)
            Axis.SettleAt(PositionOf(LineAt(Axis.Rest + ViewLength / 2 - PaddingBefore + Along(Gap) / 2), 0.5f, 0.5f));
    }

    private static TRow PartOf<TRow>(SceneObject row) where TRow : class =>
        row.Get<TRow>() ?? throw new InvalidOperationException($"{row} has no {typeof(TRow).Name}");

    private float Along(Vector2 size) => IsSideways ? size.X : size.Y;

    private float Across(Vector2 size) => IsSideways ? size.Y : size.X;

    private int IndexOf(int number) => IsEndless ? (number % Count + Count) % Count : number;

    // Lines; in an endless list they go on in both directions

    private int LineAt(float place) => IsEndless ? (int)MathF.Floor(place / (_track.Usual + _track.Gap)) : _track.LineAt(place);

    private float StartOf(int line) => IsEndless ? line * (_track.Usual + _track.Gap) : _track.StartOf(line);

    private float LengthOf(int line) => IsEndless ? _track.Usual : _track.LengthOf(line);

    private float PositionOf(int line, float viewShare, float rowShare) =>
        PaddingBefore + StartOf(line) + rowShare * LengthOf(line) - viewShare * ViewLength;

    /// <summary>Takes in what was set since the last time.</summary>
    private void Prepare()
    {
        if (!_isStale)
            return;
        _isStale = false;
        if (_usedRow != Row)
            _rows.DestroyAll();
        _usedRow = Row;
        _preparedWidth = Across(Rect.Size);
        _rows.Keep(0, 0);
        _arrangedFor = default;

        var rowLength = 1f;
        if (Count > 0)
        {
            var row = _rows.Any();
            var cell = Across(new Vector2(row.WantedWidth, row.WantedHeight(row.WantedWidth)) + Gap);
            var fitting = Math.Max(1, (int)(Across(Rect.Size - Padding.Sum + Gap) / MathF.Max(1, cell)));
            _perLine = IsEndless ? 1 : PerLine > 0 ? PerLine : fitting;
            rowLength = IsSideways ? row.WantedWidth : row.WantedHeight(WidthOf(row));
        }

        var before = _track.Length;
        _track.Reset((Count + _perLine - 1) / _perLine, rowLength, Along(Gap));
        if (_keepsEnd)
            Axis.Shift(_track.Length - before);
        _keepsEnd = false;
        if (!IsMoving && !IsEndless)
            Stop(); // within the new ends
    }

    private void Splice(int index, int added, Action<int, int> change)
    {
        Prepare();
        Count += added;
        if (_perLine > 1 || IsEndless)
        {
            _isStale = true;
            return;
        }

        var before = _track.Length;
        var isAbove = index < _track.LineAt(Axis.Position - PaddingBefore);
        change(index, added);
        if (isAbove)
            Axis.Shift(_track.Length - before);
        _rows.Keep(0, 0);
        _arrangedFor = default;
    }

    private void Go((int Index, float Seconds, float ViewShare, float RowShare) to)
    {
        var line = to.Index / _perLine;
        if (IsEndless && Count > 0)
        {
            var here = LineAt(Axis.Position + ViewLength / 2 - PaddingBefore);
            var way = IndexOf(to.Index - here); // the shorter way round
            line = here + (way > Count / 2 ? way - Count : way);
        }

        ScrollToLine(line, to.Seconds, to.ViewShare, to.RowShare);
    }

    private void ScrollToLine(int line, float seconds, float viewShare, float rowShare) =>
        ScrollTo(new Vector2(PositionOf(line, viewShare, rowShare)), seconds);

    /// <summary>Sees to it that every row in view has an object, and no other one.</summary>
    private void FindRows(float margin)
    {
        var start = Axis.Position - PaddingBefore - margin;
        var firstLine = LineAt(start);
        if (StartOf(firstLine) + LengthOf(firstLine) < start)
            firstLine++; // only the gap behind it is in view
        var first = firstLine * _perLine;
        _rows.Keep(first, (LineAt(start + ViewLength + 2 * margin) + 1) * _perLine);
        while (_rows.First > first)
        {
            var length = LengthOf((_rows.First - 1) / _perLine);
            Fill(_rows.AddBefore(), _rows.First);
            Axis.Shift(LengthOf(_rows.First / _perLine) - length); // what is in view stays there
        }

        var end = Axis.Position - PaddingBefore + ViewLength + margin;
        var last = IsEndless ? int.MaxValue : Count;
        while (_rows.End < last && StartOf(_rows.End / _perLine) < end)
            Fill(_rows.AddBehind(), _rows.End - 1);
        var needed = _rows.End;
        while (needed > _rows.First && StartOf((needed - 1) / _perLine) >= end)
            needed--;
        _rows.Keep(_rows.First, needed);
    }

    private void Fill(UiRect row, int number)
    {
        row.Offset = Vector2.Zero;
        try
        {
            _fill?.Invoke(row.Object, IndexOf(number));
        }
        catch (Exception fault)
        {
            Stage.Log.Error($"{this} could not fill row {IndexOf(number)}", fault);
        }

        Measure(row, number);
    }

    /// <summary>What is shown may have grown or shrunk since it came into view.</summary>
    private void MeasureRows()
    {
        for (var number = _rows.First; number < _rows.End; number++)
            Measure(_rows[number], number);
    }

    private void Measure(UiRect row, int number)
    {
        if (_perLine > 1 || IsEndless || !row.IsAuto(Axes))
            return;
        var length = IsSideways ? row.WantedWidth : row.WantedHeight(WidthOf(row));
        if (length == _track.LengthOf(number))
            return;
        _track.SetLength(number, length);
        _arrangedFor = default;
    }

    private void PlaceRows()
    {
        var (area, size) = (Rect.Area, Rect.Size);
        var middle = Axis.Position + ViewLength / 2;
        var (middleIndex, nearest) = (-1, float.PositiveInfinity);
        var across = Across(size - Padding.Sum) + Across(Gap);
        for (var number = _rows.First; number < _rows.End; number++)
        {
            var row = _rows[number];
            var line = IsEndless ? number : number / _perLine;
            var length = LengthOf(line);
            var start = PaddingBefore + StartOf(line);
            var cell = across / _perLine - Across(Gap);
            var cellStart = (IsSideways ? Padding.Top : Padding.Left) + (IsEndless ? 0 : number % _perLine) * (cell + Across(Gap));
            var distance = start + length / 2 - middle;
            if (MathF.Abs(distance) < nearest)
                (middleIndex, nearest) = (IndexOf(number), MathF.Abs(distance));

            var width = IsSideways ? length : WidthOf(row);
            var height = !IsSideways ? length : row.Stretches(Stretch.Y) ? cell : row.WantedHeight(width);
            var left = IsSideways ? start - Axis.Position : cellStart + (cell - width) / 2;
            var top = IsSideways ? cellStart + (cell - height) / 2 : start - Axis.Position;
            row.Place(new Area(area.Min.X + left, area.Max.Y - top - height, area.Min.X + left + width, area.Max.Y - top));
            if (Shrink > 0)
                row.LocalScale = new Vector2(1 - Shrink * MathF.Min(1, MathF.Abs(distance) / (ViewLength / 2)));
        }

        if (middleIndex == MiddleIndex)
            return;
        MiddleIndex = middleIndex;
        if (middleIndex >= 0)
            Raise(MiddleChanged, middleIndex);
    }

    private float WidthOf(UiRect row) =>
        !IsSideways && row.Stretches(Stretch.X) ? (Rect.Width - Padding.Sum.X + Gap.X) / _perLine - Gap.X : row.WantedWidth;

    private UiRect MakeRow()
    {
        var row = Row.Create(Object).Transform as UiRect ?? throw new InvalidOperationException($"the rows of {this} need a UiRect");
        row.IsInList = true;
        if (row.Object.Get<Touchable>() is { } touchable)
            touchable.Clicked += () => RowClicked?.Invoke(IndexOf(row.Object));
        return row;
    }
}
