/*
 * Plays the pets' part of the game through a TestGame: goods are given, buttons are clicked, and
 * the labels, stock and battle are compared with what was promised. OpenPets goes from the hub to
 * UIPetInfo, and OpenUnlocking then picks a pet and opens its lock panel, from which a test buys,
 * raises or sends it out. Both need the screens in that order, so a test that starts a battle
 * first steps back to the hub or restarts. One test skips the screens and hands a PetList straight
 * to the game's state.
 */
using Gloamfield.Client.Battles.Weapons.Pets.Support;
using Gloamfield.Client.Screens.Battles.Choice;
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Client.Screens.Battles.Results;
using Gloamfield.Client.Screens.Growth;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Tests.Pets;

public class PetJourneys
{
    private const int Penguin = 700001;
    private const int Owl = 700004;
    private const int Chipmunk = 700006;
    /// <summary>
    /// The penguin unlocks for 30 of these, and its stars from the second to the sixth cost 10, 20,
    /// 40, 60 and 90.
    /// </summary>
    private const int PenguinFragment = 220001;
    private const int Coat = 221001;

    [Fact]
    public void Food_that_arrives_alone_lights_the_pets_dot()
    {
        using var game = new TestGame(passed: 5);
        game.Give(PenguinFragment, 30);
        game.Give(ItemIds.Gold, 9000);
        var screen = OpenPets(game);
        OpenUnlocking(game, Penguin);
        game.Click(screen.petlock.itemBtn.button);
        game.Click(screen.baseinfo.battleBtn);
        // The penguin is already unlocked and sent out, so food is all that is missing. The list
        // is refreshed by hand here to put the dot out; after the delivery below nothing refreshes
        // it, so the dot must react to the arriving food itself.
        game.Set(ItemIds.PetFood, 0);
        screen.UpdateAllPetList();
        Assert.False(screen.reddot.Active);

        game.Wait(game.Global.Tell(State.GlobalComponent.C_SMsg.rpc_add_money, new() { [ItemIds.PetFood] = 100 }));

        Assert.True(screen.reddot.Active);
    }

    /// <summary>
    /// Follows one pet from unlocking to battle. The stock is measured to be used up exactly: 30
    /// fragments unlock, 10 buy the second star, 180 food pays for nine levels, and the one coat is
    /// worn. The zeros asserted near the end would show any change in these costs.
    /// </summary>
    [Fact]
    public void A_pet_brings_to_the_battle_what_its_screen_showed()
    {
        using var game = new TestGame(passed: 5);
        game.Give(PenguinFragment, 30 + 10);
        game.Give(ItemIds.Gold, 9000);
        game.Set(ItemIds.PetFood, 180);
        game.Give(Coat);
        // Taken before there is a pet, so that later differences are the pet's share alone.
        var (attack, health) = (game.Global.heroModel.Atk, game.Global.heroModel.Hp);
        var screen = OpenPets(game);
        var raising = screen.stronginfo;

        OpenUnlocking(game, Penguin);
        game.Click(screen.petlock.itemBtn.button);
        game.Click(screen.baseinfo.battleBtn);
        game.Click(screen.strongBtn);
        var line = screen.baseinfo.petatt[1];
        // Ten clicks for nine levels: clicks 1 to 9 lead from level 1 to 10, and the tenth is
        // refused with a tip, because one star allows no more than level 10. For that last click
        // the promise is the present value without an increase.
        for (var level = 1; level <= 10; level++)
        {
            // The labels carry a plus sign, which int.Parse accepts.
            var promised = int.Parse(line.valueLabel.Text) + (level < 10 ? int.Parse(line.nextLabel.Text) : 0);
            game.Click(raising.UpBtn);
            Assert.Equal(promised, game.Global.heroModel.Hp - health); // however it is rounded
            Assert.Equal($"+{promised}", line.valueLabel.Text);
        }

        Assert.Equal("PetInfo_TipsReachMaxLevel", game.Tips[^1]);
        game.Click(raising.ways[1]);
        game.Click(raising.UpBtn);
        game.Click(raising.ways[2]);
        // The rows are searched again for each click, since the first click changes which button
        // the row offers. Single also demands that just one row has an active button.
        for (var step = 0; step < 2; step++) // unlock, then wear
            game.Click(game.All<PetTurnedPrefabItem>().Single(row => row.btn.Object.Active).btn);

        // Two stars at level 10 with the coat, and 4% on top.
        var plates = screen.baseinfo.petatt.Prepend(screen.baseinfo.petlevel);
        Assert.Equal(["10/20", "+95", "+737"], plates.Select(line => line.valueLabel.Text));
        Assert.Equal((0, 0, 0), (game.Global.PetFood, game.Global.GetItemCount(PenguinFragment), game.Global.GetItemCount(Coat)));
        // The restart makes the battle start from what was stored, not from what the screen left
        // in memory.
        game.Restart();
        game.ClosePopUps();
        var battle = game.StartBattle();
        Assert.Equal((attack + 95, health + 737), (battle.controlHero!.Atk, battle.controlHero.MaxHp));
        Assert.Equal(("PenguinWinter", 401), (battle.pet!.Object.Name, battle.pet.Weapon.equWeapons[0].TableData.Id));
        Assert.NotEqual(0, battle.pet.Weapon.equWeapons[0].BuffID); // from level 10 on its snowballs chill
    }

    [Fact]
    public void A_bought_fighter_and_a_helper_go_out_together_and_add_nothing_while_they_rest()
    {
        using var game = new TestGame(passed: 5);
        game.Set(ItemIds.Diamonds, 300);
        var attack = game.Global.heroModel.Atk;
        var screen = OpenPets(game);

        OpenUnlocking(game, Owl);
        // A local function and not a value, so that the labels are read afresh after the purchase
        // and can be compared with the promise made before it.
        string[] Numbers() => [.. screen.baseinfo.petatt.Select(line => line.valueLabel.Text)];
        var promised = Numbers(); // with the rate that it brings itself
        game.Pay(screen.petlock.price.button);
        Assert.Equal(promised, Numbers());
        // Owning the owl adds no attack yet, and the dot on the fighters' tab asks for it to be
        // sent out.
        Assert.Equal((attack, true), (game.Global.heroModel.Atk, screen.kinds[0].redDot.Active));
        // The same button sends the pet out and calls it back. After two clicks the owl rests and
        // attack must be back at its first value; the third sends it out for good and clears the
        // dot.
        game.Click(screen.baseinfo.battleBtn);
        game.Click(screen.baseinfo.battleBtn);
        Assert.Equal(attack, game.Global.heroModel.Atk);
        game.Click(screen.baseinfo.battleBtn);
        Assert.False(screen.kinds[0].redDot.Active);

        game.Click(screen.kinds[1]);
        OpenUnlocking(game, Chipmunk);
        game.Click(screen.petlock.price.button);
        game.Click(screen.baseinfo.battleBtn);
        // The chipmunk costs exactly the 300 diamonds given at the start, while the owl was paid
        // for through Pay and took none of them.
        Assert.Equal(0, UIMain.Current!.top.gems.Value);

        game.Back();
        Assert.False(Steps.HasDot("petBtn"));
        game.Back();
        var battle = game.StartBattle();
        Assert.Equal((Owl, Chipmunk), (battle.pet!.PetTable.Id, battle.petFunc!.PetTable.Id));
    }

    [Fact]
    public void Pets_that_were_sent_out_fight_and_find_gold_and_the_pause_tells_what_the_weapon_becomes()
    {
        using var game = new TestGame(passed: 5, "--GM");
        game.Give(PenguinFragment, 30);
        game.Give(ItemIds.Diamonds, 300);
        var screen = OpenPets(game);
        OpenUnlocking(game, Penguin);
        game.Click(screen.petlock.itemBtn.button);
        game.Click(screen.baseinfo.battleBtn);
        // Only the skill cell whose right arrow is active can be turned. The second of running
        // lets the turn finish before the left arrow is looked for, which must then be the only
        // active one.
        game.Click(game.All<PetSkillPrefabItem>().Single(static skill => skill.rightBtn.Object.Active).rightBtn);
        game.Run(seconds: 1);
        game.Click(game.All<PetSkillPrefabItem>().Single(static skill => skill.LeftBtn.Object.Active).LeftBtn); // on the evolved form
        game.Click(screen.kinds[1]);
        OpenUnlocking(game, Chipmunk);
        game.Click(screen.petlock.price.button);
        game.Click(screen.baseinfo.battleBtn);
        game.Back();
        game.Back();

        var battle = game.StartBattle();
        battle.GM_God = battle.GM_FixedLv = true;
        battle.GM_ModifyDrop(percent: 0);
        game.Fight(seconds: 20);
        Assert.True(battle.pet!.Weapon.equWeapons[0].TotalDamage > 0);
        // The helper's find must be at least 1 and cannot exceed the battle's gold, because it is
        // part of that sum.
        Assert.InRange(((FuncCreateGold)battle.petFunc!.Weapon.equWeapons[0]).GoldValue, 1, battle.Gold);

        game.Back();
        game.Click(game.WaitFor<UIBattle>().pausePage.PetWeapon.Get<UILogicButton>()!);
        var rows = game.WaitFor<UICheckWeaponInfo>().itemlist.Data.Cast<WeaponInfoPrefabModel>();
        Assert.Equal("PetSuper_IceThorn_Desc", Assert.Single(rows, static row => row.issuper).content);
    }

    /// <summary>
    /// Checks the two shortages by their exact gaps: 29 of 30 fragments lack 1, and 5 food for a
    /// first level that costs 8 lack 3. It then tries on a coat to see that closing goes back one
    /// panel at a time.
    /// </summary>
    [Fact]
    public void What_is_missing_is_named_and_each_way_back_leaves_one_panel()
    {
        using var game = new TestGame(passed: 5);
        game.Give(PenguinFragment, 29);
        game.Set(ItemIds.PetFood, 5);
        var screen = OpenPets(game);

        OpenUnlocking(game, Penguin);
        AssertShortOf(game, screen.petlock.itemBtn.button, PenguinFragment, 1);
        game.Back();
        Assert.Equal((screen, false), (game.Top, screen.petlock.Object.Active));

        game.Give(PenguinFragment);
        Assert.True(screen.reddot.Active);
        game.Click(screen.strongBtn);
        game.Click(screen.petlock.itemBtn.button);
        game.Click(screen.strongBtn);
        AssertShortOf(game, screen.stronginfo.UpBtn, ItemIds.PetFood, 3);
        game.Click(screen.stronginfo.ways[2]);
        game.Click(game.All<PetTurnedPrefabItem>().Single(row => row.btn.Object.Active).btn);
        Assert.Equal("Waddle's Winter Coat", screen.baseinfo.petname.Text);

        // The first close leaves the raising panel and drops the coat that was only tried on, so
        // the pet's plain name returns. The second leaves the pets for the hub.
        game.Click(screen.close!);
        Assert.Equal((screen, "Waddle"), (game.Top, screen.baseinfo.petname.Text));
        game.Click(screen.close!);
        game.WaitFor<UIMain>();
    }

    [Fact]
    public void Nobody_is_sold_fragments_for_a_pet_with_all_its_stars()
    {
        using var game = new TestGame(passed: 8);
        // Enough for everything: 30 to unlock and 220 for the five steps from star 2 to star 6.
        // The loop therefore ends with none left and with the fragments' offer hidden.
        game.Give(PenguinFragment, 30 + 10 + 20 + 40 + 60 + 90);
        var screen = OpenPets(game);
        OpenUnlocking(game, Penguin);
        game.Click(screen.petlock.itemBtn.button);
        game.Click(screen.strongBtn);
        game.Click(screen.stronginfo.ways[1]);
        Assert.True(screen.baseinfo.limitedgift.Object.Active);

        for (var star = 2; star <= 6; star++)
            game.Click(screen.stronginfo.UpBtn);

        Assert.Equal((0, false), (game.Global.GetItemCount(PenguinFragment), screen.baseinfo.limitedgift.Object.Active));
    }

    [Fact]
    public void A_resting_pet_lends_its_skins_and_its_stars_but_neither_its_numbers_nor_its_effects()
    {
        using var game = new TestGame();
        var penguin = new Pet { PetId = Penguin, Star = 2, Level = 10, SkinList = { 701011, 701012 } };
        var chipmunk = new Pet { PetId = Chipmunk, Star = 1, Level = 30, Battle = true };
        var unknown = new Pet { PetId = 799999, Star = 1, Level = 1, Battle = true };

        // Four cases in one list: a resting penguin, a chipmunk in battle, an id outside the known
        // pets, and an owl marked for battle without a star. Only the chipmunk may come out as a
        // fighter, yet the penguin's skin still counts in the sums.
        game.Global.UpdatePetData(new PetList { Pets = { penguin, chipmunk, unknown, new Pet { PetId = Owl, Battle = true } } });

        // The stars give 8% of attack and 4% of health. Each pet's share is rounded down: the penguin's coat, then the chipmunk.
        Assert.Equal(new() { [1] = 43 + 78, [2] = 312 + 547 }, game.Global.GetBattlePetAdd());
        Assert.Equal([1451, 1452], game.Global.GetPetEffect());
        Assert.Equal([chipmunk], game.Global.GetPetBattleList());
    }

    [Fact]
    public void A_defeat_leads_to_the_pets()
    {
        using var game = new TestGame(passed: 5);
        game.StartBattle();

        game.Click(((UILevelFail)game.EndBattle(isVictory: false)).PetBtn);

        game.WaitFor<UIPetInfo>(atMost: 600);
    }

    /// <summary>
    /// Needs the hub on screen, since it starts from UIMain.Current, and returns the pet screen
    /// once it has opened.
    /// </summary>
    private static UIPetInfo OpenPets(TestGame game)
    {
        game.Click(UIMain.Current!.FindButton("EquipBtn")!);
        game.Click(game.All<EquipPage>().Single().petBtn);
        return game.WaitFor<UIPetInfo>();
    }

    /// <summary>
    /// Leads to petlock only for a pet that is not yet owned; for an owned one the same button
    /// opens the raising panel. The short run first gives the list time to fill its cells.
    /// </summary>
    private static void OpenUnlocking(TestGame game, int pet)
    {
        game.Run(seconds: 0.1f);
        game.Click(game.All<AllPetPrefabItem>().Single(cell => cell.table.Id == pet).Get<UILogicButton>()!);
        game.Click(game.WaitFor<UIPetInfo>().strongBtn);
    }

    /// <summary>
    /// Expects the click to be refused with a window that names the item and the missing amount,
    /// not the full price. It closes that window again, so the caller finds its own screen on top.
    /// </summary>
    private static void AssertShortOf(TestGame game, UILogicButton button, int item, int missing)
    {
        game.Click(button);
        var shortage = game.WaitFor<UIMaterialDeficiency>().DisplayData;
        Assert.Equal((item, missing), (shortage.table.Id, shortage.require));
        game.Back();
    }
}
