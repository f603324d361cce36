/*
 * Checks ListView by what can be seen of it: which rows exist, where they lie, and how drags,
 * wheel, keys and changed data move them. Each test builds its own TestScreen, fills the list
 * through Numbers or Show, acts, and lets the stage step before it reads the rows. World positions
 * start in the middle of the list with Y upwards, while Position.Y counts down from the top of the
 * content.
 */
using System.Numerics;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Engine.Tests.Ui;

public sealed class ListTests
{
    /// <summary>
    /// The view is 400 high and a row begins every 50, 40 for itself and 10 for the gap. Row i
    /// spans 5 + 50i to 45 + 50i, so row 7 ends at 395 and row 8 is out of view.
    /// </summary>
    private const string Plain = """
        <UiRect name="List" size="300,400"><ListView Gap="10" Padding="0,5" /><UiRect name="Row" size="200,40"><Button /></UiRect></UiRect>
        """;

    [Fact]
    public void Ten_thousand_rows_need_the_objects_of_ten()
    {
        using var screen = new TestScreen(Plain);
        var list = Numbers(screen, 10_000);
        Assert.Equal("0 1 2 3 4 5 6 7", Shown(list));
        Assert.Equal(new Vector2(0, 10_000 * 50), list.Limit + new Vector2(0, 400)); // no gap after the last, 5 before and behind

        list.ScrollTo(5000, viewShare: 0.5f, rowShare: 0.5f);
        screen.Stage.Step();
        Assert.Equal(0, list.RowAt(5000)!.Transform.Position.Y, 2);
        // Far past the end, so the position is held at 499,600: row 9991 ends just before that at
        // 499,595, and row 9992 begins at 499,605.
        list.Position = new Vector2(0, 1e9f);
        screen.Stage.Step();
        Assert.Equal("9992 9993 9994 9995 9996 9997 9998 9999", Shown(list));
        // Three distant places have been shown by now, so the count stays this low only if row
        // objects are used again.
        Assert.InRange(list.Object.Children.Count, 8, 10);
    }

    [Fact]
    public void A_drag_moves_the_rows_without_pressing_them()
    {
        using var screen = new TestScreen(Plain);
        var list = Numbers(screen, 100);
        var clicks = 0;
        // The handlers sit on row objects, not on indexes: the last click counts only if one of
        // these objects shows the middle row by then.
        foreach (var row in list.Object.Children)
            row.Get<Button>()!.Clicked += () => clicks++;

        // The top of the view is at 200, so row 5 spans -55 to -95 and this presses its middle.
        screen.Press(0, -75);
        Assert.True(list.RowAt(5)!.Get<Button>()!.IsDown);
        screen.Drag(0, 125, steps: 10);
        Assert.True(list.IsDragged);
        Assert.False(list.RowAt(5)!.Get<Button>()!.IsDown);
        var letGoAt = list.Position.Y;
        Assert.InRange(letGoAt, 170, 200);
        screen.Release();

        screen.Stage.Run(0.2f);
        Assert.InRange(list.Position.Y, letGoAt + 50, 3000); // it runs on
        screen.Click(0, 0); // and is caught
        Assert.False(list.IsMoving);
        Assert.Equal(0, clicks);
        screen.Click(0, list.RowAt(list.MiddleIndex)!.Transform.Position.Y);
        Assert.Equal(1, clicks);

        list.Position = Vector2.Zero;
        screen.Press(0, 0);
        screen.Drag(0, -150);
        Assert.InRange(list.Position.Y, -100, -20); // beyond the end it follows less
        screen.Release();
        screen.Stage.Run(1);
        Assert.Equal(0, list.Position.Y);

        screen.Stage.Input.TurnWheel(new(0, -2));
        screen.Stage.Run(0.5f);
        Assert.Equal(180, list.Position.Y, 1);

        list.Show(200, static (_, _) => { });
        // A share of 1 is the end: 200 rows make 10,000, so Position has to be 9,600 at once,
        // without a step.
        list.Share = new(0, 1);
        Assert.Equal(list.ContentLength - 400, list.Position.Y);
    }

    [Fact]
    public void Rows_as_high_as_their_content_keep_their_place()
    {
        using var screen = new TestScreen("""
            <UiRect name="List" size="300,400"><ListView /><UiRect name="Row" stretch="x"><FakeText /></UiRect></UiRect>
            """);
        var list = screen.Get<ListView>("List");
        // In a width of 300 the lengths 300, 600 and 900 wrap to one, two and three lines of 20
        // each.
        list.Show(1000, static (row, index) => row.Get<FakeText>()!.Length = 300 * (1 + index % 3));
        screen.Stage.Step();
        Assert.Equal([20, 40, 60], Enumerable.Range(0, 3).Select(i => ((UiRect)list.RowAt(i)!.Transform).Height));

        list.ScrollTo(500);
        screen.Stage.Step();
        var (row, place) = (list.RowAt(501)!, list.RowAt(501)!.Transform.Position.Y);
        list.Position -= new Vector2(0, 100); // rows come into view above, larger than was thought
        screen.Stage.Step();
        // Row 501 moves by the 100 scrolled and no more, whatever heights are measured above it on
        // the way.
        Assert.Equal(place - 100, list.RowAt(501)!.Transform.Position.Y, 2);
        Assert.Equal(300, ((UiRect)row.Transform).Width);

        list.Position = Vector2.Zero;
        screen.Stage.Step();
        list.RowAt(0)!.Get<FakeText>()!.Length = 900; // it unfolds
        screen.Stage.Step();
        // Row 0 is now 60 high and row 1 is 40, so the middle of row 1 lies 80 below the top at
        // 200.
        Assert.Equal(200 - 60 - 20, list.RowAt(1)!.Transform.Position.Y, 2);
    }

    [Fact]
    public void Rows_come_and_go_around_what_is_in_view()
    {
        using var screen = new TestScreen(Plain);
        var items = Enumerable.Range(0, 100).ToList();
        var list = screen.Get<ListView>("List");
        list.Show<Transform, int>([], static (_, _) => { });
        // The lambda reads items when a row is filled, so items has to change before the list is
        // told.
        list.Show(items.Count, (row, index) => row.Name = $"{items[index]}");
        list.ScrollTo(50);
        screen.Stage.Step();
        var place = screen.Stage.FindByName("52")!.Transform.Position;

        items.InsertRange(10, [1000, 1001]);
        list.Insert(10, 2);
        items.RemoveAt(3);
        list.Remove(3);
        screen.Stage.Step();
        // Item 52 goes to index 54 and then 53, but both changes are above the view, so it must
        // not move.
        Assert.Equal(place, screen.Stage.FindByName("52")!.Transform.Position);

        items.RemoveRange(5, items.Count - 5);
        list.Reset(5);
        screen.Stage.Step();
        Assert.Equal(0, list.Position.Y);
        Assert.Equal("0 1 2 4 5", Shown(list, row => row.Name));

        list.Reset(0);
        screen.Stage.Step();
        Assert.Equal("", Shown(list));
        items.AddRange([6, 7, 8, 9]);
        list.Reset(items.Count, keepEnd: true);
        screen.Stage.Step();
        // Nine rows make 450. Kept at the end, the view starts at 50, just past item 0, which ends
        // at 45.
        Assert.Equal("1 2 4 5 6 7 8 9", Shown(list, row => row.Name));
    }

    [Fact]
    public void A_grid_has_several_in_a_line()
    {
        using var screen = new TestScreen("""
            <UiRect name="List" size="320,200"><ListView PerLine="0" Gap="10" />
              <UiRect name="Row" size="100,80"><Button /></UiRect>
            </UiRect>
            """);
        var list = Numbers(screen, 20);
        // With PerLine 0 the width decides: three of 100 and two gaps of 10 fill 320. Lines begin
        // every 90, so three of them reach into the 200 in view.
        Assert.Equal("0 1 2 3 4 5 6 7 8", Shown(list));
        Assert.Equal(new Vector2(0, 60), list.RowAt(1)!.Transform.Position);
        Assert.Equal(new Vector2(110, -30), list.RowAt(5)!.Transform.Position);

        list.Position = new Vector2(0, 10_000);
        screen.Stage.Step();
        Assert.Equal("12 13 14 15 16 17 18 19", Shown(list));

        screen.Stage.Ui.Focus.MoveTo(list.RowAt(13)!.Get<Button>());
        for (var i = 0; i < 4; i++)
        {
            screen.Strike(Key.Up); // the first one only shows the focus
            screen.Stage.Run(0.3f);
        }

        // Three strikes move the focus up a line each, from 13 to 10, 7 and 4.
        Assert.Equal(list.RowAt(4), screen.Stage.Ui.Focus.Current!.Object);
        Assert.Equal(90 - screen.Stage.Ui.Focus.FrameMargin, list.Position.Y, 1);
    }

    [Fact]
    public void An_endless_list_comes_to_rest_with_a_row_in_the_middle()
    {
        using var screen = new TestScreen("""
            <UiRect name="List" size="500,200"><ListView IsSideways="true" IsEndless="true" Snaps="true" Shrink="0.5" />
              <UiRect name="Row" size="100,80"><Button /></UiRect>
            </UiRect>
            """);
        var list = Numbers(screen, 7);
        var middles = new List<int>();
        list.MiddleChanged += middles.Add;
        list.ScrollTo(0, viewShare: 0.5f, rowShare: 0.5f);
        screen.Stage.Step();
        Assert.Equal("0 1 2 5 6", Shown(list));
        Assert.Equal(1, list.RowAt(0)!.Transform.LocalScale.X);
        // Row 1 lies 100 from the middle, 0.4 of the half view of 250, and a Shrink of 0.5 takes
        // 0.2 off its scale.
        Assert.Equal(0.8f, list.RowAt(1)!.Transform.LocalScale.X, 3);

        screen.Press(0, 0);
        screen.Drag(130, 0, steps: 30);
        screen.Stage.Run(0.2f);
        screen.Release();
        screen.Stage.Run(1);
        Assert.Equal(6, list.MiddleIndex);
        Assert.Equal(0, list.RowAt(6)!.Transform.Position.X, 2);

        list.ScrollTo(1, seconds: 0.3f, viewShare: 0.5f, rowShare: 0.5f);
        screen.Stage.Run(0.4f);
        // The first 0 comes from centring, 6 from the drag; the way from 6 to 1 then leads over 0,
        // across the seam.
        Assert.Equal([0, 6, 0, 1], middles);

        screen.Stage.Input.TurnWheel(new(0, -1));
        screen.Stage.Run(0.3f);
        Assert.Equal(0, list.RowAt(2)!.Transform.Position.X, 2);
    }

    [Fact]
    public void A_moving_list_leaves_no_garbage()
    {
        using var screen = new TestScreen(Plain);
        var list = screen.Get<ListView>("List");
        // Sets a plain number, because a name built from the index would allocate a string and
        // spoil the count.
        list.Show(10_000, static (row, index) => row.Layer = index % 2);
        for (var i = 0; i < 10; i++)
            Roll();

        Assert.Equal(0, Garbage.Of(10, Roll));

        void Roll()
        {
            screen.Stage.Input.TurnWheel(new Vector2(0, -3));
            screen.Stage.Input.Mouse.MoveTo(new Vector2(0, 50));
            screen.Stage.Run(0.2f);
        }
    }

    private static ListView Numbers(TestScreen screen, int count)
    {
        var list = screen.Get<ListView>("List");
        list.Show(count, static (row, index) => row.Name = $"{index}");
        screen.Stage.Step();
        return list;
    }

    /// <summary>
    /// Lists by index, not by place: an endless list that shows 5 6 0 1 2 from the left gives "0 1
    /// 2 5 6".
    /// </summary>
    private static string Shown(ListView list, Func<SceneObject, string>? say = null)
    {
        var inView = Enumerable.Range(0, list.Count).Where(i => list.RowAt(i) != null);
        return string.Join(' ', inView.Select(i => say == null ? $"{i}" : say(list.RowAt(i)!)));
    }
}
