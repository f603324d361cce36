/*
 * Checks how the command line is read: the options that give things away stay off by default, and
 * a mistake is reported by the name of its setting.
 */
namespace Gloamfield.Server.Tests;

public class CommandLineTests
{
    [Fact]
    public void A_server_for_many_gives_nothing_away_unless_it_is_told_to()
    {
        Assert.True(CommandLine.Read([]) is { PracticeStore: false, Testers: false, Seed: null });

        // Days may be fractions: 1.5 days ahead are 36 hours.
        var options = CommandLine.Read(["--practice-store", "--days-ahead", "1.5", "--seed", "7"]);
        Assert.Equal((true, TimeSpan.FromHours(36), 7), (options.PracticeStore, options.Ahead, options.Seed));
    }

    /// <summary>
    /// A list of addresses fails as a whole when one is wrong: here the second has a port above
    /// 65535.
    /// </summary>
    [Theory]
    [InlineData("--databse", "game.db")]
    [InlineData("--testers", "yes")]
    [InlineData("--url", "0.0.0.0:57350")]
    [InlineData("--url", "http://127.0.0.1:57350x")]
    [InlineData("--url", "http://127.0.0.1:57350;http://127.0.0.1:590900")]
    [InlineData("--documents", "no/such/folder")]
    public void A_slip_is_named(string setting, string value) =>
        Assert.Contains(setting, Assert.Throws<FormatException>(() => CommandLine.Read([setting, value])).Message);
}
