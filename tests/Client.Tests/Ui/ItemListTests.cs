/*
 * Checks that a long list makes do with few row objects and fills them anew as it scrolls. Rows
 * are looked up by the index of their item, so the same lookup works before and after scrolling.
 */
namespace Gloamfield.Client.Tests.Ui;

public sealed class ItemListTests : IDisposable
{
    private const int Bat = 310106;

    private readonly TestScreens _screens = new();

    [Fact]
    public void A_list_of_things_uses_its_rows_again()
    {
        var list = _screens.Stage.Content.Template("Ui/List").Create(ClientEntry.UIDisplay.Normal);
        (((UiRect)list.Transform).Stretch, ((UiRect)list.Transform).Size) = (Stretch.None, new(640, 300));
        // The index doubles as the amount, so a row's text tells which item it shows: even ones
        // are gold, odd ones equipment.
        var items = Enumerable.Range(0, 200).Select(static index => new ItemCommonModel(index % 2 == 0 ? Const.GoldID : Bat, index))
            .ToArray();
        var adapter = list.Get<RecyclerGridAdapter>()!;
        adapter.List.PerLine = 5;
        adapter.SetItems(items);
        _screens.Stage.Step();
        Assert.Equal("×0", Show(0).Count.Text);
        Assert.True(list.Children.Count < 25);

        adapter.List.ScrollTo(150);
        // Rows are moved and filled during a step, so the new place is looked at after it.
        _screens.Stage.Step();
        Assert.Equal("×150", Show(150).Count.Text);
        Assert.False(Show(151).Count.Object.Active); // equipment has no amount
        Assert.True(Show(151).qualitylevel.Object.Active);
        // Still fewer than 25 objects for 200 items, so scrolling to 150 has not left a trail of
        // rows behind.
        Assert.True(list.Children.Count < 25);

        ItemCommonPrefab Show(int index) => adapter.List.RowAt(index)!.Get<ItemCommonPrefab>()!;
    }

    public void Dispose()
    {
        _screens.Dispose();
        Assert.Empty(_screens.Errors);
    }
}
