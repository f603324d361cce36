/*
 * Drives the testers' panel with clicks in a running game and checks what reaches the server, the
 * client's state or the battle. Open clicks the panel's button on the top screen and may choose a
 * tab; InBattle first brings a new player into a running battle. The open panel holds the battle's
 * clock, so a test that needs time to pass calls Fight, which escapes from the panel, and then
 * uses Open again. Disposing the game at the end of a test also fails it if either side has logged
 * an error.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Screens.Battles.Results;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tools;
using Gloamfield.Engine.Input;

namespace Gloamfield.Client.Tests.Tools;

public sealed class TestersPanelTests
{
    /// <summary>
    /// Positions in the panel's tabs, counted from zero.
    /// </summary>
    private const int BattleTab = 1, WeaponsTab = 2;
    private const int Boomerang = 8;

    [Fact]
    public void Without_the_switch_there_is_no_button_and_the_panel_does_not_open()
    {
        using var game = new TestGame();
        Assert.Empty(game.All<GMButton>());

        // Goes round the missing button, to show that the panel stays shut even when code asks for
        // it.
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIGM);
        game.Run(0.5f);

        Assert.IsType<UIMain>(game.Top);
    }

    [Fact]
    [Opens("UIGM")]
    public void The_account_is_filled_through_the_server_and_stays_so()
    {
        using var game = new TestGame(passed: 0, "--GM");
        // Takes seven away, so that the first press of fillEnergy has something to fill and the
        // second finds it full.
        game.Give(Const.EnergyID, -7);
        var before = game.Global._Wallet.Clone();
        var panel = Open(game);

        (panel.goldInput.Value, panel.diamondInput.Value) = (" 500 ", "+30");
        (panel.itemIDInput.Value, panel.itemCountInput.Value) = ($"{Const.GoldKeyID}", "3");
        foreach (var button in (Button[])[panel.addGold, panel.addDiamonds, panel.addItem, panel.fillEnergy, panel.fillEnergy])
            game.Click(button);
        Assert.Equal(["Done!", "Done!", "Done!", "Done!"], game.Tips); // none for the energy that was full
        // The blanks around 500 and the plus before 30 must not spoil the numbers.
        Assert.Equal((before.Gold + 500, before.Gem + 30), (game.Global.Gold, game.Global.Diamond));
        Assert.Equal((3, game.Global.EnergeMax), (game.Global.GetItemCount(Const.GoldKeyID), (int)game.Global._Wallet.Energe));

        // Lifts the count above zero, or the reset would prove nothing.
        game.Global.AddSuppressingFireCount();
        foreach (var button in (Button[])[panel.playerLevel, panel.resetDay, panel.openLevels])
            game.Click(button);
        Assert.True(game.Global.OpenAllLevel);
        // The new client learns its state from the server, so the level and the reset count must
        // have been kept there, while OpenAllLevel ends with the old client.
        game.Restart();
        Assert.Equal((before.Level + 1, 0, false), (game.Global._Wallet.Level, game.Global.SuppressingFireCount, game.Global.OpenAllLevel));
    }

    [Fact]
    public void Gear_comes_by_its_id_or_all_at_once_and_goes_after_a_question()
    {
        using var game = new TestGame(passed: 0, "--GM");
        var panel = Open(game);
        (panel.equipIDInput.Value, panel.equipCountInput.Value) = ($"{Utils.Table.LoadAll<DREquipment>().First().Id}", "2");

        foreach (var button in (Button[])[panel.addGear, panel.allGear, panel.allCharms])
            game.Click(button);
        // Two of the first gear by id, then one of each gear and one of each charm.
        Assert.Equal(2 + Utils.Table.LoadAll<DREquipment>().Count() + Utils.Table.LoadAll<DRAccessory>().Count(), StoredPieces(game));

        game.Click(panel.deleteGear);
        game.Click(game.WaitFor<UIMessageBox>().OkBtn);
        // One piece outlives the deletion, so the expected count is not zero.
        Assert.Equal(1, StoredPieces(game));
    }

    [Fact]
    public void A_limited_offer_is_made_by_its_id()
    {
        using var game = new TestGame(passed: 0, "--GM");
        var panel = Open(game);
        panel.limitId.Value = "1041";

        game.Click(panel.addOffer);

        Assert.Equal(["Added!"], game.Tips);
        Assert.Contains(game.Global.LimitGiftInfo.LimitGifts_, static gift => gift.Value.GiftId == 1041);
    }

    /// <summary>
    /// A null tip means that no toast may appear: a count of zero or an empty one passes in
    /// silence, while a word, an unknown id or taking away too much gets a message.
    /// </summary>
    [Theory]
    [InlineData("204001", "0", null)]
    [InlineData("204001", "", null)]
    [InlineData("204001", "many", "many is no whole number")]
    [InlineData("7", "1", "Nothing here has the id 7")]
    [InlineData("204001", "-999999", "Tips_GoldNotEnough")]
    public void What_was_not_done_is_not_called_done(string id, string count, string? tip)
    {
        using var game = new TestGame(passed: 0, "--GM");
        var panel = Open(game);
        (panel.itemIDInput.Value, panel.itemCountInput.Value) = (id, count);

        game.Click(panel.addItem);

        // SingleOrDefault gives null for no toast and throws on two, so a stray "Done!" beside the
        // message fails as well.
        Assert.Equal(tip, game.Tips.SingleOrDefault());
        Assert.False(game.Global.ReceiveInfo.Immediately);
    }

    [Fact]
    public void Outside_a_battle_its_cheats_say_so_and_change_nothing()
    {
        using var game = new TestGame(passed: 0, "--GM");
        var panel = Open(game, BattleTab);

        game.Click(panel.godToggle);
        game.Click(panel.cheatPassLevel);

        Assert.Equal(["Only in a battle!", "Only in a battle!"], game.Tips);
        // The toggle has gone back to off, the panel is still open, and the clock runs at its
        // plain pace.
        Assert.Equal((false, false, 1), (panel.godToggle.IsOn, panel.IsClosed, game.Stage.Clock.Scale));
    }

    [Fact]
    public void A_battle_waits_for_the_panel_and_obeys_it_up_to_a_victory_that_the_server_takes()
    {
        using var game = InBattle(out var battle);
        var panel = Open(game);
        Assert.Equal(0, game.Stage.Clock.Scale);
        game.Click(panel.godToggle);
        game.Click(panel.fixedLevToggle);
        game.Click(panel.x50Toggle);
        game.Click(panel.killHero);
        // Escapes from the panel first, since game time stands still while it is open.
        game.Fight(0.3f);
        Assert.False(battle.controlHero!.IsDead);
        // At the plain pace the fight would be near 1.5 + 0.3 = 1.8 seconds old, the 1.5 coming
        // from WaitForBattle, so more than 12 shows that x50Toggle took hold.
        Assert.True(battle.FightTime > 12);

        panel = Open(game);
        // The second click switches the fast pace off again, which the narrow range for FightTime
        // below confirms.
        game.Click(panel.x50Toggle);
        var time = battle.FightTime;
        (panel.EnemyIDInput.Value, panel.EnemyCountInput.Value) = ($"{Utils.Table.LoadAll<DREnemy>().First().Id}", "40");
        game.Click(panel.addEnemies);
        game.Fight(0.5f);
        var kills = battle.KillAmount;
        game.Click(Open(game).bomb);
        // At least 40, because the bomb may also hit enemies that the level itself sent.
        Assert.True(battle.KillAmount >= kills + 40);
        Assert.InRange(battle.FightTime, time, time + 3);

        game.Click(Open(game).heroLevel);
        game.Run(1);
        Assert.Equal((2, 0), (battle.controlHero.Level, game.Stage.Clock.Scale)); // the weapon choice holds the game
        // Answers the weapon choice, so that the clock runs again before the panel is next opened.
        game.Fight(0.1f);

        game.Click(Open(game).cheatPassLevel);
        game.WaitFor<UILevelVictory>();
        Assert.Equal(2, game.Global.LevelNow);
    }

    [Fact]
    public void An_opened_level_can_be_fought_and_won_on_the_fast_clock_and_skips_none()
    {
        using var game = new TestGame(passed: 0, "--GM");
        game.Click(Open(game).openLevels);
        game.Back();
        // Picks the level that the start button leads to; the player himself is still at level 1.
        game.Global.Levelid = 12;
        var battle = game.StartBattle();
        var panel = Open(game);

        game.Click(panel.x50Toggle);
        game.Click(panel.passLevel);

        game.WaitFor<UILevelVictory>();
        // Level 12 was fought and won, yet LevelNow stays at 1, so the levels between are not
        // counted as passed.
        Assert.Equal((12, 1), (battle.Level.Id, game.Global.LevelNow));
    }

    [Fact]
    public void Sliders_rerolls_food_and_waves_reach_the_battle()
    {
        using var game = InBattle(out var battle);
        var (hero, wave) = (battle.controlHero!, Utils.Table.Load<DRLevel>(1)!.EnemyWaves[^2]);
        // Leaves the hero about half his health, so that the food has something to heal.
        hero.Hurt(hero.Hp / 2, 0);
        var health = hero.Hp;
        var panel = Open(game);
        game.Click(panel.reselectToggle);
        game.Click(panel.godToggle);
        // A click lands on the centre of the slider, which is what gives 50 here and 3 for the
        // camera.
        game.Click(panel.dropSlider); // in the middle
        game.Click(panel.camSlider);
        game.Click(panel.food);
        Assert.Equal((true, 50, 3), (battle.ResetSelectWeapon, battle.GM_DropModifyValue, battle.GM_CamModifyValue));
        Assert.True(hero.Hp > health);

        panel = Open(game);
        // The panel opened anew must show what the battle holds, not its own defaults.
        Assert.Equal(("50", true), (panel.dropLabel.Text, panel.reselectToggle.IsOn));
        panel.WavesIDInput.Value = $"{wave}";
        game.Click(panel.addWave);
        Assert.Equal(wave, battle.WavesTable!.Id);
    }

    [Fact]
    public void Weapons_are_given_by_id_and_their_slots_can_be_silenced_and_resized()
    {
        using var game = InBattle(out var battle);
        var panel = Open(game, WeaponsTab);
        game.Click(panel.weaponDropDown);
        // The list is looked up by name on the whole stage, not below the drop-down.
        var list = game.Stage.FindByName("Opened list")!.GetBelow<ListView>()!;
        Assert.True(list.Rect.WorldArea.Max.Y <= panel.weaponDropDown.Rect.WorldArea.Min.Y + 1, "the list hangs below its field");
        // Rows count from zero and ids from one, so weapon 8 stands in row 7.
        game.Click(list.RowAt(Boomerang - 1)!.Get<Button>()!);
        game.Click(panel.addWeapon);
        panel.weaponInput.Value = "3001"; // an enemy's
        game.Click(panel.addWeapon);
        Assert.Equal(["Added!", "The hero can't take this weapon now"], game.Tips);

        game.Click(panel.openSlots);
        game.Run(0.5f);
        // The second slot, matching index 1 of equWeapons below, where the added weapon went.
        var slot = game.All<GMWeaponSlot>()[1];
        game.Click(slot.disToggle);
        game.Click(slot.sizeInput);
        // Puts the cursor behind the 1 already in the field, so that typing .5 makes it 1.5.
        game.Strike(Key.End);
        game.Stage.Input.Type(".5");
        game.Step();
        // One Escape closes the slots only; the panel beneath must still be open.
        game.Back();
        Assert.False(panel.IsClosed);

        var weapon = battle.controlHero!.weaponControl.equWeapons[1];
        Assert.Equal((Boomerang, true, 1.5f), (weapon.ID, weapon.GM_Disable, weapon.GM_SizeRate));
    }

    /// <summary>
    /// Counts the player's gear and charms as the server stores them, not as the client lists them.
    /// Pages hold at most 100, so 230 pieces take at least three calls; a null cursor asks for the
    /// first page and, when it comes back, ends the loop.
    /// </summary>
    private static int StoredPieces(TestGame game)
    {
        var (connection, count, cursor) = (game.Global._connection!, 0, (string?)null);
        do
        {
            var page = game.Wait(
                connection.Client!.ListObjectsAsync(connection.Session!, "InventoryEquip", game.Global.User!.Id, 100, cursor));
            (count, cursor) = (count + page.Objects.Count, page.Cursor);
        }
        while (cursor != null);
        return count;
    }

    /// <summary>
    /// The caller owns the game and must dispose it.
    /// </summary>
    private static TestGame InBattle(out Battle battle)
    {
        var game = new TestGame(passed: 0, "--GM");
        game.ClickStart();
        battle = game.WaitForBattle();
        return game;
    }

    private static UIGM Open(TestGame game, int? tab = null)
    {
        // Single demands exactly one such button on the top screen, so this throws while a screen
        // without it is on top.
        game.Click(game.All<GMButton>().Single().Get<Button>()!);
        var panel = game.WaitFor<UIGM>();
        if (tab != null)
            game.Click(panel.tabs[tab.Value]);
        return panel;
    }
}
