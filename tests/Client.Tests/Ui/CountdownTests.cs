/*
 * Checks the text and the callback of a countdown without waiting in real time. Show sets the
 * server clock to a given moment, runs the countdown's one-second update by hand and reads the
 * label on the same object, so a test can jump through days in a few calls.
 */
namespace Gloamfield.Client.Tests.Ui;

public sealed class CountdownTests : IDisposable
{
    private const string Monday = "2026-01-05T00:00:00Z";

    private readonly TestScreens _screens = new();
    private readonly CountdownCommon _countdown;

    public CountdownTests()
    {
        var thing = new SceneObject(_screens.Stage, "Countdown", transform: new UiRect());
        thing.Add<Label>();
        _countdown = thing.Add<CountdownCommon>();
    }

    [Theory]
    [InlineData(1, Monday, "0h 0m")] // a whole day is none
    [InlineData(1, "2026-01-05T22:58:30Z", "1h 1m")]
    [InlineData(2, Monday, "7d 0h")]
    [InlineData(2, "2026-01-11T23:00:00Z", "1h 0m")] // Sunday
    [InlineData(3, "2026-12-31T23:58:30Z", "1m 30s")]
    public void Days_weeks_and_months_end_when_the_next_ones_begin(int type, string now, string text)
    {
        _countdown.UpdateType(type);
        // Two units are shown and the rest is cut off: at 22:58:30 there are 1:01:30 left of the
        // day, which gives "1h 1m".
        Assert.Equal(text, Show(now));
    }

    [Fact]
    public void A_moment_is_called_once_and_never_shown_as_past()
    {
        var calls = 0;
        _countdown.endTime = DateTimeOffset.Parse(Monday).ToUnixTimeSeconds();
        _countdown._callBack = () => calls++;
        _countdown.CountDown = true;

        Assert.Equal("1d 1h", Show("2026-01-03T23:00:00Z"));
        Assert.Equal("1m 30s", Show("2026-01-04T23:58:30Z"));
        // One second too late the text stands at zero, and the further update below must not call
        // back again.
        Assert.Equal("0m 0s", Show("2026-01-05T00:00:01Z"));
        Show("2026-01-05T00:00:02Z");
        Assert.Equal(1, calls);
    }

    public void Dispose() => _screens.Dispose();

    private string Show(string now)
    {
        // Despite its name this call is handed a time, which the countdown then reckons with.
        Utils.TimeHelp.GetServerTime(DateTimeOffset.Parse(now).ToUnixTimeSeconds());
        _countdown.OnUpdate1S(1);
        return _countdown.Get<Label>()!.Text;
    }
}
