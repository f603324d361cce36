using Gloamfield.Client.Battles;
using Gloamfield.Engine;

namespace Gloamfield.Client;

/// <summary>
/// The game without a window and without a server, for tests, measurements and balance runs: it is as fast as the processor allows,
/// and with a seed always alike.
/// </summary>
public sealed class HeadlessGame : IDisposable
{
    private readonly DirectoryInfo _dataFolder = Directory.CreateTempSubdirectory("gloamfield-");

    /// <param name="changeTable">May change a table before it is read: takes its name and its text.</param>
    public HeadlessGame(Log log, int seed, Func<string, string, string>? changeTable = null)
    {
        Stage = GameStage.Create(log, seed);
        GameStage.Open(Stage, _dataFolder.FullName);
        GameStage.LoadTables(Stage, changeTable);
    }

    public Stage Stage { get; }

    /// <summary>Begins a level on the first of its maps, or goes on with a battle that was saved. Another one that runs is over.</summary>
    public Battle StartBattle(int levelId, SaveFightData? saved = null)
    {
        ClientEntry.Entity.HideAllLoadedEntities();
        ClientEntry.Entity.ClearHidden();
        if (saved != null)
            ClientEntry.Global.Restore(saved);
        var map = ClientEntry.Global.battleData.SetLevelTable(Utils.Table.Load<DRLevel>(levelId)!, saved?.LevelResIndex ?? 0);
        ClientEntry.FrameworkLoader.LoadSceneComplete(Const.Path.ArtScene.Root + map, Const.Path.LogicScene.Battle, static _ => { });
        return Battle.Instance;
    }

    public void Dispose()
    {
        Stage.Dispose();
        _dataFolder.Delete(recursive: true);
    }
}
