/*
 * Follows a boss from the mark on the ground to the end of his entrance. The waves are set so that
 * he comes after four seconds, and the tests step to chosen moments and check the HUD's alpha, the
 * camera and the crowd. The last test draws the field twice in a hidden window, with and without
 * the mark, and compares pixels to learn how much of it can be seen.
 */
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Tests.Battles.View;

public sealed class BossEntranceTests
{
    [Theory]
    [InlineData(false, 3.1f)]
    [InlineData(true, 1.9f)] // who taps after the name has come sees no more of it
    public void A_boss_is_seen_to_come_and_then_all_is_as_before(bool taps, float seconds)
    {
        using var test = new TestBattle([.. TestBattle.EmptyField,
            new Row("Level", 1, ("WavesTime", "0;4")), new Row("Waves", 101, ("EventAlerts", "2")),
            new Row("Waves", 102, ("BOSSGroup", "(301,1)"))]);
        test.Disarm();
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIBattle);
        // The group through which the curtain fades the HUD: 0 during the entrance, 1 before and
        // after.
        var hud = test.Stage.Find<BossCurtain>()!.Object.Get<FadeGroup>()!;
        var bar = test.Stage.Find<UIBattle>()!.BossHp;
        var camera = LogicSceneBase.LogicCamera!.mainCamera;
        test.Run(seconds: 2.4f); // the camera has found its size
        var usual = camera.HalfHeight;
        // Forty monsters in five rows of eight, x from -4 to 3 and y from 2 to 6.
        var monsters = Enumerable.Range(0, 40).Select(i => test.AddEnemy(101, new Vector2(i % 8 - 4, i / 8 + 2))).ToList();

        test.RunUntil(() => test.Battle.BossWave, atMost: 4);
        // Dead, yet still on the field, since they are flung away first. They are back in the pool
        // by the end of the test.
        Assert.True(monsters.TrueForAll(static monster => monster is { IsDead: true, Object.Active: true })); // thrown out as he lands
        test.RunUntil(() => bar.Object.Active, atMost: 1.2f);
        test.Run(seconds: 0.3f);
        Assert.True(bar is { Object.Active: true, Amount: > 0 and < 1 }); // it fills beside his name
        test.Run(seconds: 0.6f);
        var boss = test.Battle.BossEnemys[0];
        Assert.Equal((0, true), (hud.Alpha, boss.IsArriving));
        // The camera has drawn closer by more than a fifth, but must keep both boss and hero in
        // view.
        Assert.True(camera.HalfHeight < usual * 0.8f);
        Assert.True(camera.WorldView.Contains(boss.Middle) && camera.WorldView.Contains(test.Hero.Middle));

        if (taps)
            test.Stage.Input.Mouse.Press();
        // The duration counts from his landing. About 1.2 seconds have gone by, the two runs of
        // 0.3 and 0.6 among them, and 0.1 is added as a margin: 3.1 leaves 2 more, and 1.9 after a
        // tap leaves 0.8.
        test.Run(seconds - 1.2f + 0.1f);

        Assert.False(boss.IsArriving);
        Assert.Equal("Actors", boss.SkeletalAnim!.SortingLayer); // shots fly before him again
        Assert.Equal(1, hud.Alpha);
        Assert.Equal(usual, camera.HalfHeight, tolerance: 0.01f);
        Assert.True(monsters.TrueForAll(static monster => monster.poolState));
        test.Run(seconds: 0.5f);
        Assert.True(Vector2.Distance(camera.Transform.Position, test.Hero.WPosition) < 0.5f);
        Assert.Empty(test.Errors);
    }

    [Fact]
    public void He_is_seen_to_land_even_from_the_far_corner_of_a_yard()
    {
        using var test = BossIn(level: 10);
        test.Run(seconds: 1);
        // Far up the yard from where he lands, so the camera can't show him by staying with the
        // hero.
        test.Hero.SetPosition(new Vector2(-1.2f, 11.5f));
        test.RunUntil(() => test.Battle.BossWave, atMost: 5);
        test.Run(seconds: 0.9f);

        Assert.True(LogicSceneBase.LogicCamera!.mainCamera.WorldView.Contains(test.Battle.BossEnemys[0].Middle));
    }

    /// <summary>Leaves pictures in artifacts/screens, for the eye.</summary>
    [Theory]
    [Trait("Category", "Window")]
    [MemberData(nameof(TestBattle.OneOfEachPlace), MemberType = typeof(TestBattle))]
    public void The_thickest_crowd_does_not_hide_where_he_will_land(int level)
    {
        const int width = 1080, height = 1920, directions = 60;
        using var window = new GameWindow("Test", Color.Black, isHidden: true);
        using var test = BossIn(level);
        // With the second run below this makes 2.9 seconds: the mark is on the ground, but the
        // boss, due at 4, hasn't come to clear the crowd.
        test.Run(seconds: 1.9f);
        // Rows of sixteen, half a unit apart, every other row shifted by a quarter so that no gaps
        // line up. They reach from -3.75 to 4 across and from -4.4 to 4.4 upwards.
        for (var i = 0; i < 260; i++)
            test.AddEnemy(i % 3 == 0 ? 101 : 102, new Vector2((i % 16 - 7.5f) * 0.5f + i / 16 % 2 * 0.25f, (i / 16 - 8) * 0.55f));
        test.Run(seconds: 1);
        window.SavePicture(test.Stage, Path.Combine(Repository.Root, "artifacts", "screens", "landing", $"{level}.png"), 720, 1280);

        var entrance = test.Battle.bossEntrance;
        var view = LogicSceneBase.LogicCamera!.mainCamera.WorldView;
        var marked = window.Capture(test.Stage, width, height);
        // Nothing runs between the two captures, so the mark is all that differs. The picture for
        // the eye is saved before it is hidden.
        entrance.spot.Active = false;
        var unmarked = window.Capture(test.Stage, width, height);
        float[] edge = [-0.068f, 0, 0.068f]; // the line, and the ink on both sides of it
        var seen = Enumerable.Range(0, directions).Count(i => edge.Any(beside => IsSeen(beside, i * MathF.Tau / directions)));
        // Of sixty directions, six degrees apart, at least 57 must show the mark. One of the three
        // distances in edge is enough for a direction to count.
        Assert.InRange(seen, directions * 0.95f, directions);

        // Finds the pixel of a point on the mark's ellipse and tells whether hiding the mark has
        // changed its colour by more than 90 over three channels. Pixels take four bytes and rows
        // run from the top, so the height is turned round: a share of (0.5, 0.75) is column 540 in
        // row 480, byte 2075760. The point must lie within the view.
        bool IsSeen(float beside, float angle)
        {
            var place = entrance.Place + new Vector2((1.31f + beside) * MathF.Cos(angle), (0.54f + beside) * MathF.Sin(angle));
            var share = (place - view.Min) / view.Size;
            var pixel = 4 * ((int)((1 - share.Y) * height) * width + (int)(share.X * width));
            return Enumerable.Range(pixel, 3).Sum(at => Math.Abs(marked[at] - unmarked[at])) > 90;
        }
    }

    /// <summary>He comes after four seconds; nobody else does.</summary>
    private static TestBattle BossIn(int level)
    {
        // The first wave is emptied of enemies and drops and just announces the boss, whom the
        // second brings at four seconds. The caller disposes of the battle.
        var test = new TestBattle(seed: 1, level, saved: null,
            new Row("Level", level, ("EnemyWaves", "101;102"), ("WavesTime", "0;4")),
            new Row("Waves", 101, ("EventAlerts", "2"), ("NormalEnemyGroup", ""), ("EliteEnemyGroup", ""), ("NatureDrops", "")),
            new Row("Waves", 102, ("BOSSGroup", "(301,1)")));
        test.Disarm();
        return test;
    }
}
