/*
 * Checks what the client makes of the public documents and of its own build: which server entry it
 * picks, which announcement text it shows, and which port and document belong to a platform. The
 * documents are passed in as strings, so nothing is fetched. The client's version, set in the
 * constructor, and the static GameConstants are the state that the results depend on.
 */
using Gloamfield.Client.Net;

namespace Gloamfield.Client.Tests.Net;

public sealed class PublicDocumentTests : IDisposable
{
    private readonly TestClient _game = new();

    /// <summary>
    /// The version ranges in the cases are measured against 7: [1,6] misses it, while [7,9] and
    /// [1,9] include it, bounds and all.
    /// </summary>
    public PublicDocumentTests() => StandaloneGame.Instance!.clientVersion = 7;

    /// <summary>
    /// When two entries fit, the later wins. A later entry that is malformed is passed over without
    /// spoiling the earlier one, be it by a wrong type, a range of one number, a misspelt name, a
    /// scheme in the host or a port above 65535. An unknown field such as Extra does no harm, and
    /// null comes back when nothing fits.
    /// </summary>
    [Theory]
    [InlineData("""{"a":{"Ip":"old","Port":1,"Version":[1,6]},"b":{"Ip":"new","Port":2,"Version":[7,9],"Extra":0}}""", "new")]
    [InlineData("""{"a":{"Ip":"first","Port":1,"Version":[1,9]},"b":{"Ip":"last","Port":1,"Version":[5,8]}}""", "last")]
    [InlineData("""{"a":{"Ip":"good","Port":1,"Version":[1,9]},"b":{"Ip":"bad","Port":"x","Version":[1,9]},"c":5}""", "good")]
    [InlineData("""{"a":{"Ip":"good","Port":1,"Version":[1,9]},"b":{"Ip":"bad","Port":1,"Version":[7]}}""", "good")]
    [InlineData("""{"a":{"Ip":"good","Port":1,"Version":[1,9]},"b":{"IP":"misspelt","Port":1,"Version":[1,9]}}""", "good")]
    [InlineData("""{"a":{"Ip":"good","Port":1,"Version":[1,9]},"b":{"Ip":"http://bad","Port":1,"Version":[1,9]}}""", "good")]
    [InlineData("""{"a":{"Ip":"good","Port":1,"Version":[1,9]},"b":{"Ip":"bad","Port":73500,"Version":[1,9]}}""", "good")]
    [InlineData("""{"a":{"Ip":"old","Port":1,"Version":[1,6]}}""", null)]
    public void The_last_entry_for_this_version_holds(string document, string? server) =>
        Assert.Equal(server, ClientEntry.Global.GetServerStateData(document)?.Ip);

    /// <summary>
    /// Traditional Chinese gets the English text, as Thai does; the CN text is for Simplified
    /// alone.
    /// </summary>
    [Theory]
    [InlineData(Language.ChineseSimplified, "你好")]
    [InlineData(Language.ChineseTraditional, "hello")]
    [InlineData(Language.Thai, "hello")]
    public void Announcements_speak_Chinese_or_English(Language language, string text)
    {
        ClientEntry.Localization.Language = language;
        Assert.Equal("", ClientEntry.Global.GetAnnouncementContent());

        ClientEntry.Global.GetAnnouncementJsonData("""{"x":{"CN":"你好","EN":"hello","Version":[1,9],"Type":1}}""");
        // An empty document must not wipe out the announcement that was read before.
        ClientEntry.Global.GetAnnouncementJsonData("{}");

        Assert.Equal(text, ClientEntry.Global.GetAnnouncementContent());
    }

    /// <summary>
    /// For the same server value, iOS has a port and a document of its own. The third case changes
    /// both ports through the server value.
    /// </summary>
    [Theory]
    [InlineData(StandaloneGame.PlatformType.IOS, StandaloneGame.Server.正式服, 17350, "https://play.example:58080/serverStateIos.json")]
    [InlineData(StandaloneGame.PlatformType.Google, StandaloneGame.Server.正式服, 7350, "https://play.example:58080/serverState.json")]
    [InlineData(StandaloneGame.PlatformType.Editor, StandaloneGame.Server.测试服, 57350, "https://play.example:59090/serverState.json")]
    public void The_build_chooses_the_server(StandaloneGame.PlatformType platform, StandaloneGame.Server server, int port, string document)
    {
        GameConstants.InitServerInfo("play.example", platform, server, init: true);

        Assert.Equal(("https", port, document), (GameConstants.ServerScheme, GameConstants.ServerPort, GameConstants.serverStateUrl));
    }

    public void Dispose() => _game.Dispose();
}
