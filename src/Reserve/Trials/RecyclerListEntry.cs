/*
 * Carries generated text rows into two recycling lists: TestModel holds the text, and TestSITem
 * writes it into a label when its list hands it a model. The component fills the wheel once at the
 * start, and the plain list through its public methods.
 */
namespace Gloamfield.Reserve.Trials;

public sealed class TestModel(string text) : RecyclerBaseModel
{
    public string hello => text;
}

/// <summary>The row of <see cref="RecyclerListEntry"/>.</summary>
public sealed class TestSITem : RecyclerBaseItem
{
    public Label title = null!;

    public TestModel? data { get; private set; }

    public override void UpdateViews(RecyclerBaseModel model)
    {
        // A null or a model of another type leaves both the data and the old text in place.
        if (model is TestModel row)
            (data, title.Text) = (row, row.hello);
    }
}

/// <summary>Tries out lists: it fills a wheel, and has four operations on the first plain list below it.</summary>
public sealed class RecyclerListEntry : Component
{
    public RecyclerLoopingAdapter? Adapter;

    private RecyclerListAdapter List => Object.GetBelow<RecyclerListAdapter>()!;

    public void Add() => List.AddOne(1, new TestModel("new H11"));

    public void Sub() => List.RemoveOne(1);

    public void Refresh() => List.SetItems(Rows("reset H", 5));

    public void ScrollTo() => List.ScrollTo(0, seconds: 0.1f);

    protected override void OnStarted()
    {
        Adapter?.SetItems(Rows("H", 10));
        Adapter?.OnSelectedValueChanged += value => Stage.Log.Info($"Select {value}");
    }

    /// <summary>
    /// Numbers run from 0, so Rows("H", 10) gives H0 to H9, with ids 0 to 9.
    /// </summary>
    private static IEnumerable<TestModel> Rows(string text, int count) =>
        Enumerable.Range(0, count).Select(i => new TestModel(text + i) { id = i });
}
