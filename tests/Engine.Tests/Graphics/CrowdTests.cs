/*
 * Draws 300 monsters in a hidden window, keeps a picture and demands that stepping and drawing
 * allocate nothing. The log is watched from before the scene is built, so trouble in building
 * counts too. Two seconds and two drawings go first, which keeps their one-time allocations out of
 * the measured rounds.
 */
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Ui;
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
        var root = Repository.Root;
        var settings = new StageSettings { ContentFolder = Path.Combine(root, "content"), SortingLayers = CrowdScene.Layers, Seed = 1 };
        using var stage = new Stage(settings);
        using var window = new GameWindow("Crowd", Color.Black, isHidden: true);
        var errors = new List<string>();
        stage.Log.Written += (level, text, cause) => errors.Add($"{level}: {text} {cause}");
        CrowdScene.Build(stage, monsters: 300);
        stage.FindByName("Run")!.Get<Button>()!.Click();
        stage.Run(seconds: 2);
        window.Draw(stage);

        window.SavePicture(stage, Path.Combine(root, "artifacts/crowd.png"));
        Assert.Empty(errors);
        var bytes = Garbage.Of(60, () =>
        {
            stage.Step();
            window.Draw(stage);
            GameWindow.Show();
        });
        output.WriteLine($"{bytes} bytes");
        Assert.Equal(0, bytes);
        // Ties the zero to a crowd that walks at Speed 2, not one standing still.
        Assert.Equal(2, stage.Find<CrowdScene.Walking>()!.Speed);
    }
}
