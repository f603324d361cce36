namespace Gloamfield.Server.Tests;

public class CommandLineTests
{
    [Fact]
    public void A_server_for_many_gives_nothing_away_unless_it_is_told_to()
    {
        Assert.True(CommandLine.Read([]) is { PracticeStore: false, Testers: false, Seed: null });

        var options = CommandLine.Read(["--practice-store", "--days-ahead", "1.5", "--seed", "7"]);
        Assert.Equal((true, TimeSpan.FromHours(36), 7), (options.PracticeStore, options.Ahead, options.Seed));
    }

    [Theory]
    [InlineData("--databse", "game.db")]
    [InlineData("--testers", "yes")]
    public void A_slip_is_named(string setting, string value) =>
        Assert.Contains(setting, Assert.Throws<FormatException>(() => CommandLine.Read([setting, value])).Message);
}
