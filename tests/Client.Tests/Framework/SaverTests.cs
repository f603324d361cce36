/*
 * Saves a battle through Saver and loads it again, in both formats, and checks what Load does with
 * a file it can't use. The damage is done by writing over the file behind the saver's back, in a
 * temporary folder that goes with the test.
 */
using Gloamfield.Engine;

namespace Gloamfield.Client.Tests.Framework;

public sealed class SaverTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("gloamfield-").FullName;

    [Theory]
    [InlineData(Saver.Formats.JSON, "gameData.json")]
    [InlineData(Saver.Formats.Binary, "gameData.bin")]
    public void A_saved_battle_comes_back_as_it_was(Saver.Formats format, string file)
    {
        var saver = new Saver(_folder, new Log());
        saver.Initialize(format, "", Saver.PathType.PersistentDataPath);
        saver.Save(new SaveData
        {
            hasFightData = true,
            fightData = new SaveFightData
            {
                LevelID = 3,
                getWeapons = [new PairData(8, 4)],
                EnemyElites = [new SaveEliteEx { id = 201, drops = [7] }],
            },
        }, "gameData");

        var loaded = saver.Load<SaveData>("gameData");

        // The format decides the file's ending, and the save leaves no other file behind.
        Assert.Equal(file, Path.GetFileName(Assert.Single(Directory.GetFiles(_folder))));
        Assert.True(loaded.hasFightData);
        Assert.Equal((3, 8, 4), (loaded.fightData.LevelID, loaded.fightData.getWeapons[0].id, loaded.fightData.getWeapons[0].value));
        Assert.Equal([7], loaded.fightData.EnemyElites[0].drops);
    }

    [Theory]
    [InlineData("")]
    [InlineData("not a save")]
    [InlineData("e30x")]
    [InlineData("eyJoYXNGaWdodERhdGEiOnRydWUsImZpZ2h0RGF0YSI6bnVsbH0=")] // a battle to go on with, and null for it
    public void A_damaged_file_is_put_aside_for_the_version_before_or_a_new_game(string text)
    {
        var (saver, file) = (new Saver(_folder, new Log()), Path.Combine(_folder, "gameData.json"));
        File.WriteAllText(file, text);
        // There is no earlier version yet, so a new game comes back instead of an error.
        Assert.False(saver.Load<SaveData>("gameData").hasFightData);
        Assert.Equal(text, File.ReadAllText(file + ".broken"));

        // Two saves are needed: the first becomes the version before, and after the damage to the
        // second, Load gives AdCount 1.
        saver.Save(new SaveData { hasFightData = true, AdCount = 1 }, "gameData");
        saver.Save(new SaveData { hasFightData = true, AdCount = 2 }, "gameData");
        // A write still under way could otherwise land on top of the damage.
        LocalFile.FinishWriting();
        File.WriteAllText(file, text);
        var loaded = saver.Load<SaveData>("gameData");

        Assert.Equal((true, 1), (loaded.hasFightData, loaded.AdCount));
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
