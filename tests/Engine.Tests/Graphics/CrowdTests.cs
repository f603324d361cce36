using Gloamfield.Engine.Graphics;
using Xunit.Abstractions;

namespace Gloamfield.Engine.Tests.Graphics;

[Trait("Category", "Window")]
[Collection("Window")]
public sealed class CrowdTests(ITestOutputHelper output)
{
    /// <summary>Leaves artifacts/crowd.png for the eye.</summary>
    [Fact]
    public void A_crowd_is_drawn_without_garbage()
    {
        var root = Repository();
        using var stage = new Stage(new StageSettings { ContentFolder = Path.Combine(root, "content"), SortingLayers = CrowdScene.Layers, Seed = 1 });
        using var window = new GameWindow("Crowd", Color.Black, isHidden: true);
        CrowdScene.Build(stage, monsters: 300);
        stage.Run(seconds: 2);
        window.Draw(stage);

        var bytes = Garbage.Of(60, () =>
        {
            stage.Step();
            window.Draw(stage);
            GameWindow.Show();
        });
        window.SavePicture(stage, Path.Combine(root, "artifacts/crowd.png"));
        output.WriteLine($"{bytes} bytes");
        Assert.Equal(0, bytes);
    }

    private static string Repository()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Gloamfield.slnx")))
            folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
