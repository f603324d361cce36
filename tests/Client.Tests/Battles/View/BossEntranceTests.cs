using Gloamfield.Client.Screens.Battles.Hud;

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
        var hud = test.Stage.Find<BossCurtain>()!.Object.Get<FadeGroup>()!;
        var bar = test.Stage.Find<UIBattle>()!.BossHp;
        var camera = LogicSceneBase.LogicCamera!.mainCamera;
        test.Run(seconds: 2.4f); // the camera has found its size
        var usual = camera.HalfHeight;
        var monsters = Enumerable.Range(0, 40).Select(i => test.AddEnemy(101, new Vector2(i % 8 - 4, i / 8 + 2))).ToList();

        test.RunUntil(() => test.Battle.BossWave, atMost: 4);
        Assert.True(monsters.TrueForAll(static monster => monster is { IsDead: true, Object.Active: true })); // thrown out as he lands
        test.RunUntil(() => bar.Object.Active, atMost: 1.2f);
        test.Run(seconds: 0.3f);
        Assert.True(bar is { Object.Active: true, Amount: > 0 and < 1 }); // it fills beside his name
        test.Run(seconds: 0.6f);
        var boss = test.Battle.BossEnemys[0];
        Assert.Equal((0, true), (hud.Alpha, boss.IsArriving));
        Assert.True(camera.HalfHeight < usual * 0.8f);
        Assert.True(camera.WorldView.Contains(boss.Middle) && camera.WorldView.Contains(test.Hero.Middle));

        if (taps)
            test.Stage.Input.Mouse.Press();
        test.Run(seconds - 1.2f + 0.1f);

        Assert.False(boss.IsArriving);
        Assert.Equal(1, hud.Alpha);
        Assert.Equal(usual, camera.HalfHeight, tolerance: 0.01f);
        Assert.True(monsters.TrueForAll(static monster => monster.poolState));
        test.Run(seconds: 0.5f);
        Assert.True(Vector2.Distance(camera.Transform.Position, test.Hero.WPosition) < 0.5f);
        Assert.Empty(test.Errors);
    }
}
