using System.Reflection;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Shared;

namespace Gloamfield.Client;

/// <summary>Sets up the stage that the game runs on, alike for the window, the tests and the tools.</summary>
public static class GameStage
{
    /// <summary>What the world is drawn in, from the back to the front. Actors cover each other as they stand.</summary>
    private static readonly SortingLayers DrawingOrder = new("Ground", "Light", "Areas", "Items", "Shadows", "Actors", "Effects", "Front")
    {
        ByFoot = ["Actors"],
    };

    /// <param name="seed">Random unless given.</param>
    /// <param name="parts">Where else templates find their classes.</param>
    public static Stage Create(Log log, int? seed = null, string? contentFolder = null, params Assembly[] parts)
    {
        var stage = new Stage(new StageSettings
        {
            ContentFolder = contentFolder ?? ContentFolder.Find(),
            Assemblies = [typeof(GameStage).Assembly, .. parts],
            Layers = Const.Layer.All,
            SortingLayers = DrawingOrder,
            Seed = seed ?? Environment.TickCount,
        }, log);
        SetWhatMeets(stage);
        return stage;
    }

    /// <summary>Brings the game's services onto a stage. Nothing runs yet.</summary>
    public static void Open(Stage stage, string dataFolder)
    {
        ClientEntry.InitBuiltinComponents(stage, dataFolder);
        stage.Content.Template("Logic/Launch").Create(stage);
        ClientEntry.InitFrameworkComponents();
    }

    /// <summary>Starts the game that was opened: it loads, shows its title and logs in.</summary>
    public static void Launch(LaunchOptions options)
    {
        options.ApplyTo(StandaloneGame.Instance!);
        ClientEntry.Procedure.ChangeState<ProcedureLaunch>();
    }

    /// <summary>In place of <see cref="Launch"/>, for a game that needs its tables and nothing else.</summary>
    /// <param name="changeTable">May change a table before it is read: takes its name and its text.</param>
    public static void LoadTables(Stage stage, Func<string, string, string>? changeTable = null)
    {
        ProcedureLoadingView.Instance.HideLoadingUI();
        foreach (var name in DataTableStore.StartupTables)
        {
            var text = File.ReadAllText(stage.Content.PathOf($"Index/Tables/{name}", ".txt"));
            ClientEntry.DataTable.Create(name)!.Fill(changeTable?.Invoke(name, text) ?? text);
        }

        ClientEntry.DataTableLoaded();
    }

    /// <summary>Only these layers touch each other: what can't matter costs nothing.</summary>
    private static void SetWhatMeets(Stage stage)
    {
        (string A, string B)[] meeting =
        [
            (Const.Layer.Default, Const.Layer.Enemy), // what is in view
            (Const.Layer.Hero, Const.Layer.Enemy),
            (Const.Layer.Hero, Const.Layer.EnemyWeapon),
            (Const.Layer.Hero, Const.Layer.Item),
            (Const.Layer.Hero, Const.Layer.Block),
            (Const.Layer.Hero, Const.Layer.Fence),
            (Const.Layer.Hero, Const.Layer.Scene),
            (Const.Layer.Enemy, Const.Layer.Enemy),
            (Const.Layer.Enemy, Const.Layer.Weapon),
            (Const.Layer.Enemy, Const.Layer.Fence),
            (Const.Layer.Enemy, Const.Layer.Scene),
            (Const.Layer.Weapon, Const.Layer.EnemyWeapon),
            (Const.Layer.Weapon, Const.Layer.Fence),
            (Const.Layer.Weapon, Const.Layer.Scene),
            (Const.Layer.Weapon, Const.Layer.Hero),
        ];
        for (var a = 0; a < 32; a++)
        {
            for (var b = a; b < 32; b++)
                stage.Physics.SetLayersMeet(a, b, false);
        }

        foreach (var (a, b) in meeting)
            stage.Physics.SetLayersMeet(stage.Layers.Require(a), stage.Layers.Require(b), true);
    }
}
