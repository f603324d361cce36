/*
 * Pulls the on-screen stick with the mouse and checks its drop shape: hidden at rest, stretched
 * and turned towards the finger, and round and hidden again after the release.
 */
using Gloamfield.Client.Battles.View.Stick;

namespace Gloamfield.Client.Tests.Battles.View;

public sealed class StickTests
{
    /// <summary>
    /// A pull of 400 brings the tip to 400 and the corner to 64 + 84 = 148, while one of 30 leaves
    /// both at the resting 64.
    /// </summary>
    [Theory]
    [InlineData(400, 0, -90, 400, 64 + 84)]
    [InlineData(0, -400, 180, 400, 64 + 84)]
    [InlineData(-30, 0, 90, 64, 64)] // too short a pull to stretch it
    public void The_drop_is_pulled_to_the_finger_and_relaxes_when_that_lifts(float x, float y, float turn, float tip, float corner)
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIBattle);
        test.Run(seconds: 1);
        var (mouse, stick, press) = (test.Stage.Input.Mouse, test.Stage.Find<VirtualStick>()!, new Vector2(-100, 100));
        var drop = stick.powerController.mSlimeController;
        Assert.Equal(0, drop.Alpha);

        mouse.MoveTo(press);
        mouse.Press();
        test.Run(seconds: 0.1f);
        // The pull is given in the stick's own units, so it is scaled before it is added to the
        // pointer's place.
        mouse.MoveTo(press + new Vector2(x, y) * stick.scaleFactor);
        test.Run(seconds: 0.7f);

        Assert.True(drop.Alpha > 0);
        Assert.InRange(Vector2.Distance(press, drop.Transform.Position), 0, 0.1f);
        // Comparing directions instead of angles makes 180 and -180 equal.
        Assert.Equal(1, Vector2.Dot(Engine.Scenes.Transform.Direction(turn), stick.powerController.Transform.Right), tolerance: 0.001f);
        Assert.Equal((tip, corner), (MathF.Round(drop.PointAt(0, 4).Y), MathF.Round(drop.PointAt(0, 0).Y)));

        mouse.Release();
        test.Run(seconds: 0.4f);
        Assert.Equal((0, 64), (drop.Alpha, MathF.Round(drop.PointAt(0, 4).Y)));
        Assert.Empty(test.Errors);
    }
}
