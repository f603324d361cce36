/*
 * Shows a piece of gear in a way chosen by DisplayData.Type: the player's own with buttons, one
 * with a price, or one picked from a list. OnRefreshView chooses the way, SetInforData stores the
 * piece in _piece and fills what stays the same at any level, and SetUpItemsData fills the rest,
 * so a raise repeats only that last step. The handlers call the server, then close the card or
 * redraw it. The demotion panel takes turns with the main panel and works on the same _piece.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>All about a piece of gear. The player's own can be worn, raised and taken apart here; another can be on sale.</summary>
public sealed class UIEquipInfor : UIDisplay<Utils.UIParameter.UIEquipInfor>
{
    public SceneObject panel = null!;
    public ItemHead head = null!;
    public RewardStrip EquipList = null!;
    public StatLine Property = null!;
    public StatLine Level = null!;

    /// <summary>What the hero gains or loses by wearing it in place of what he wears.</summary>
    public StatLine ifWorn = null!;

    /// <summary>How to take the levels along, where this piece would make more of them.</summary>
    public Label keepLevels = null!;

    public EffectList effects = null!;
    public SceneObject costs = null!;
    public CostMaterialCommon Gold = null!;
    public CostMaterialCommon Drawing = null!;

    /// <summary>What raising it as far as possible comes to.</summary>
    public SceneObject total = null!;

    public Label topLevel = null!;
    public CostMaterialCommon AllGold = null!;
    public CostMaterialCommon AllDrawing = null!;

    public SceneObject BtnList = null!;
    public UILogicButton wearBtn = null!;
    public UILogicButton upgradeBtn = null!;
    public UILogicButton autoUpgradeBtn = null!;
    public UILogicButton UpImage = null!;
    public PriceButton ShopBtn = null!;
    public DemotionPanel Demotion = null!;

    /// <summary>Sparks fly whenever it is switched on.</summary>
    public SceneObject ani = null!;

    /// <summary>
    /// SetInforData sets it before the other methods read it. When a list is shown it is a model
    /// made from a table row, not a piece from the player's gear.
    /// </summary>
    private EquipModel _piece = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    private bool IsOwned => DisplayData.Type is EquipOnClickType.Wear or EquipOnClickType.Unload or EquipOnClickType.Change;

    public void OpenDemotion()
    {
        panel.Active = ani.Active = false;
        Demotion.Show(_piece);
    }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.EquipmentDetails);
        wearBtn.Clicked += () => Stage.Begin(OnClickUnload);
        upgradeBtn.Clicked += OnClickUpgrade;
        autoUpgradeBtn.Clicked += OnClickAutoUpgrade;
        UpImage.Clicked += OpenDemotion;
        ShopBtn.OnClick = OnClickShopAction;
        Demotion.Left += CloseDemotion;
        Demotion.Done += CloseSelf;
    }

    protected internal override void OnRefreshView()
    {
        CloseDemotion();
        EquipList.Object.Active = DisplayData.Type == EquipOnClickType.ShowEquipList;
        ShopBtn.Object.Active = DisplayData.Type == EquipOnClickType.ShowMoney;
        BtnList.Active = IsOwned;
        var isWorn = DisplayData.Type == EquipOnClickType.Unload;
        wearBtn.textLabel!.SetText(isWorn ? "RelicButtonUnwear" : "RelicButtonWear");
        (wearBtn.IsDefault, upgradeBtn.IsDefault) = (!isWorn, isWorn);
        // An empty list falls through to DisplayData.model. With neither, the card logs an error
        // and closes.
        if (EquipList.Object.Active && DisplayData.EquipList.Count > 0)
        {
            OnClickEquipList(0);
        }
        else if (DisplayData.model is { } piece)
        {
            SetInforData(piece);
            if (ShopBtn.Object.Active)
                ShowPrice();
        }
        else
        {
            Utils.Debugger.LogError("装备信息数据异常 (opened without a piece to show)");
            CloseSelf();
        }
    }

    /// <summary>
    /// With the demotion panel open, a click outside goes back to the main panel; it takes another
    /// to close the card.
    /// </summary>
    protected internal override void OnClickBackGround()
    {
        if (Demotion.Object.Active)
            CloseDemotion();
        else
            CloseSelf();
    }

    private void SetInforData(EquipModel piece)
    {
        _piece = piece;
        var row = piece.Table;
        head.Show(Utils.Text.GetLanguageText(row.Name), row.Quality, row.QualityLevel, Utils.Text.GetLanguageText(row.Desc));
        head.cell.UpdateEquipData(row);
        effects.Show(piece);
        Property.ShowKind(piece.isAtkPart);
        SetUpItemsData();
    }

    /// <summary>All that changes with the level.</summary>
    private void SetUpItemsData()
    {
        // Null if the gear is not the player's or has no further level. That null then hides the
        // next value and the costs and turns off the state of both raise buttons.
        var price = IsOwned ? GlobalComponent.GearLevels.PriceOfNext(_piece.Table, _piece.Level) : null;
        Property.Show($"+{_piece.ValueAt(_piece.Level)}", price == null ? null : $"+{_piece.ValueAt(_piece.Level + 1)}");
        Level.Show(Utils.Text.GetLanguageText("EquipInfoLevel", $"{_piece.Level}/{_piece.Table.MaxLevel}"));
        // Demotion is offered when there is something to take back: levels above 1, or a quality
        // that can be lowered.
        UpImage.Object.Active = IsOwned && (_piece.Level > 1 || GlobalComponent.Merges.CanLower(_piece.Table));
        costs.Active = price != null;
        upgradeBtn.SetButtonState(price != null);
        autoUpgradeBtn.SetButtonState(price != null);
        // Whatever is not gold goes to the Drawing cell, so a price can show gold and one other
        // item; a third would overwrite the second.
        foreach (var (item, count) in price ?? [])
            (item == ItemIds.Gold ? Gold : Drawing).SetData(Utils.Table.Load<DRItem>(item)!, Global.GetOwned(item), count);
        ShowTotal();
        ShowIfWorn();
    }

    private void ShowIfWorn()
    {
        var worn = DisplayData.Type == EquipOnClickType.Wear ? Global.GetWearPartEquipData((EquipPart)_piece.Table.Part) : null;
        ifWorn.Object.Active = worn != null;
        // Shown if the worn piece has the higher level and this one would be worth more at that
        // level, capped at its own maximum. With the worn piece at level 30 and a MaxLevel of 20
        // here, this one's value at 20 is set against the other's at 30. If nothing is worn the
        // first comparison is false.
        keepLevels.Object.Active = worn?.Level > _piece.Level
            && _piece.ValueAt(Math.Min(worn.Level, _piece.Table.MaxLevel)) > worn.ValueAt(worn.Level);
        if (worn == null)
            return;
        var gain = _piece.ValueAt(_piece.Level) - worn.ValueAt(worn.Level);
        // A negative number brings its own minus sign, so only the other branch writes a plus.
        // Equal values show as +0.
        ifWorn.Show(gain < 0 ? $"<color=#c8283c>{gain}</color>" : $"<color=#197a42>+{gain}</color>");
    }

    /// <summary>For one level the price of the next says it all.</summary>
    private void ShowTotal()
    {
        var (level, price) = GlobalComponent.GearLevels.Highest(_piece.Table, _piece.Level, Global.GetOwned);
        // At level 4, a reachable level of 5 hides this block and 6 shows it.
        total.Active = level > _piece.Level + 1;
        if (!total.Active)
            return;
        topLevel.SetText("Equip_UpgradeAllTo", level);
        foreach (var (item, count) in price)
            (item == ItemIds.Gold ? AllGold : AllDrawing).SetData(Utils.Table.Load<DRItem>(item)!, count);
    }

    private void ShowPrice()
    {
        // currencyType holds an ItemType, while the cost is shown by item id, hence the mapping.
        // Any type but gold and diamonds gets a text on the button instead of a cost.
        if ((ItemType)DisplayData.currencyType is ItemType.Diamond or ItemType.Gold)
        {
            var currency = DisplayData.currencyType == (int)ItemType.Gold ? ItemIds.Gold : ItemIds.Diamonds;
            ShopBtn.ShowCost(currency, DisplayData.Count, Global.GetOwned(currency));
        }
        else
        {
            ShopBtn.ShowMoney(Utils.Text.GetLanguageText("Equip_TakeThis"));
        }

        ChannelLogic.GoogleEvent(
            "GamePpropsPurchases_show", ("GamePpropsID", $"{_piece.Table.Id}"), ("GamePpropsName", _piece.Table.EquipmentSdkName));
    }

    private void OnClickEquipList(int chosen)
    {
        EquipList.Show(DisplayData.EquipList.Select(static row => KeyValuePair.Create(row.Id, 1)));
        // The loop variable is new on each pass, so each handler keeps its own index. A click runs
        // this method again, which moves the mark and shows the chosen gear.
        foreach (var index in Enumerable.Range(0, EquipList.Count))
            (EquipList[index].IsPicked, EquipList[index].OnClick) = (index == chosen, () => OnClickEquipList(index));
        SetInforData(new EquipModel(DisplayData.EquipList[chosen]));
    }

    private async Task OnClickUnload()
    {
        // One button serves both ways: a worn piece is passed as the one to take off, any other as
        // the one to put on.
        var (use, unuse) = DisplayData.Type == EquipOnClickType.Unload ? ("", _piece.uid) : (_piece.uid, "");
        if (!await Global.RpcUseEquip(use, unuse))
        {
            Utils.UI.OpenUITips("Tips_EquipFail");
            return;
        }

        Utils.Sound.PlaySound(Audio.AudioIDType.RewardGetItem);
        DisplayData.UnloadAndWear?.Invoke();
        CloseSelf();
    }

    private void OnClickUpgrade() => Stage.Begin(() => Upgrade(auto: false));

    private void OnClickAutoUpgrade() => Stage.Begin(() => Upgrade(auto: true));

    /// <param name="auto">As far as gold and drawings go.</param>
    private async Task Upgrade(bool auto)
    {
        // The local checks come before the server call, and each failure has its own tip. If both
        // gold and drawings are short, the tip about gold wins. The lookup needs gold to be part
        // of the price.
        if (GlobalComponent.GearLevels.PriceOfNext(_piece.Table, _piece.Level) is not { } price)
            Utils.UI.OpenUITips("Tips_EquipMaxLevel");
        else if (!Global.CanUpLevel(_piece))
            OnShortage(Global.Gold < price[ItemIds.Gold] ? "MaterialNeeded2" : "Tips_EquipMaterialNotEnough");
        else if (await Global.RpcUpLevelEquip(_piece.uid, auto) is { } raised)
            OnRaised(raised.Lvl);
        else
            Utils.UI.OpenUITips(auto ? "Tips_EquipMaxLevelFail" : "Tips_UpgradeFail");
    }

    private void OnShortage(string tip)
    {
        Utils.UI.OpenUITips(tip);
        Global.OpenLimitedGifts(TableDefine.LimitGiftsType.Material, _piece.Table.Part);
        CloseSelf();
    }

    private void OnRaised(int level)
    {
        // The answer can arrive after the card was closed, and then there is nothing left to
        // redraw.
        if (IsClosed)
            return;
        // The level has to be set first, because SetUpItemsData reads it from _piece for the
        // values and the next price.
        _piece.UpdateLevel(level);
        SetUpItemsData();
        PlayAni();
        Global.RefreshEquipUI();
        if (Global.HasLimitGiftAd() || Global.HasPurchaseHighMonthCard())
            Global.OpenLimitedGifts(TableDefine.LimitGiftsType.AdMaterial, _piece.Table.Part);
    }

    private void PlayAni()
    {
        Utils.Sound.PlaySound(Audio.AudioIDType.TalentUnlock);
        head.cell.Pop(from: 1.3f);
        ani.Replay();
    }

    private void CloseDemotion() => (Demotion.Object.Active, panel.Active) = (false, true);

    /// <summary>
    /// What the button does is up to the opener; the card runs that action, if there is one, and
    /// closes.
    /// </summary>
    private void OnClickShopAction()
    {
        DisplayData.ShowBtnAction?.Invoke();
        CloseSelf();
    }
}
