using System.Numerics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Engine.Tests.Ui;

/// <summary>Stands for a text: wants one line of a length, and more lines where there is less room.</summary>
public sealed class FakeText : Component, IContent
{
    public float Length { get; set; }

    public float WantedWidth => Length;

    public float WantedHeight(float width) => width <= 0 ? 0 : MathF.Ceiling(Length / width) * 20;
}

public sealed class LayoutTests
{
    [Theory]
    // a row is as large as its content, one below the other in the middle
    [InlineData("<Row gap='10' padding='5,6'>", "<UiRect size='30,40' /><UiRect size='50,20' />", "0 0 100 52 | 5 6 35 46 | 45 16 95 36")]
    // what grows takes the rest; stretched across, it is as high as the row
    [InlineData("<Row size='200,50' gap='10'>", "<UiRect size='30,40' /><UiRect stretch='y' grow='1' /><UiRect size='40' />",
        "0 0 200 50 | 0 5 30 45 | 40 0 150 50 | 160 5 200 45")]
    // a text too long for its row gives way
    [InlineData("<Row size='100,50'>", "<UiRect size='40' /><UiRect><FakeText Length='120' /></UiRect>",
        "0 0 100 50 | 0 5 40 45 | 40 5 100 45")]
    [InlineData("<Row size='100,20' align='right'>", "<UiRect size='30,20' />", "0 0 100 20 | 70 0 100 20")]
    // a column wraps its texts and grows with them
    [InlineData("<Column width='100' gap='4' padding='10'>", "<UiRect><FakeText Length='150' /></UiRect><UiRect size='50,30' />",
        "0 0 100 94 | 10 44 90 84 | 25 10 75 40")]
    [InlineData("<Column size='100' align='top-left'>", "<UiRect size='50,30' /><UiRect stretch='x' height='20' />",
        "0 0 100 100 | 0 70 50 100 | 0 50 100 70")]
    [InlineData("<Column size='100'>", "<UiRect size='50,30' /><UiRect stretch='all' />", "0 0 100 100 | 25 70 75 100 | 0 0 100 70")]
    // three cells in a width for two, the last one in the middle
    [InlineData("<Grid width='130' gap='10,5'>", "<UiRect size='50,30' /><UiRect size='50,30' /><UiRect size='50,30' />",
        "0 0 130 65 | 10 35 60 65 | 70 35 120 65 | 40 0 90 30")]
    [InlineData("<Grid columns='2' cell='60,40' align='left'>", "<UiRect /><UiRect size='20' /><UiRect />",
        "0 0 120 80 | 0 40 60 80 | 80 50 100 70 | 0 0 60 40")]
    // who is off or free takes no room
    [InlineData("<Row>",
        "<UiRect size='30' active='false' /><UiRect size='20' /><UiRect free='true' size='6' anchor='top-right' pivot='center' />",
        "0 0 20 20 | 0 0 20 20 | 17 17 23 23")]
    public void Layouts_place_what_they_hold(string layout, string items, string expected)
    {
        var opening = layout.Replace(">", " pivot='bottom-left'>");
        var closing = $"</{layout[1..layout.IndexOfAny([' ', '>'])]}>";
        using var test = new TestStage(("Page.xml", opening + items + closing));
        var page = test.Stage.Content.Template("Page").Create(test.Stage);

        ((UiRect)page.Transform).Refresh();

        var areas = page.Children.Where(child => child.Active).Prepend(page).Select(thing => ((UiRect)thing.Transform).WorldArea);
        Assert.Equal(expected, string.Join(" | ", areas.Select(area => $"{area.Min.X:0} {area.Min.Y:0} {area.Max.X:0} {area.Max.Y:0}")));
    }

    [Fact]
    public void Layouts_within_layouts_follow_their_texts_and_leave_motion_alone()
    {
        using var test = new TestStage(("Page.xml", """
            <Column gap='10'>
              <Row name='Line'><UiRect size='20' /><UiRect name='Text'><FakeText Length='50' /></UiRect></Row>
              <UiRect name='Foot' size='10' />
            </Column>
            """));
        var page = test.Stage.Content.Template("Page").Create(test.Stage);
        var column = (Column)page.Transform;
        column.Refresh();
        Assert.Equal(new Vector2(70, 40), column.Size);

        page.Find("Foot")!.Transform.LocalPosition += new Vector2(0, -8); // a button on its way down
        page.Find("Line/Text")!.Get<FakeText>()!.Length = 80;
        column.Refresh();

        Assert.Equal(new Vector2(100, 40), column.Size);
        Assert.Equal(new Vector2(0, -8), ((UiRect)page.Find("Foot")!.Transform).Offset);

        var stranger = new SceneObject(test.Stage, "Stranger", transform: new UiRect { Size = new(10, 10), LocalPosition = new(500, 500) });
        stranger.SetParent(page);
        column.Refresh();
        Assert.Equal(new Area(-5, -30, 5, -20), ((UiRect)stranger.Transform).WorldArea);
    }

    [Fact]
    public void A_shape_is_kept()
    {
        using var test = new TestStage(("Page.xml", """
            <UiRect size='200,100'>
              <RatioRect name='In' stretch='all' ratio='0.5' />
              <RatioRect name='Over' stretch='all' ratio='0.5' covers='true' />
            </UiRect>
            """));
        var page = test.Stage.Content.Template("Page").Create(test.Stage);

        Assert.Equal(new Vector2(50, 100), ((UiRect)page.Find("In")!.Transform).Size);
        Assert.Equal(new Vector2(200, 400), ((UiRect)page.Find("Over")!.Transform).Size);
    }
}
