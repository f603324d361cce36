namespace Gloamfield.Reserve.Widgets;

/// <summary>Fills the <see cref="ListView"/> beside it by numbers, and shows arrows towards what is out of sight.</summary>
public sealed class AdvancedList : Component
{
    private const float LeastWay = 10; // a list that scrolls less needs no arrows

    public bool m_IsShowArrow = true;
    public SceneObject? m_PointingFirstArrow;
    public SceneObject? m_PointingEndArrow;
    public Direction m_Direction;

    /// <summary>Cells side by side, across the way that it scrolls.</summary>
    public int m_Row = 1;

    public float m_Spacing;

    private ListView _list = null!;
    private Action<BaseListCell, int>? _fill;

    public enum Direction { Horizontal, Vertical }

    public void Init(int dataCount, Action<BaseListCell, int> callBack)
    {
        _fill = callBack;
        UpdateList(dataCount);
    }

    /// <summary>With another count than before it goes back to its start.</summary>
    public void UpdateList(int count)
    {
        if (!Enabled)
            return;
        var position = count == _list.Count ? _list.Position : Vector2.Zero;
        _list.Show(count, Fill);
        _list.Position = position;
    }

    /// <summary>Fills all cells in sight again.</summary>
    public void UpdateList()
    {
        for (var number = 1; number <= _list.Count; number++)
            UpdateCell(number);
    }

    /// <param name="index">Counted from 1.</param>
    public void UpdateCell(int index)
    {
        if (_list.RowAt(index - 1) is { } row)
            Fill(row, index - 1);
    }

    public void ClearEvent() => _fill = null;

    protected override void OnWoken()
    {
        _list = Get<ListView>() ?? throw new InvalidOperationException($"{this} needs a ListView");
        (_list.IsSideways, _list.PerLine, _list.Gap) = (m_Direction == Direction.Horizontal, m_Row, new Vector2(m_Spacing));
        if (!(Enabled = _list.Row.Has<BaseListCell>()))
            Stage.Log.Error("m_CellGameObject 需要BaseListCell类型组件 (it needs a BaseListCell)");
    }

    protected override void OnLateUpdated(float seconds)
    {
        var along = _list.IsSideways ? 0 : 1;
        var scrolls = m_IsShowArrow && _list.Limit[along] >= LeastWay;
        Utils.SetObjActive(m_PointingFirstArrow, scrolls && _list.Share[along] > 0.1f);
        Utils.SetObjActive(m_PointingEndArrow, scrolls && _list.Share[along] < 0.9f);
    }

    private void Fill(SceneObject row, int index) => _fill?.Invoke(row.Get<BaseListCell>()!, index);
}
