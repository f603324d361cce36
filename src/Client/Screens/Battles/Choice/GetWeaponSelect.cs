/*
 * Runs the choice that a level-up or a gift brings. OpenPage holds the fight, shows what the hero
 * carries, has the battle's WeaponOffers draw the cards, and then sets the reroll and take-all
 * buttons, which depend on that draw. A clicked card, a taken item or a finished take-all film
 * ends in ClosePage, which lets the fight go on. Rerolls stay on the page: they draw again and set
 * the buttons anew. The active cards themselves are the record of what is on offer.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Engine.Input;
using static Gloamfield.Client.Util.Utils.UI;

namespace Gloamfield.Client.Screens.Battles.Choice;

/// <summary>
/// The choice at a level-up: a new weapon, a level more or an evolution. The game stands still meanwhile. When there is nothing left
/// to gain, the hero takes food or gold.
/// </summary>
public sealed class GetWeaponSelect : Component
{
    public Label titleLabel = null!;
    public List<WeaponSelectItem> selectList = null!;
    public List<WeaponIcon> normalWeapons = null!;
    public List<WeaponIcon> PassiveWeapons = null!;
    public SceneObject WeaponSelRoot = null!;
    public SceneObject ItemSelRoot = null!;
    public List<NormalSelectItem> Items = null!;
    public UILogicButton RefreshBtn = null!;
    public UILogicButton ADRefreshBtn = null!;
    public UILogicButton ADGetAllBtn = null!;

    /// <summary>Says where free rerolls come from, to a player who has none.</summary>
    public SceneObject MonthTips = null!;

    /// <summary>Recommends the card that skips films.</summary>
    public SceneObject monthCardobj = null!;

    /// <summary>
    /// Set by OpenPage and read later: closing a gift saves the gifts, and its films are not
    /// counted as films for a wave.
    /// </summary>
    private bool _isGift;

    private static Battle Battle => Battle.Instance;

    /// <param name="heroLevel">The level that has earned the choice; 0 for a gift.</param>
    public void OpenPage(int heroLevel)
    {
        // Paired with ResumeFight in ClosePage, so every way out of the page has to go through
        // there.
        HoldFight(FightUIState.SelectWeapon);
        Utils.Sound.PlaySound(Audio.AudioIDType.HeroLevUp);
        Object.Active = true;
        _isGift = heroLevel == 0;
        titleLabel.SetText(heroLevel > 0 ? "Choice_Title" : "Choice_Gift", heroLevel);
        // The slots are filled before the draw because filling one stops its pulse, and the draw
        // then starts the pulses of partners.
        WeaponIcon.Show(normalWeapons, Battle.controlHero!.weaponControl.GetVaildNormalWeapons());
        WeaponIcon.Show(PassiveWeapons, Battle.controlHero.weaponControl.PassiveWeapons);
        RandomNewWeapon();
        RefreshBtnUpdate();
        // One opened page takes one off, and a reroll does not; it stops at 0.
        if (Battle.ADGetAllWeaponDisableCount > 0)
            Battle.ADGetAllWeaponDisableCount--;
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.WeaponChoice);
    }

    public void ClosePage()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Battle);
        Object.Active = false;
        if (_isGift)
            Battle.SaveGifts();
        ResumeFight();
    }

    protected override void OnWoken()
    {
        RefreshBtn.Clicked += OnClickRefesh;
        ADRefreshBtn.Clicked += OnClickADRefesh;
        ADGetAllBtn.Clicked += OnClickGetAll;
    }

    /// <summary>The keys 1 to 3 take a card.</summary>
    protected override void OnUpdated(float seconds)
    {
        for (var i = 0; i < selectList.Count; i++)
        {
            // The number row and the keypad count alike: i = 0 is the key 1, i = 2 the key 3.
            if (Stage.Input.WasPressed(Key.D1 + i) || Stage.Input.WasPressed(Key.Keypad1 + i))
                PressCard(i);
        }
    }

    private void PressCard(int index)
    {
        if (!Stage.Ui.TakesClicks || FindUI(Const.Path.PrefabUI.UIBattle) is not { IsTopActive: true })
            return; // he still fights with the keys, or a film is running
        // At most one of the two roots is active, so a key means a weapon card or an item. The
        // loop counts weapon cards, hence the extra check against the number of items. Going
        // through Click gives a key the same path as the pointer.
        if (WeaponSelRoot.Active && selectList[index].Object.Active)
            selectList[index].Button.Click();
        else if (ItemSelRoot.Active && index < Items.Count && Items[index].Object.Active)
            Items[index].Button.Click();
    }

    /// <summary>
    /// Draws a new offer and fills the page with it. If the draw yields no weapon, the items take
    /// the place of the cards and close the page themselves once taken.
    /// </summary>
    private void RandomNewWeapon()
    {
        var hasWeapons = Battle.WeaponOffers.Draw();
        WeaponSelRoot.Active = hasWeapons;
        ItemSelRoot.Active = !hasWeapons;
        if (!hasWeapons)
        {
            Items.ForEach(item => item.SetData(ClosePage));
            return;
        }

        // Cards only ever start pulses in these slots, so those of the previous draw must end
        // before the new cards are filled.
        normalWeapons.ForEach(static icon => icon.SetScaleTip(false));
        var drawn = Battle.WeaponOffers.Options;
        for (var i = 0; i < selectList.Count; i++)
        {
            // With 2 weapons drawn and 3 cards, the third is hidden and so also drops out of
            // Offered.
            selectList[i].Object.Active = i < drawn.Count;
            if (i < drawn.Count)
                selectList[i].SetData(Battle.WeaponOffers.ShownAs(drawn[i]), normalWeapons, OnSelectWeapon);
        }
    }

    private void OnSelectWeapon(DRWeapon row)
    {
        // The weapon is taken before the page closes, so the fight resumes with it and gifts are
        // saved after it.
        Battle.ChooseWeapon(row);
        ClosePage();
    }

    // Drawing again, and taking all

    private void RefreshBtnUpdate()
    {
        var global = ClientEntry.Global;
        var canReroll = WeaponSelRoot.Active && Battle.WeaponOffers.HasOthers;
        // The free reroll and the one for a film exclude each other: ResetSelectWeapon decides
        // which may be seen, and neither is when no other weapons could be drawn.
        RefreshBtn.Object.Active = canReroll && Battle.ResetSelectWeapon;
        ADRefreshBtn.Object.Active = canReroll && !Battle.ResetSelectWeapon && global.HasRerollFilm();
        MonthTips.Active = !Battle.ResetSelectWeapon && global.FuncUnLock(Function.MonthCard)
            && global.GetPrivilege(PrivilegeType.SkillRefreshTimes) <= 0;
        ADGetAllBtn.Object.Active = WeaponSelRoot.Active && global.HasTakeAllFilm(Offered());
        // Read after both film buttons are set, since the card is recommended only beside at least
        // one of them.
        monthCardobj.Active = ADRefreshBtn.Object.Active || ADGetAllBtn.Object.Active;
        ShowOffer(RefreshBtn, Battle.RefreshSurplusCount, film: null);
        ShowOffer(ADRefreshBtn, Battle.FilmRerollsLeft, SDKDefine.AdType_SkillRefresh);
        ShowOffer(ADGetAllBtn, Battle.TakeAllsLeft, SDKDefine.ADType_GetAllSkill);
    }

    /// <summary>
    /// A hidden button gets no number and reports no film, so only offers that are shown are
    /// reported.
    /// </summary>
    private static void ShowOffer(UILogicButton button, int left, string? film)
    {
        if (!button.Object.Active)
            return;
        button.Object.GetBelow<CountBadge>()?.SetCount(left);
        if (film != null)
            ChannelLogic.ReportFilmOffer(film);
    }

    /// <summary>
    /// Evaluated anew at each call. An active card has been given its row in the same draw, which
    /// is why the table is taken as present.
    /// </summary>
    private IEnumerable<DRWeapon> Offered() => selectList.Where(static card => card.Object.Active).Select(static card => card.table!);

    private void OnClickRefesh()
    {
        RandomNewWeapon();
        Battle.AddResetSelectWeaponCount();
        // Comes last, because the buttons depend on the new cards and on the rerolls that are
        // left.
        RefreshBtnUpdate();
    }

    private void OnClickADRefesh() => WatchFilm(SDKDefine.AdType_SkillRefresh, Battle.AddADRefreshCount, () =>
    {
        RandomNewWeapon();
        RefreshBtnUpdate();
    });

    private void OnClickGetAll() => WatchFilm(SDKDefine.ADType_GetAllSkill, Battle.AddADGetAllWeapon, () =>
    {
        // The rows are copied into a list first, so that choosing one cannot change which others
        // are taken.
        foreach (var row in Offered().ToList())
            Battle.ChooseWeapon(row);
        ClosePage();
    });

    /// <param name="count">Uses one up for this battle. A film that is spared has done so already.</param>
    private void WatchFilm(string place, Action count, Action reward)
    {
        // Asked before the film begins, as the answer could differ by the time the callback runs.
        var isSpared = Film.SparedAt(place) > 0;
        Film.Before(place, () =>
        {
            // The use is counted before the reward, so a reroll sets its buttons with the new
            // number.
            if (!isSpared)
                count();
            reward();
        }, isForWave: !_isGift);
    }
}
