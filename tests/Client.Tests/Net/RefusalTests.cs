/*
 * Feeds server errors into the client's handlers and reads the resulting tips from a TestFront,
 * which stands in for the screen. ProcessServerException starts from an exception and
 * PopServerErrorMsg from a code and a message. Some errors must stay silent, and an ended session
 * shows in NetState instead of in a tip.
 */
using Gloamfield.Client.Net;

namespace Gloamfield.Client.Tests.Net;

/// <summary>What the player reads when the server says no.</summary>
public sealed class RefusalTests : IDisposable
{
    private readonly TestClient _game = new();
    private readonly TestFront _front = new();

    /// <summary>
    /// The client is created by a field initializer, which runs before this body, so the front is
    /// set on the controller of this test's client.
    /// </summary>
    public RefusalTests() => ClientEntry.initController.Front = _front;

    /// <summary>
    /// A known code decides by itself, even with an empty message, and an unknown one is shown by
    /// its number. With 0 or -1 the message decides, and with -1 a known name inside a longer text
    /// is enough. An answer that isn't JSON is searched in the same way and shown unchanged if
    /// nothing is found.
    /// </summary>
    [Theory]
    [InlineData("""{"code":3,"message":"GoldNotEnough"}""", "Tips_GoldNotEnough")]
    [InlineData("""{"code":12,"message":""}""", "Tips_ParametersInvalid")]
    [InlineData("""{"code":23,"message":""}""", "Tips_OtherBattle")]
    [InlineData("""{"code":99,"message":""}""", "ErrorCode 99")]
    [InlineData("""{"code":0,"message":"SystemError"}""", "Tips_SystemError")]
    [InlineData("""{"code":-1,"message":"so: GemNotEnough"}""", "Tips_DiamondNotEnoughBuy")]
    [InlineData("""{"code":-1,"message":"a SystemError"}""", "Tips_SystemError")]
    [InlineData("ActivityNotOpen", "Tips_NotOpen")] // the first known name that it contains
    [InlineData("LevelSeedError", "LevelSeedError")]
    [InlineData("Request timeout", "Request timeout")]
    public void An_answer_becomes_a_tip(string answer, string tip)
    {
        ClientEntry.Global.ProcessServerException("", new GameClientException("", new ApiResponseException(answer)));

        Assert.Equal([tip], _front.Tips);
    }

    /// <summary>
    /// Code 3 gets its general tip although the table for gift codes is passed in, so that table
    /// adds to the general words and doesn't replace them.
    /// </summary>
    [Theory]
    [InlineData(1, "Tips_CodeFail_Error")]
    [InlineData(10, "Tips_CodeFail_Used")]
    [InlineData(15, "Tips_CodeFail_Expired")]
    [InlineData(17, "Tips_CodeFail_Lv")]
    [InlineData(3, "Tips_GoldNotEnough")]
    public void Gift_codes_have_words_of_their_own(int code, string tip)
    {
        ClientEntry.Global.PopServerErrorMsg(code, "", ClientEntry.Global.reddomErrorCode);

        Assert.Equal(tip, Assert.Single(_front.Tips));
    }

    [Fact]
    public void The_end_of_the_first_week_is_no_failure()
    {
        // The same code 15 gives a tip for gift codes above. Here the message keeps it silent.
        ClientEntry.Global.PopServerErrorMsg(15, Shared.Rules.FirstWeek.OverMessage);

        Assert.Empty(_front.Tips);
    }

    [Fact]
    public void A_dead_line_is_told_and_an_ended_session_mended()
    {
        ClientEntry.Global.ProcessServerException("", new GameClientException("", new IOException("no route")));
        Assert.Equal("Tips_NetFail", Assert.Single(_front.Tips));

        ClientEntry.Global.ProcessServerException("", new GameClientException("OutDate"));
        ClientEntry.Global.ProcessServerException("", new GameClientException("Refresh token invalid or expired"));
        // Still the one tip from the dead line: neither of the two session errors has added
        // another.
        Assert.Single(_front.Tips);
        Assert.Equal(InitController.DisconnectState.Reconnect, ClientEntry.initController.NetState);
    }

    public void Dispose() => _game.Dispose();
}
