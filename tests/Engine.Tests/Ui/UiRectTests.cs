/*
 * Checks how a UiRect works out its place from anchor, pivot, offset, margins and stretch, and how
 * that place follows its parent. One test reads single rectangles from markup and compares their
 * world area; the other builds a small tree in code, changes the frame's size and then moves the
 * page to another parent.
 */
using System.Numerics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Engine.Tests.Ui;

public sealed class UiRectTests
{
    /// <summary>
    /// The frame is centred on the origin and spans -300 to 300 and -500 to 500. Where no pivot is
    /// given it equals the anchor: anchor 0.25 lies at x = -150, a quarter of the width of 100 goes
    /// to its left, and the left edge is -175. Margins name the left first and the right third.
    /// </summary>
    [Theory]
    [InlineData("anchor='top' offset='0,-24' size='300,124'", -150, 352, 150, 476)]
    [InlineData("anchor='top-left' pivot='center' size='40'", -320, 480, -280, 520)]
    [InlineData("stretch='all' margin='36'", -264, -464, 264, 464)]
    [InlineData("stretch='x' anchor='bottom' margin='10,0,20,0' height='184'", -290, -500, 280, -316)]
    [InlineData("stretch='y' anchor='0.25,0' width='100'", -175, -500, -75, 500)]
    [InlineData("pivot='left' size='100,50' position='7,8'", 7, -17, 107, 33)]
    public void A_rectangle_finds_its_place(string given, float left, float bottom, float right, float top)
    {
        using var test = new TestStage(("Frame.xml", $"<UiRect size='600,1000'><UiRect name='Part' {given} /></UiRect>"));

        var frame = test.Stage.Content.Template("Frame").Create(test.Stage);

        Assert.Equal(new Area(new(left, bottom), new(right, top)), ((UiRect)frame.Find("Part")!.Transform).WorldArea);
    }

    [Fact]
    public void What_is_below_follows_a_change_of_size_and_keeps_its_offset()
    {
        using var test = new TestStage();
        var frame = new UiRect { Size = new(600, 400) };
        var page = new UiRect { Stretch = Stretch.All };
        var badge = new UiRect { Anchor = Spot.TopRight, Size = new(20, 20) };
        var frameObject = new SceneObject(test.Stage, "Frame", transform: frame);
        _ = new SceneObject(test.Stage, "Badge", new SceneObject(test.Stage, "Page", frameObject, page), badge);

        page.LocalPosition += new Vector2(-1580, 0); // as a page that slides out
        // The page stretches with the frame but keeps its offset, so its right edge is -1580 + 360
        // = -1220 and its top 640, where the badge's corner sits. The badge is 20 wide, so (-1230,
        // 630) is its middle.
        frame.Size = new(720, 1280);

        Assert.Equal(new Vector2(720, 1280), page.Size);
        Assert.Equal(new Vector2(-1580, 0), page.Offset);
        Assert.Equal(new Vector2(-1220, 640), badge.Position);
        Assert.True(badge.Contains(new(-1230, 630)));

        var elsewhere = new SceneObject(test.Stage, "Elsewhere", transform: new UiRect { Size = new(100, 100) });
        page.Object.SetParent(elsewhere, keepWorldPlace: false);
        Assert.Equal(new Vector2(100, 100), page.Size);
    }
}
