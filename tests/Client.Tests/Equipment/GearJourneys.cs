/*
 * Plays through the gear, merging, charm and box screens of a TestGame with clicks and keys, and
 * compares what they show with the player's state, in some journeys after a restart or in battle.
 * xUnit makes a new instance for each test case, so each has its own game, which Dispose ends. A
 * journey mostly starts with Begin, which gives things and then opens the gear page. The helpers
 * below the tests go on from there, and each needs its own screen to be on top: the bag and slot
 * helpers the gear page, Pick a merging screen.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Screens.Growth;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine.Input;

namespace Gloamfield.Client.Tests.Equipment;

/// <summary>A player who has won a level, and so owns one plain piece. What the journeys give him is better or of another kind.</summary>
public sealed class GearJourneys : IDisposable
{
    /// <summary>
    /// Merging raises the id by one step at a time, so PurpleDagger + 1 is what two of these
    /// daggers make. The journeys count on this when they add to an id.
    /// </summary>
    private const int PurpleDagger = 310204;
    private const int GreenCoat = 340202;
    /// <summary>
    /// The drawing for gear part 1. Those for the other parts follow in order, so part 4 has
    /// 213004.
    /// </summary>
    private const int WeaponDrawing = 213001;
    private const int PurpleWeaponProp = 212014;

    private readonly TestGame _game = new(passed: 1);

    /// <summary>
    /// Looked up at each use, since a restart builds the screens anew and a kept page would be the
    /// old one.
    /// </summary>
    private EquipPage Page => (EquipPage)UIMain.Current!.pages[(int)UIMain.PageType.Equip];

    /// <summary>
    /// Leaves out the piece that the player owns from the start, which stands first in EquipList.
    /// What is left is what the journey gave or made.
    /// </summary>
    private List<int> GearIds => [.. _game.Global.EquipList.Skip(1).Select(piece => piece.Table.Id)];

    [Fact]
    public void The_battle_keeps_what_the_gear_page_shows()
    {
        Begin((PurpleDagger, 1), (GreenCoat, 1), (WeaponDrawing, 5), (ItemIds.Gold, 5000));
        // Read after the gifts, so the later differences come only from wearing and from the one
        // level, which costs 110 gold.
        var (attack, health, gold) = (Page.Att.Value, Page.Hp.Value, _game.Global.Gold);

        Wear(PurpleDagger);
        Wear(GreenCoat);
        Click(Page.CurEquipRoot[0].cell);
        _game.Click(_game.WaitFor<UIEquipInfor>().upgradeBtn);
        Assert.Equal("+66", _game.WaitFor<UIEquipInfor>().Property.valueLabel.Text);
        _game.Back();
        _game.Run(seconds: 1.5f);
        var shown = (Page.Att.Value, Page.Hp.Value);
        Assert.Equal((attack + 66, health + 240), shown);
        Assert.Equal((PurpleDagger, gold - 110), (Page.Role.Weapon?.Id, _game.Global.Gold));

        // After the restart the gear comes from what was saved, so the battle below cannot lean on
        // what the client still remembered.
        _game.Restart();
        _game.ClosePopUps();
        var hero = _game.StartBattle().controlHero!;

        Assert.Equal(shown, (hero.Atk, hero.MaxHp));
        Assert.Equal(2, hero.EquipID);
        Assert.Equal([true, true, false], hero.GetWeaponSpecialEff(2)!);
        Assert.Equal(0.15f, hero.GetData(ActorAttribute.AllRecoverUp, AttriOriginType.Type.Equip)); // the coat makes all healing better
    }

    [Fact]
    public void An_empty_slot_offers_the_best_piece_for_it()
    {
        // The dagger is given between two plain pieces, so that taking simply the first or the
        // last one given would fail.
        Begin((310101, 1), (PurpleDagger, 1), (310101, 1));

        Click(Page.CurEquipRoot[0].cell);

        Assert.Equal(PurpleDagger, _game.WaitFor<UIEquipInfor>().DisplayData.model?.Table.Id);
    }

    /// <summary>
    /// Below ten thousand the number is told in full. Above, it is cut and not rounded: 15,199 is
    /// 15.1K, where rounding would give 15.2K, and a zero after the point is left out.
    /// </summary>
    [Theory]
    [InlineData(9_999, "9999")]
    [InlineData(15_000, "15K")]
    [InlineData(15_199, "15.1K")]
    public void The_price_of_a_level_tells_large_holdings_in_thousands(int gold, string shown)
    {
        // Gives only what is lacking, so that the player holds exactly the amount wanted, whatever
        // he began with.
        Begin((PurpleDagger, 1), (ItemIds.Gold, gold - (int)_game.Global.Gold));
        Wear(PurpleDagger);

        Click(Page.CurEquipRoot[0].cell);

        // The angle brackets belong to the text's markup. With them the whole number must match,
        // and not a piece of a longer one.
        Assert.Contains($">{shown}<", _game.WaitFor<UIEquipInfor>().Gold.costNum.Text);
    }

    [Fact]
    public void A_card_tells_how_to_take_levels_along_only_where_that_makes_the_hero_stronger()
    {
        const int purpleBat = 310104;
        int[] bag = [310101, purpleBat, PurpleDagger, PurpleDagger + 1, purpleBat + 3];
        Begin([(PurpleDagger, 1), (WeaponDrawing, 12), (ItemIds.Gold, 5000), .. bag.Select(static id => (id, 1))]);
        Wear(PurpleDagger);
        // The worn dagger must have levels first, or there would be nothing to take along to
        // another piece.
        _game.Click(OpenWorn().autoUpgradeBtn);
        _game.Back();
        var before = _game.Global.heroModel.Atk;

        // The condition opens each card and goes back before the next, because the next piece can
        // be clicked only on the gear page. Of the five, only the two of a higher step than the
        // worn dagger may tell it.
        Assert.Equal([PurpleDagger + 1, purpleBat + 3], bag.Where(id =>
        {
            var tells = OpenFromBag(id).keepLevels.Object.Active;
            _game.Back();
            return tells;
        }));

        // Does what the card advises: the worn piece is reset to get its materials back, and these
        // are then spent on the better one.
        var worn = OpenWorn();
        _game.Click(worn.UpImage);
        _game.Click(worn.Demotion.confirmBtn);
        var reset = _game.Global.heroModel.Atk;
        var better = OpenFromBag(PurpleDagger + 1);
        _game.Click(better.autoUpgradeBtn);
        // The promise is read before the piece is worn and measured against the hero with the
        // reset dagger, not against the raised one.
        var promise = better.ifWorn.valueLabel.Text;
        _game.Click(better.wearBtn);
        Assert.Contains($">+{_game.Global.heroModel.Atk - reset}<", promise);
        // The whole exchange must also beat the dagger with its levels, or the advice would have
        // made the hero weaker.
        Assert.True(_game.Global.heroModel.Atk > before);
    }

    [Fact]
    public void Enter_wears_a_piece_from_the_bag_and_raises_a_worn_one()
    {
        Begin((PurpleDagger, 1), (WeaponDrawing, 1), (ItemIds.Gold, 1000));

        OpenFromBag(PurpleDagger);
        StrikeEnter();
        Assert.Equal(PurpleDagger, Page.CurEquipRoot[0].CurModel?.Table.Id);

        // Enter does another thing on this card: the piece is worn already, so the key spends the
        // one drawing and brings it from level 1 to 2.
        OpenWorn();
        StrikeEnter();
        Assert.Equal(2, Page.CurEquipRoot[0].CurModel?.Level);

        void StrikeEnter()
        {
            _game.Run(seconds: 1);
            _game.Strike(Key.Enter);
            _game.Settle();
        }
    }

    [Fact]
    public void A_piece_that_is_only_shown_otherwise_changes_nothing_that_lasts()
    {
        Begin((PurpleDagger, 1));
        // The piece given last stands at the end of the list.
        var dagger = _game.Global.EquipList[^1];

        // These two calls change the client's model alone and ask nothing of the server. For the
        // moment the dagger counts as worn and has the value of level 2, which is 66.
        dagger.UpdateLevel();
        dagger.ChangeType(true);
        Assert.Equal((66, dagger), (dagger.GetValue(), _game.Global.GetWearPartEquipData(EquipPart.Weapon)));
        _game.Restart();

        // Sought by uid, because the restart reads the list anew and the old object is no longer
        // in it.
        Assert.True(_game.Global.EquipList.Single(piece => piece.uid == dagger.uid) is { Level: 1, IsEquip: false });
    }

    [Fact]
    public void A_dot_shows_while_gear_can_be_worn_to_advantage_or_raised()
    {
        Begin();
        // Without gold nothing can be raised, so the dot can only mean that there is a piece to
        // wear.
        _game.Set(ItemIds.Gold, 0);
        var first = _game.Global.EquipList[0].Table;
        Assert.True(HasDot("EquipBtn"));

        Wear(first.Id);
        Assert.False(HasDot("EquipBtn"));

        // Gives the drawing that fits the part of the first piece, for part 1 213001 - 1 + 1 =
        // 213001. With 110 gold it is just enough for one level.
        _game.Give(WeaponDrawing - 1 + first.Part);
        _game.Give(ItemIds.Gold, 110);
        _game.Settle();
        Assert.True(HasDot("EquipBtn") && Page.CurEquipRoot[first.Part - 1].cell.redDot.Active);

        Click(Page.CurEquipRoot[first.Part - 1].cell);
        _game.Click(_game.WaitFor<UIEquipInfor>().autoUpgradeBtn);
        Assert.False(HasDot("EquipBtn"));
        // The one drawing and the gold are spent by now, so a further level brings only a tip.
        _game.Click(_game.WaitFor<UIEquipInfor>().upgradeBtn);
        Assert.Equal("MaterialNeeded2", _game.Tips[^1]);
    }

    [Fact]
    public void Lowering_gives_back_what_its_panel_shows()
    {
        Begin((PurpleDagger + 2, 1), (WeaponDrawing, 5), (ItemIds.Gold, 5000));
        // Noted before the levels are bought. When both amounts are the same at the end, the
        // lowering has paid back every level.
        var (gold, drawings) = (_game.Global.Gold, _game.Global.GetItemCount(WeaponDrawing));
        Click(BagCell(row => row.Equip?.Table.Id == PurpleDagger + 2));
        var card = _game.WaitFor<UIEquipInfor>();
        _game.Click(card.autoUpgradeBtn);

        _game.Click(card.UpImage);
        // The second tab lowers the colour step and not only the level. From PurpleDagger + 2 down
        // to PurpleDagger are two steps, and so two props come back.
        _game.Click(card.Demotion.demotionTabs[1]);
        Assert.Equal("×2", card.Demotion.DemotionItem[3].Count.Text);
        _game.Click(card.Demotion.confirmBtn);

        Assert.Equal([PurpleDagger], GearIds);
        Assert.Equal((gold, drawings, 2),
            (_game.Global.Gold, _game.Global.GetItemCount(WeaponDrawing), _game.Global.GetItemCount(PurpleWeaponProp)));
        Assert.Contains(Page.List.Data.Cast<EquipPrefabModel>(), row => row.Item?.TableId == PurpleWeaponProp);
    }

    [Fact]
    public void Gear_merges_with_the_very_props_that_are_picked()
    {
        Begin((PurpleDagger + 2, 1), (310103, 1), (PurpleWeaponProp, 3));
        _game.Click(Page.synBtn);
        var screen = _game.WaitFor<UISynthesis>();

        // The first pick is the piece to be raised, and it needs two more things for this step.
        // Gear has index -1 while the props are numbered from 0, so the picks by index below can
        // only hit props.
        Pick(row => row.equip?.Table.Id == PurpleDagger + 2);
        Pick(row => row.equip?.Table.Id == 310103); // locked
        Pick(row => row.index == 0);
        Pick(row => row.index == 2);
        Pick(row => row.index == 1); // one too many
        // Takes the second prop off the bench again. What stays is the dagger (-1), prop 0 and an
        // empty slot, so the button must be locked.
        Click(screen.bench.materials[1]);
        Assert.Equal([-1, 0, null], _game.Global.CurSynEquip.Select(slot => slot?.index));
        Assert.False(screen.SynthesisBtn.IsUsable);

        // Prop 1 was refused while the bench was full and is taken now that there is room. Two of
        // three props are used, which leaves one.
        Pick(row => row.index == 1);
        _game.Click(screen.SynthesisBtn);
        var ceremony = _game.WaitFor<UISynthesisInfor>();
        _game.Click(ceremony.closebtn);

        Assert.Equal("Damage +6%", ceremony.SkillText.desc.Text);
        Assert.Equal([PurpleDagger + 3, 310103], GearIds);
        Assert.Equal(1, _game.Global.GetItemCount(PurpleWeaponProp));
        Assert.True(_game.WaitFor<UISynthesis>().AutoBtn.Object.Active);
    }

    [Fact]
    public void A_special_piece_goes_into_another_only_after_a_yes()
    {
        const int specialWand = 310404;
        Begin((PurpleDagger + 1, 1), (specialWand, 1));
        _game.Click(Page.synBtn);
        var screen = _game.WaitFor<UISynthesis>();
        Pick(row => row.equip?.Table.Id == PurpleDagger + 1);
        Pick(row => row.equip?.Table.Id == specialWand);

        _game.Click(screen.SynthesisBtn);
        _game.Click(_game.WaitFor<UIMessageBox>().CancelBtn);
        // After a no both pieces must still be there. The picks stay on the bench as well, for the
        // next click merges without picking again.
        Assert.Equal([PurpleDagger + 1, specialWand], GearIds);

        _game.Click(_game.WaitFor<UISynthesis>().SynthesisBtn);
        _game.Click(_game.WaitFor<UIMessageBox>().OkBtn);
        _game.WaitFor<UISynthesisInfor>();
        Assert.Equal([PurpleDagger + 2], GearIds);
    }

    [Fact]
    public void Keys_alone_merge_two_pieces_at_the_head_of_a_long_list()
    {
        Begin((PurpleDagger, 2), (310101, 100));
        _game.Strike(Key.Up);
        _game.Stage.Ui.Focus.MoveTo(Page.synBtn);

        // The first Enter opens the merging screen from the focused button, the next picks the
        // first piece, Right and Enter pick the second, and the last one merges.
        Strike(Key.Enter, Key.Enter, Key.Right, Key.Enter, Key.Enter); // they begin on the first piece
        // The ceremony's button cannot be used at once, and an Enter struck too early would be
        // lost.
        _game.WaitUntil(() => _game.Top is UISynthesisInfor { closebtn.IsUsable: true });
        // Enter closes the ceremony and Escape leaves the merging screen, so that the main screen
        // is on top again.
        Strike(Key.Enter, Key.Escape);

        Assert.Contains(PurpleDagger + 1, GearIds);
        Assert.IsType<UIMain>(_game.Top);

        void Strike(params Key[] keys)
        {
            foreach (var key in keys)
            {
                // Each key gets a second to take effect, since the next one may be meant for a
                // screen that this one opens.
                _game.Strike(key);
                _game.Run(seconds: 1);
                _game.Settle();
            }
        }
    }

    [Fact]
    public void Keys_get_to_merging_all_without_going_through_the_list()
    {
        Begin((310101, 100));
        _game.Click(Page.synBtn);
        var (merging, focus) = (_game.WaitFor<UISynthesis>(), _game.Stage.Ui.Focus);
        _game.Run(seconds: 0.5f);

        // Stops on the button or after seven strikes, far fewer than the hundred pieces in the
        // list. If the focus has not arrived by then, Enter does not open UIAutoSyn and the wait
        // below fails.
        for (var strikes = 0; strikes < 7 && focus.Current != merging.AutoBtn; strikes++)
            _game.Strike(Key.Right);
        _game.Strike(Key.Enter);

        _game.WaitFor<UIAutoSyn>();
    }

    [Fact]
    [Opens("UIAutoSyn", "UISynthesis")]
    public void Merging_all_shows_only_what_is_left_of_it_and_keeps_the_filter()
    {
        // Three coats make one of the next step: 162 become 54, and these become 18 of GreenCoat +
        // 2. The ceremony may show only the 18, not the 54 in between.
        Begin((GreenCoat, 3 * 54));
        _game.Click(Page.synBtn);
        var screen = _game.WaitFor<UISynthesis>();
        screen.FilterObj.Chosen = (int)EquipPart.Armor;

        _game.Click(screen.AutoBtn); // more than the server merges in one call
        var ceremony = _game.WaitFor<UIAutoSyn>();
        _game.WaitUntil(() => ceremony.moment.IsRevealed);
        Assert.Equal((1, "×18"), (ceremony.result.things.Count, ceremony.result.things[0].Count.Text));
        _game.Click(ceremony.close!);

        Assert.Equal(Enumerable.Repeat(GreenCoat + 2, 18), GearIds);
        // The list must hold as many rows as the player has pieces of armor, which shows that the
        // filter is still set after merging.
        Assert.Equal(_game.Global.GetAllPartEquipData(EquipPart.Armor).Count, screen.List.Data.Count);
        Assert.Equal(screen.AutoBtn.DisabledFace, screen.AutoBtn.face!.Picture); // though they merge by hand
        _game.Click(screen.AutoBtn);
        Assert.Equal("Equip_Disable_CombineAll", _game.Tips[^1]);
    }

    [Fact]
    [Opens("UIAcceReplace", "UIAccessoryInfor", "UIAccessorySys", "UIMountings", "UISynthesisInfor")]
    public void The_battle_keeps_what_a_merged_and_replaced_charm_shows()
    {
        const int blueCandle = 410203;
        Begin((410101, 1), (blueCandle, 3));
        // Taken before a charm is worn. The battle must show this plus 42, so nothing of the
        // first, replaced charm may remain in it.
        var attack = Page.Att.Value;
        _game.Click(Page.mountingsBtn);
        var screen = _game.WaitFor<UIMountings>();
        Click(screen.Root[1].cell);
        WearCharm(410101);
        Click(screen.Root[1].cell);
        _game.Click(_game.WaitFor<UIAccessoryInfor>().replaceBtn);
        WearCharm(blueCandle);

        _game.Click(screen.mergeBtn);
        var merging = _game.WaitFor<UIAccessorySys>();
        // The worn candle has the same table id as the spare ones, and only IsEquip tells them
        // apart.
        Pick(row => row.accessory is { Table.Id: blueCandle, IsEquip: false });
        _game.Click(merging.SynthesisBtn);
        _game.Click(_game.WaitFor<UISynthesisInfor>().closebtn);
        _game.Back();
        Assert.Equal((blueCandle + 1, 42), (screen.Root[1].CurModel?.Table.Id, screen.Att.Value));
        _game.Back();
        _game.Click(UIMain.Current!.FindButton("BattleBtn")!);
        var hero = _game.StartBattle().controlHero!;

        Assert.Equal(attack + 42, hero.Atk);
        Assert.Equal([true, false, false], hero.GetWeaponSpecialEff(3)!);
        Assert.Equal(blueCandle + 1, _game.Global.GetWeaponAccessory(3)?.Table.Id);
    }

    [Fact]
    [Opens("UIMyAccessory")]
    public void All_charms_are_listed_the_best_first_and_each_tells_of_itself()
    {
        Begin((410101, 1), (420205, 1), (430103, 1));
        _game.Click(Page.mountingsBtn);
        _game.Click(_game.WaitFor<UIMountings>().allBtn);
        var list = _game.WaitFor<UIMyAccessory>().List.List;

        // The order follows neither the gifts nor the ids: 420205 comes before 430103.
        foreach (var (place, charm) in ((int[])[420205, 430103, 410101]).Index())
        {
            Click(list.RowAt(place)!.GetBelow<ItemCommonPrefab>()!);
            Assert.Equal(charm, _game.WaitFor<UIAccessoryInfor>().DisplayData.model.Table.Id);
            _game.Back();
        }
    }

    [Fact]
    [Opens("UIItemBoxOptional")]
    public void A_box_gives_what_is_picked()
    {
        Begin((228001, 1));
        Click(BagCell(row => row.Item?.TableId == 228001));
        var box = _game.WaitFor<UIItemBoxOptional>();

        // Picks the second choice, so that a box which always gave its first would be found out.
        Click(_game.All<ItemOptionalPrefab>()[1].item);
        _game.Click(box.okBtn);

        _game.WaitFor<UIAward>();
        Assert.Equal([PurpleDagger], GearIds);
        Assert.Equal(0, _game.Global.GetItemCount(228001));
    }

    [Fact]
    public void A_bag_of_a_thousand_loads_whole_and_makes_few_cells()
    {
        // With the piece from the start these make 1001: the first at 0, the coats at 1 to 999 and
        // the dagger at 1000. So number 500, raised below, is a coat, and WeaponDrawing + 3 is the
        // drawing for its part.
        _game.Give(GreenCoat, 999);
        _game.Give(PurpleDagger);
        _game.Give(WeaponDrawing + 3);
        _game.Wait(_game.Global.RpcUpLevelEquip(_game.Global.EquipList[500].uid, auto: false));
        _game.Restart();
        Begin();
        Assert.Equal(1001, _game.Global.EquipList.Count);
        Assert.Equal(PurpleDagger, Head().Table.Id);

        // The other order puts the level first, and the one raised coat comes to the head in place
        // of the dagger.
        _game.Click(Page.sortBtn);
        Assert.Equal(2, Head().Level);
        Page.List.ScrollTo(1000);
        _game.Run(seconds: 0.5f);

        // The list makes cells for the rows in view and uses them again, so their number must stay
        // small however long the bag is.
        Assert.InRange(_game.All<EquipPrefab>().Count, 5, 40);
        Assert.Contains(_game.All<EquipPrefab>(), cell => cell.data == Page.List.Data[1000]);
        // One quick run out of five is enough, so a chance delay on a busy machine does not fail
        // the test.
        var times = Enumerable.Range(0, 5).Select(_ => ThreadTime.MillisecondsOf(Page.OnSelected));
        Assert.Contains(times, time => time < 16);

        State.EquipModel Head() => ((EquipPrefabModel)Page.List.Data[0]).Equip!;
    }

    [Fact]
    public void A_record_that_cannot_be_read_costs_only_itself()
    {
        Begin();

        // The first record names a piece that no table has, the second has a word where a number
        // belongs, and only the third can be read. So two errors are expected, and the third piece
        // must still arrive.
        Pieces.Push("""{"uid":"a","cid":399999,"lvl":1}""", """{"cid":"bat"}""", """{"uid":"b","cid":310204,"lvl":3}""");
        _game.Settle();

        Assert.Equal(3, ((EquipPrefabModel)Page.List.Data[0]).Equip!.Level);
        Assert.Equal(2, _game.Errors.Count);
        _game.Errors.Clear();
        _game.NextDay(); // the server knows no such piece
        Assert.Empty(GearIds);
    }

    [Fact]
    public void A_piece_that_only_the_client_knows_can_be_taken_out_once()
    {
        // Put straight into the client's list, without the server.
        _game.Global.AddEquip(Utils.Table.Load<DREquipment>(PurpleDagger)!);
        var piece = Assert.Single(_game.Global.EquipList, piece => piece.Table.Id == PurpleDagger);

        _game.Global.DelEquip(piece);
        Assert.DoesNotContain(PurpleDagger, GearIds);
        // The second removal finds nothing. It must be told as one error and not throw.
        _game.Global.DelEquip(piece);

        Assert.Single(_game.Errors);
        _game.Errors.Clear();
    }

    public void Dispose() => _game.Dispose();

    /// <summary>Gives things and turns to the gear page.</summary>
    private void Begin(params (int Id, int Count)[] things)
    {
        foreach (var (id, count) in things)
            _game.Give(id, count);
        // Pop-ups would lie over the button that is clicked next. Opening the page can bring more
        // of them, so they are closed once again afterwards.
        _game.ClosePopUps();
        _game.Click(UIMain.Current!.FindButton("EquipBtn")!);
        _game.ClosePopUps();
    }

    private void Click(ItemCommonPrefab cell) => _game.Click(cell.Get<Button>()!);

    /// <summary>
    /// Searches only the cells that exist now. A row scrolled out of view has none, and the search
    /// then ends in a null reference, so wanted pieces must stand near the head of the list.
    /// </summary>
    private ItemCommonPrefab BagCell(Predicate<EquipPrefabModel> wanted) => _game.All<EquipPrefab>().Find(cell => wanted(cell.data))!.cell;

    private UIEquipInfor OpenFromBag(int id)
    {
        Click(BagCell(row => row.Equip?.Table.Id == id));
        return _game.WaitFor<UIEquipInfor>();
    }

    /// <summary>
    /// Opens slot 0, the weapon's, since a part's slot is its number less one. If the slot is
    /// empty, the card offers a piece from the bag instead.
    /// </summary>
    private UIEquipInfor OpenWorn()
    {
        Click(Page.CurEquipRoot[0].cell);
        return _game.WaitFor<UIEquipInfor>();
    }

    /// <summary>
    /// Comes back only when the main screen is on top again, so that the next click can go to the
    /// gear page.
    /// </summary>
    private void Wear(int id)
    {
        _game.Click(OpenFromBag(id).wearBtn);
        _game.WaitFor<UIMain>();
    }

    private void WearCharm(int id)
    {
        // The caller must already have asked for the list of charms. Picking one leads back to the
        // charm screen, which is awaited before returning.
        _game.WaitFor<UIAcceReplace>();
        _game.Run(seconds: 0.5f);
        _game.Click(_game.All<AcceReplacePrefab>().Find(row => row.data.model.Table.Id == id)!.BtnObj);
        _game.WaitFor<UIMountings>();
    }

    /// <summary>
    /// Serves the merging of gear and of charms, as both show their stock in SynthesisEquip cells.
    /// The first cell that fits is clicked, so the condition must be narrow enough.
    /// </summary>
    private void Pick(Predicate<State.SynModel> wanted)
    {
        _game.Run(seconds: 0.5f);
        Click(_game.All<SynthesisEquip>().Find(cell => wanted(cell.data.Stuff))!.cell);
    }
}
