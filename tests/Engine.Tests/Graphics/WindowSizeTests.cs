using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Tests.Graphics;

public sealed class WindowSizeTests
{
    [Theory]
    [InlineData(1080, 1, 960)]
    [InlineData(768, 1, 688)] // a small laptop: all of it is seen between the desktop's bars
    [InlineData(2160, 2, 1920)] // a sharp screen: as large as everything else there
    [InlineData(1200, 1.5f, 1080)] // both
    [InlineData(0, 0, 960)] // a system that doesn't say
    public void The_window_opens_as_large_as_the_desktop_shows_things_and_has_room_for(float desktop, float scale, int height) =>
        Assert.Equal(height, GameWindow.FittingHeight(desktop, scale));
}
