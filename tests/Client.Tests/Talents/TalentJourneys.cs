/*
 * Follows talents from the click on a node to their effect in battle. Tests of the page open it
 * with OpenPage and learn through Learn or single clicks; tests of the upper tree climb it with
 * ClimbByCalls, which skips the page. Effects are then measured on the hero or on the rewards of a
 * battle. Talents can only be learned in order, so both ways go up row by row.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Screens.Growth;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine.Input;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Tests.Talents;

public class TalentJourneys
{
    [Fact]
    public void Talents_of_both_tracks_make_the_hero_as_strong_as_their_cards_say()
    {
        using var game = new TestGame(passed: 4);
        var (attack, health) = (game.Global.heroModel.Atk, game.Global.heroModel.Hp);
        game.Give(ItemIds.Gold, 2750);
        game.Set(ItemIds.Crystals, 5);
        var gold = game.Global.Gold;
        var page = OpenPage(game);

        // ToList makes the six clicks happen here and in order; a lazy query would put them off
        // until the comparison.
        var promises = Enumerable.Range(1, 6).Select(id => Learn(game, page, id)).ToList();
        Assert.Equal(["Health +32", "Health +34", "Attack +4", "Armour +1", "Health +40", "Attack +5"], promises);
        Assert.Equal("Damage +5%", Learn(game, page, 6, isKey: true));
        // Gold is compared with what the player had after the gift, so the seven talents cost 2750
        // together, and the key talent takes all five crystals.
        Assert.Equal((gold - 2750, 0), (game.Global.Gold, game.Global.GetItemCount(ItemIds.Crystals)));
        Assert.Equal(game.Global.Gold, UIMain.Current!.top.gold.Value);

        game.Restart();
        game.ClosePopUps();
        var hero = game.StartBattle().controlHero!;
        // The sums of the cards: 4 + 5 for attack, 32 + 34 + 40 for health, and 5% as 0.05. The
        // restart before it shows that they come from the saved player.
        Assert.Equal((attack + 9, health + 106, 0.05f), (hero.Atk, hero.MaxHp, hero.ApFinalPercent));
    }

    [Fact]
    public void Only_the_next_talent_is_offered_and_a_film_stands_in_for_missing_gold()
    {
        using var game = new TestGame(passed: 2);
        var dot = UIMain.Current!.FindButton("TalentBtn")!.Object.GetBelow<RedDotItem>()!;
        Assert.True(dot.curStatue);
        // One less than the 200 that the first talent costs, which is why the window below asks
        // for 1.
        game.Set(ItemIds.Gold, 199);
        Assert.False(dot.curStatue);
        var page = OpenPage(game);

        // A talent that is not next still opens its card, but without a button to learn it. A
        // second click on the same node closes the card.
        game.Click(page.NodeOf(2)!.button);
        Assert.Equal((true, false), (page.info.Bg.Object.Active, page.info.UnLockBtn.Active));
        game.Click(page.NodeOf(2)!.button);
        Assert.False(page.info.Bg.Object.Active);

        game.Click(page.NodeOf(1)!.button);
        game.Click(page.info.btn.button);
        Assert.Equal(1, game.WaitFor<UIMaterialDeficiency>().DisplayData.require);
        game.Back();
        game.Click(page.info.adBtn);
        // Compares the whole state, so the film must have brought the first common talent and
        // nothing else.
        game.WaitUntil(() => game.Global._EvolveInfo.Equals(new EvolveData { Commons = 1 }));
        Assert.Equal((199, 1), (game.Global.Gold, game.Global.storageData.TalentAdTotalTimes));
    }

    [Fact]
    public void Who_has_learned_all_can_still_come_and_go()
    {
        using var game = new TestGame(passed: 4);
        var last = Utils.Table.LoadAll<DREvolved>().Count;
        // Both tracks are put at the last row, so there is no next talent for the page to offer.
        // The restart makes the client start from the changed player.
        game.ChangePlayer(player => player.Set(new EvolveData { Commons = last, Special = last }));
        game.Restart();
        game.ClosePopUps();

        var page = OpenPage(game);
        game.Click(page.NodeOf(last)!.button);
        Assert.Equal((true, false), (page.info.Bg.Object.Active, page.info.UnLockBtn.Active));
        game.Back();

        Assert.Equal(UIMain.PageType.Battle, UIMain.Current!.curPage);
    }

    [Fact]
    public void An_open_card_stays_with_its_talent_while_energy_and_gold_come_in()
    {
        using var game = new TestGame(passed: 2);
        game.Set(ItemIds.Energy, 0);
        game.Set(ItemIds.Gold, 0);
        var page = OpenPage(game);
        game.Click(page.NodeOf(1)!.button);
        // Lets the card come to rest before its place is noted; otherwise its own movement would
        // look like a shift.
        game.Run(seconds: 1);
        var (card, place) = (page.info.Bg, page.info.Bg.Rect.Position);
        var lacking = page.info.btn.button.textLabel!.Color;

        // An hour brings energy, which must neither close nor move the card. The gold further down
        // is the harder case, as it also has to recolour the price.
        game.MoveClock(TimeSpan.FromHours(1));
        Assert.True(game.Global._Wallet.Energe > 0);
        Assert.Equal((true, place), (card.Object.Active, card.Rect.Position));

        game.Set(ItemIds.Gold, 5000);
        game.Run(seconds: 1);
        Assert.Equal((true, place), (card.Object.Active, card.Rect.Position));
        Assert.NotEqual(lacking, page.info.btn.button.textLabel!.Color);
        game.Click(page.info.btn.button);
        game.WaitUntil(() => game.Global._EvolveInfo.Commons == 1);
    }

    [Fact]
    public void Enter_alone_climbs_the_tree()
    {
        using var game = new TestGame(passed: 2);
        game.Give(ItemIds.Gold, 900);
        OpenPage(game);

        for (var press = 0; press < 6; press++)
        {
            game.Strike(Key.Enter);
            game.Run(seconds: 1);
        }

        // Six presses for three talents, that is two for each: Enter has to open the next card as
        // well as learn from it.
        Assert.Equal(3, game.Global._EvolveInfo.Commons);
    }

    [Fact]
    public void What_the_key_talents_find_in_a_battle_is_brought_home()
    {
        using var game = new TestGame(passed: 1);
        ClimbByCalls(game, top: 96);
        var battle = game.StartBattle();
        game.Fight(seconds: 3);

        // The same enemy may be reported dead again and again, since only the drops count. It
        // takes the fight above for one to be there, and the hero's own place puts the finds at
        // his feet.
        for (var kills = 0; kills < 500; kills++)
            battle.EnemyDead(game.Stage.Find<Enemy>()!, [], KillType.Hero, battle.controlHero!.WPosition, doubleExp: false);
        game.Fight(seconds: 4);
        // The battle is lost on purpose: the finds must be brought home all the same, each kind
        // just once in spite of 500 kills.
        game.EndBattle(isVictory: false);

        var brought = game.Global.battleData.LevelRewards.Keys;
        Assert.Single(brought, ItemIds.IsPiece);
        Assert.Single(brought, id => Utils.Table.Load<DRItem>(id)?.Type == (int)TableDefine.ItemType.EquipmentDrawing);
    }

    [Fact]
    public void At_the_top_of_the_tree_every_key_talent_is_felt_in_the_battle()
    {
        using var game = new TestGame(passed: 1);
        // The first battle, without talents, gives the values that the second is measured against,
        // so the factors hold whatever the hero starts with.
        var plain = EnterField(game);
        var (speed, cooldown) = (plain.Speed, plain.weaponControl.equWeapons[0].cooldown);
        var weaponLevels = WeaponLevels(game.WaitForBattle());
        game.PlayBattle();
        game.ClosePopUps();
        ClimbByCalls(game, top: int.MaxValue);

        var hero = EnterField(game);
        hero.AddExp(1000);
        Assert.Equal(1.08f * speed, hero.Speed, tolerance: 0.001f);
        Assert.Equal(0.94f * cooldown, hero.weaponControl.equWeapons[0].cooldown, tolerance: 0.001f);
        Assert.Equal((50, 0.15f), (hero.CritProb, hero.ApFinalPercent_BossElite));
        // Read before the choices are made, so that the check of the weapons counts only levels
        // gained from here on.
        var level = hero.Level;
        // A tenth more experience turns 1000 into 1100. What the levels already reached have used
        // up is added to the rest; at level 1 that is nothing.
        Assert.Equal(1100, hero.Exp + Utils.Table.LoadAll<DRFightLevelExp>().Take(level - 1).Sum(row => row.Exp));
        var battle = game.WaitForBattle();
        // Each level gained adds one weapon level, and the free choice one more: from level 1 to 4
        // the sum grows by 3 + 1.
        Assert.Equal(weaponLevels + 1 + hero.Level - level, WeaponLevels(battle)); // one choice was free

        game.Fight(seconds: 2);
        var gold = battle.Gold;
        hero.KillSelf();
        // A deadly blow must leave the hero alive with one point. From there, more than a fifth of
        // his health can only come from a meal.
        Assert.Equal((false, 1), (hero.IsDead, hero.Hp));
        for (var kills = 0; kills < 250; kills++)
            battle.EnemyDead(game.Stage.Find<Enemy>()!, [], KillType.Hero, hero.WPosition, doubleExp: false);
        game.Fight(seconds: 1.9f);
        Assert.True(hero.Hp > hero.MaxHp / 5, "no meal");
        Assert.Equal(gold + 2 * 5, battle.Gold); // two small coins
    }

    /// <returns>The hero before any choice.</returns>
    private static Hero EnterField(TestGame game)
    {
        game.ClickStart();
        // The weapon may come later than the hero, and callers read the first one at once.
        game.WaitUntil(() => game.Stage.Find<Hero>()?.weaponControl.equWeapons.Count > 0, atMost: 600);
        return game.Stage.Find<Hero>()!;
    }

    /// <summary>
    /// Sums over all weapons, because a choice may raise any of them.
    /// </summary>
    private static int WeaponLevels(Client.Battles.Battle battle) =>
        Utils.Table.LoadAll<DRWeapon>().Sum(row => battle.GetWeaponLevel(row.Id));

    private static TalentPage OpenPage(TestGame game)
    {
        game.Click(UIMain.Current!.FindButton("TalentBtn")!);
        game.Run(seconds: 0.5f);
        return game.All<TalentPage>().Single();
    }

    private static void ClimbByCalls(TestGame game, int top)
    {
        // Far more than the tree costs, so that no call fails for want of means.
        foreach (var item in new[] { ItemIds.Experience, ItemIds.Gold, ItemIds.Crystals })
            game.Give(item, 5_000_000);
        foreach (var row in Utils.Table.LoadAll<DREvolved>().Take(top))
        {
            // A row with a key talent is asked for twice under the same id, once for each track;
            // the others once.
            for (var talents = row.KeyEVO > 0 ? 2 : 1; talents > 0; talents--)
                game.Wait(game.Global.PrcUpEvolve(row.Id, _ => { }, isad: 0));
        }

        game.ClosePopUps();
    }

    /// <returns>What its card promised.</returns>
    private static string Learn(TestGame game, TalentPage page, int id, bool isKey = false)
    {
        game.Click(page.NodeOf(id, isKey)!.button);
        game.WaitUntil(() => page.info.Bg.Object.Active);
        // Read before the purchase, after which the card may show something else.
        var promise = page.info.talentEffect.Text;
        game.Click(page.info.btn.button);
        game.Run(seconds: 0.5f);
        Assert.True(page.NodeOf(id, isKey)!.tick.Active);
        return promise;
    }
}
