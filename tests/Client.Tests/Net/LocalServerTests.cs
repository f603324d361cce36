using Gloamfield.Client.Framework;
using Gloamfield.Client.Net;

namespace Gloamfield.Client.Tests.Net;

public class LocalServerTests
{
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
