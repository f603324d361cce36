/*
 * Checks which drawables a camera gets and in what order. Scenery.Sort returns how many are
 * visible, and Sorted(i) then gives them from the first drawn to the last. The names of the
 * objects serve as the expected order, so no window is needed.
 */
using System.Numerics;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Tests.Graphics;

public sealed class SceneryTests
{
    [Fact]
    public void Drawables_go_by_layer_order_and_foot_and_else_stay_as_they_came()
    {
        // Only "Actors" go by foot: the higher y stands farther away and is drawn earlier, as far
        // (2), between (0.001), near (-1).
        using var stage = new Stage(new StageSettings { SortingLayers = new("Ground", "Actors", "Effects") { ByFoot = ["Actors"] } });
        var camera = new SceneObject(stage, "Camera").Add<Camera>();
        Add("far", "Actors", 0, y: 2);
        Add("spark", "Effects", 0, y: 9);
        Add("near", "Actors", 0, y: -1);
        Add("above all actors", "Actors", 1, y: 5);
        Add("patch", "Ground", 0, y: -7);
        // By foot this one would come before "patch"; on "Ground" equals keep the order in which
        // they were added.
        Add("second patch", "Ground", 0, y: 7);
        // Destroyed and switched-off objects don't count, so 8 of the 10 remain.
        Add("gone", "Ground", 0, y: 0).Object.DestroyNow();
        Add("off", "Ground", 0, y: 0).Object.Active = false;
        Add("below the ground", null, -5, y: 0);
        Add("between", "Actors", 0, y: 0.001f);

        var visible = stage.Scenery.Sort(camera);

        Assert.Equal(
            ["below the ground", "patch", "second patch", "far", "between", "near", "above all actors", "spark"],
            Enumerable.Range(0, visible).Select(i => stage.Scenery.Sorted(i).Object.Name));

        Sprite Add(string name, string? layer, short order, float y)
        {
            var sprite = new SceneObject(stage, name).Add<Sprite>();
            (sprite.SortingLayer, sprite.Order, sprite.Transform.LocalPosition) = (layer, order, new Vector2(0, y));
            return sprite;
        }
    }

    [Fact]
    public void A_camera_shows_the_object_layers_that_it_was_given()
    {
        using var test = new TestStage(("Camera.xml", "<Object><Camera Shows=\"Hero;Enemy\" /></Object>"));
        // Its object layer is neither Hero nor Enemy, so the camera passes it over.
        test.Add<Sprite>("neither");
        test.Add<Sprite>("hero").Object.Layer = test.Stage.Layers.Require("Hero");
        var camera = test.Stage.Content.Template("Camera").Create(test.Stage).Get<Camera>()!;

        Assert.Equal(1, test.Stage.Scenery.Sort(camera));
        Assert.Equal("hero", test.Stage.Scenery.Sorted(0).Object.Name);
    }

    [Fact]
    public void An_unknown_sorting_layer_is_reported()
    {
        using var test = new TestStage(("Bad.xml", "<Object><Sprite layer=\"Sky\" /></Object>"));

        test.Stage.Content.Template("Bad").Create(test.Stage);

        // Create doesn't throw for the bad value; the message arrives in the log.
        Assert.Contains("no sorting layer is called \"Sky\"", Assert.Single(test.Errors));
    }
}
