/*
 * Plays the hero screens through a simulated game: unlocking a hero with shards, the dots that
 * announce him, and the first choice of a hero. Each test builds its own TestGame, gives items,
 * clicks the controls a player would use, and then reads the screen, the item count or the battle
 * that results. The dot is read through IsMarked, which looks below the head button of the main
 * screen and so needs UIMain to be current.
 */
using Gloamfield.Client.Screens.Growth;
using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Tests.Heroes;

public class HeroJourneys
{
    private const int Wren = 2;
    private const int WrensShard = 225002;

    [Fact]
    [Opens("UIMaterialDeficiency", "UIRoleInfo", "UINewHero")]
    public void A_hero_is_unlocked_with_his_last_shard_and_then_stands_in_the_battle()
    {
        using var game = new TestGame();
        // The price is 40 shards: with 39 the first confirm reports 1 as missing, and after one
        // more the second confirm leaves a count of 0.
        game.Give(WrensShard, 39);
        game.Click(UIMain.Current!.top.head);
        var screen = game.WaitFor<UIRoleInfo>();
        Assert.Equal((false, false), (screen.changeBtn.Object.Active, screen.UnlockBtn.Object.Active));

        game.Click(game.All<AllRolePrefabItem>().Single(card => card.data.table.Id == Wren).button);
        game.Click(screen.UnlockBtn);
        game.Click(screen.unlockRole.confirm);
        Assert.Equal(1, game.WaitFor<UIMaterialDeficiency>().DisplayData.require);
        game.Back();
        game.Give(WrensShard);
        game.Click(screen.unlockRole.confirm);
        Assert.Equal("Wren", game.WaitFor<UINewHero>().heroName.Text);
        game.Back();
        game.Click(screen.changeBtn);
        game.Click(screen.close!);

        Assert.False(IsMarked());
        Assert.Equal(("icons/avatar-wren", 0), (UIMain.Current.top.avatar.Picture!.Name, game.Global.GetItemCount(WrensShard)));
        Utils.UI.OpenUI(Const.Path.PrefabUI.UISetup);
        Assert.Equal("icons/avatar-wren", game.WaitFor<UISetup>().avatar.Picture!.Name);
        // The battle after the restart must still be led by Wren, so his choice has to outlast the
        // session.
        game.Restart();
        game.ClosePopUps();
        Assert.Equal("Wren", game.StartBattle().controlHero!.Object.Name);
    }

    [Fact]
    public void A_hero_who_could_come_along_is_marked_on_the_way_and_on_his_card()
    {
        using var game = new TestGame();
        game.Give(WrensShard, 39);
        // The same wait as after the last shard below, so that an unlit dot here means unmarked
        // and not merely not yet refreshed.
        game.Run(seconds: 1.1f);
        Assert.False(IsMarked());

        game.Give(WrensShard);
        game.Run(seconds: 1.1f);
        Assert.True(IsMarked());
        game.Click(UIMain.Current!.top.head);
        var screen = game.WaitFor<UIRoleInfo>();
        // Single also checks that just one card carries a dot, since it throws on none or on
        // several.
        var marked = game.All<AllRolePrefabItem>().Single(static card => card.redDot.Active);
        game.Click(marked.button);
        Assert.Equal((Wren, true), (marked.data.table.Id, screen.UnlockBtn.IsWorking));
    }

    [Fact]
    public void The_first_choice_of_a_hero_leads_into_the_first_level()
    {
        using var game = new TestGame();
        Utils.UI.OpenUI(Const.Path.PrefabUI.UISelectRole);

        game.Click(game.WaitFor<UISelectRole>().start);

        game.WaitForBattle();
        Assert.Equal(1, game.Global.battleData.CurLevelTable.Id);
    }

    private static bool IsMarked() => UIMain.Current!.top.head.Object.GetBelow<HeroDot>()!.redDot.Active;
}
