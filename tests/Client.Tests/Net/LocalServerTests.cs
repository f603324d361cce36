using Gloamfield.Client.Framework;
using Gloamfield.Client.Net;
using Gloamfield.Client.Util;

namespace Gloamfield.Client.Tests.Net;

public class LocalServerTests
{
    [Fact]
    public void The_public_documents_lead_to_it()
    {
        using var game = new TestClient();
        StandaloneGame.Instance!.Init();
        game.RunUntil(() => ClientEntry.LocalServer.Started.IsCompletedSuccessfully);
        var (state, announcement) = ("", "");

        game.Stage.Begin(() => Utils.GetWebJson(GameConstants.serverStateUrl, (_, text) => state = text));
        game.Stage.Begin(() => Utils.GetWebJson(GameConstants.announcementUrl, (_, text) => announcement = text));
        game.RunUntil(() => state != "" && announcement != "");

        var server = ClientEntry.Global.GetServerStateData(state)!;
        Assert.Equal((GameConstants.ServerHost, GameConstants.ServerPort, 0), (server.Ip, server.Port, server.MaintainEndTime));
        ClientEntry.Global.GetAnnouncementJsonData(announcement);
        Assert.StartsWith("Welcome", ClientEntry.Global.CurAnnouncement!.EN);
    }

    [Theory]
    [InlineData(false, null)]
    [InlineData(true, "Tips_SaveDamaged")]
    public void The_game_brings_its_own_server(bool isDamaged, string? told)
    {
        using var game = new TestClient();
        var front = new TestFront();
        ClientEntry.initController.Front = front;
        InitController.curAccount = new AccountInfo(AccountType.Visitor, "");
        if (isDamaged)
            File.WriteAllText(Path.Combine(ClientEntry.DataFolder, "gloamfield.db"), "This was a game once.");

        StandaloneGame.Instance!.Init();
        var connection = game.Wait(ClientEntry.initController.Login(again: true));

        Assert.NotNull(connection.Session);
        Assert.Equal(told, front.Question);
    }
}
