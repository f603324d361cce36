namespace Gloamfield.Client.Ui;

/// <summary>An endless row of things to choose from: the one in the middle is chosen.</summary>
public sealed class RecyclerLoopingAdapter : RecyclerAdapter
{
    private const int MIN_ITEMS = 4;

    public event Action<int>? OnSelectedValueChanged;

    /// <summary>What the first row stands for.</summary>
    public int startItemNumber { get; set; }

    public int increment { get; set; } = 1;

    public int SelectedValue { get; private set; }

    public bool IsDragging => List.IsDragged;

    public int GetItemValueAtIndex(int index) => startItemNumber + index * increment;

    /// <summary>With fewer than four rows the same one would be seen twice: it keeps what it has.</summary>
    public override void SetItems(IEnumerable<RecyclerBaseModel> items, bool freezeEnd = false)
    {
        var all = items.ToList();
        if (all.Count >= MIN_ITEMS)
            base.SetItems(all, freezeEnd);
        else
            Utils.Debugger.LogWarning($"循环列表长度必须大于{MIN_ITEMS} (a list that goes round needs more rows)");
    }

    protected override void OnWoken()
    {
        (List.IsEndless, List.Snaps) = (true, true);
        List.MiddleChanged += Select;
    }

    private void Select(int index)
    {
        var before = SelectedValue;
        SelectedValue = GetItemValueAtIndex(index);
        if (SelectedValue != before)
            OnSelectedValueChanged?.Invoke(SelectedValue);
    }
}
