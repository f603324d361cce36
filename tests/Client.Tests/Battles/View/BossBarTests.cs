/*
 * Opens the HUD over a battle whose first wave brings bosses and checks when their health bar is
 * shown and how full it is. Both tests first wait until the bar has come, then change the battle
 * and let it run on, since the HUD follows with the passing of time.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Screens.Battles.Hud;

namespace Gloamfield.Client.Tests.Battles.View;

public sealed class BossBarTests
{
    [Fact]
    public void The_bar_goes_while_the_hero_is_down_and_is_back_when_he_has_got_up()
    {
        using var test = new TestBattle([.. TestBattle.EmptyField,
            new Row("Waves", 101, ("BOSSGroup", "(301,1)")), new Row("Const", (int)ConstType.LockResurrectionTime, ("Data", "0"))]);
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIBattle);
        var hud = (UIBattle)Utils.UI.FindUI(Const.Path.PrefabUI.UIBattle)!;
        test.RunUntil(() => hud.BossHp.Object.Active, atMost: 5);

        test.Hero.KillSelf();
        // Waits for both, as the page and the bar needn't change in the same step.
        test.RunUntil(() => hud.resurrectionPage.Object.Active && !hud.BossHp.Object.Active, atMost: 5);
        hud.resurrectionPage.Revive(ResurrectionType.AD);
        test.Run(seconds: 0.5f);

        Assert.True(hud.BossHp.Object.Active);
        Assert.Empty(test.Errors);
    }

    [Fact]
    public void Two_bosses_share_it_and_the_fall_of_one_never_fills_it()
    {
        using var test = new TestBattle([.. TestBattle.EmptyField, new Row("Waves", 101, ("BOSSGroup", "(301,2)"))]);
        // The hero's own weapons would take health from the bosses and spoil the exact half below.
        test.Disarm();
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIBattle);
        var hud = (UIBattle)Utils.UI.FindUI(Const.Path.PrefabUI.UIBattle)!;
        test.RunUntil(() => hud.BossHp.Object.Active && test.Battle.BossEnemys.Count == 2, atMost: 5);

        test.Run(seconds: 0.5f);
        test.Battle.BossEnemys[0].HpClear(null);
        test.Run(seconds: 0.5f);

        // One boss at zero and one untouched make half of their shared health. The battle gives
        // the same as a percentage, 50.
        Assert.Equal(0.5f, hud.BossHp.Amount, tolerance: 0.01f);
        Assert.Equal(50, test.Battle.BossHpRate);
    }
}
