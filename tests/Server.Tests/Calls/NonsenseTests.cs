/*
 * Sends the same handful of malformed, empty and out-of-range payloads to each call in CallNames,
 * by name and as raw text, for a player at two stages of the game.
 */
namespace Gloamfield.Server.Tests.Calls;

public class NonsenseTests
{
    private static readonly string[] Payloads =
    [
        "", "0", "1", "2", "-1", "2147483647", "-2147483648", "text", "null", "{}", "[]", "[null]", """[""]""", """{"":0}""",
        """{"0":-1}""", """{"action":30}""", """{"action":2}""", """{"action":99}""", """{"type":1,"id":-1}""",
    ];

    /// <summary>Whoever adds a call has it tried here. A logged fault fails the test.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(9)]
    public async Task Every_call_answers_or_refuses_whatever_it_is_sent(int passed)
    {
        // One player takes all the payloads in turn, so whatever an accepted one changes is still
        // there for the next.
        await using var player = await TestPlayer.Start(passed);

        foreach (var name in typeof(CallNames).GetFields().Select(static field => field.Name))
        {
            foreach (var payload in Payloads)
            {
                var refusal = await player.Try(name, payload);
                Assert.False(refusal == err.SystemError, $"{name} {payload}: {player.Server.Problems.LastOrDefault()}");
            }
        }
    }
}
