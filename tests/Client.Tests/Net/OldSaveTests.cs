/*
 * Opens a stored database with the present game, compares the player with the known figures, and
 * then plays one day and one won battle on it. The victory must raise the level by one, so the
 * save has to be playable and not just readable.
 */
using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Tests.Net;

/// <summary>Each release leaves a well-played save in Saves/, and every later game must be able to go on with it.</summary>
public sealed class OldSaveTests
{
    [Theory]
    [InlineData("1.0.0", "2031-03-18T13:12:00Z", 14, 334_620, 21_091, 48)]
    public void The_save_of_an_earlier_version_is_played_on(string version, string left, int level, long gold, long diamonds, int pieces)
    {
        var folder = Directory.CreateTempSubdirectory("gloamfield-test-").FullName;
        File.Copy(Path.Combine(Repository.Root, "tests/Client.Tests/Net/Saves", version + ".db"), Path.Combine(folder, "gloamfield.db"));
        // The clock begins at the moment the save was left, so no time has passed for the player
        // until NextDay.
        using var game = TestGame.On(folder, DateTimeOffset.Parse(left));
        var player = game.Global;
        Assert.Equal((level, gold, diamonds, pieces), (player.LevelNow, player.Gold, player.Diamond, player.EquipList.Count));

        game.ClosePopUps();
        game.NextDay();
        game.ClosePopUps();
        UIMain.Jump(UIMain.PageType.Battle);
        game.ClickStart();
        game.PlayBattle();
        Assert.Equal(level + 1, player.LevelNow);
    }
}
