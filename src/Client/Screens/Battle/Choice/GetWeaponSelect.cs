/*
 * Runs the pick a player makes on gaining a level, from pausing the clock to resuming it. OpenPage
 * draws offers and shows either weapon cards or, when the draw fails, the fallback items. A card
 * press, a number key or the take-all film hands rows to Battle.ChooseWeapon, and ClosePage lets
 * the fight go on. Each card keeps the row it shows, and the page reads the rows back from the
 * active cards, so the buttons must be updated after a draw and not before.
 */
using Gloamfield.Client.Framework;
using Gloamfield.Client.Platform;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;
using Gloamfield.Shared.Tables;
using static Gloamfield.Client.Util.Utils.UI;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Screens.Battle.Choice;

using Battle = Gloamfield.Client.Battle.Battle;

/// <summary>
/// The choice at a level-up: a new weapon, a level more or an evolution. The game stands still meanwhile. When there is nothing left
/// to gain, the hero takes food or gold.
/// </summary>
public sealed class GetWeaponSelect : Component
{
    private const int MaxCount = 6; // weapons, and as many passives
    private const float TakesPicksAfter = 0.25f; // real seconds: whoever still fights with the keys must see the cards first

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

    private double _openedAt;

    private static Battle Battle => Battle.Instance;

    public void OpenPage()
    {
        fightUIState = FightUIState.SelectWeapon;
        Utils.Sound.PlaySound(Audio.AudioIDType.HeroLevUp);
        Utils.Sound.StopWeaponSound();
        Object.Active = true;
        // Real time, because the game clock is paused a few steps further on.
        _openedAt = Stage.Clock.RealTime;
        // At level 7 with 2 choices still waiting the title gets 5; with none waiting it gets 7.
        titleLabel.SetText("Choice_Title", Battle.controlHero!.Level - Battle.WaitingWeaponChoices); // of several gained at once, the one in turn
        WeaponIcon.Show(normalWeapons, Battle.controlHero.weaponControl.GetVaildNormalWeapons());
        WeaponIcon.Show(PassiveWeapons, Battle.controlHero.weaponControl.PassiveWeapons);
        RandomNewWeapon();
        RefreshBtnUpdate();
        // Counted down after RefreshBtnUpdate has read it: a count of 1 still hides the take-all
        // button as the page opens, then drops to 0.
        if (Battle.ADGetAllWeaponDisableCount > 0)
            Battle.ADGetAllWeaponDisableCount--;
        Stage.Clock.Pause();
    }

    public void ClosePage()
    {
        Stage.Clock.Resume();
        Utils.Sound.ResumeWeaponSound();
        Object.Active = false;
        fightUIState = FightUIState.Normal;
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
            // Relies on the digit keys being consecutive values of Key: index 2 tests D1 + 2 and
            // Keypad1 + 2.
            if (Stage.Input.WasPressed(Key.D1 + i) || Stage.Input.WasPressed(Key.Keypad1 + i))
                PressCard(i);
        }
    }

    /// <summary>
    /// Goes through the button, so a key ends in the same handler as a press on the card. The index
    /// comes from a loop over selectList and fits that list; Items may be shorter and is checked.
    /// </summary>
    private void PressCard(int index)
    {
        if (WeaponSelRoot.Active && selectList[index].Object.Active)
            selectList[index].Button.Click();
        else if (ItemSelRoot.Active && index < Items.Count && Items[index].Object.Active)
            Items[index].Button.Click();
    }

    private void RandomNewWeapon()
    {
        var hasWeapons = Battle.WeaponOffers.Draw();
        WeaponSelRoot.Active = hasWeapons;
        ItemSelRoot.Active = !hasWeapons;
        if (!hasWeapons)
        {
            // Nothing is chosen on this path: the item only gets ClosePage as its callback.
            Items.ForEach(item => item.SetData(ClosePage));
            return;
        }

        // Pulses of an earlier draw have to stop before the cards are filled, as a card only
        // switches pulses on in these slots.
        normalWeapons.ForEach(static icon => icon.SetScaleTip(false));
        var drawn = Battle.WeaponOffers.Options;
        for (var i = 0; i < selectList.Count; i++)
        {
            selectList[i].Object.Active = i < drawn.Count;
            // The card keeps the row that ShownAs returns, and that row is what OnSelectWeapon and
            // Offered later pass to Battle.ChooseWeapon.
            if (i < drawn.Count)
                selectList[i].SetData(Battle.WeaponOffers.ShownAs(drawn[i]), normalWeapons, OnSelectWeapon);
        }
    }

    private void OnSelectWeapon(DRWeapon row)
    {
        // An early pick is dropped, not kept for later: opened at 10.0, a press at 10.1 does
        // nothing and one at 10.5 counts. Drawing again does not restart the wait.
        if (Stage.Clock.RealTime - _openedAt < TakesPicksAfter)
            return;
        Battle.ChooseWeapon(row);
        ClosePage();
    }

    // Drawing again, and taking all

    private void RefreshBtnUpdate()
    {
        // The two reroll buttons exclude each other: the film is offered only once
        // Battle.ResetSelectWeapon is false, the function is unlocked and the limit leaves a rest.
        var canFilm = ClientEntry.Global.FuncUnLock(Function.ADSkillRefresh) && FilmRerollsLeft > 0;
        RefreshBtn.Object.Active = Battle.ResetSelectWeapon;
        ADRefreshBtn.Object.Active = !Battle.ResetSelectWeapon && canFilm;
        ADGetAllBtn.Object.Active = CanTakeAll();
        ShowOffer(RefreshBtn, Battle.RefreshSurplusCount, film: null);
        ShowOffer(ADRefreshBtn, FilmRerollsLeft, "AdType_SkillRefresh");
        ShowOffer(ADGetAllBtn, TakeAllsLeft, "ADType_GetAllSkill");
    }

    private static int FilmRerollsLeft => Const.GetTableConst(ConstType.FightRefresh_Limit) - Battle.ADRefreshWeaponCount;

    private static int TakeAllsLeft => Const.GetTableConst(ConstType.FightGetAllWeapon_Limit) - Battle.ADGetAllWeaponCount;

    private static void ShowOffer(UILogicButton button, int left, string? film)
    {
        // A hidden button must not report a film as shown. For a visible one the event goes out
        // again at each update.
        if (!button.Object.Active)
            return;
        button.Object.GetBelow<CountBadge>()?.SetCount(left);
        if (film != null)
            ChannelLogic.GoogleEvent("adReward_show", ("ad_name", film));
    }

    /// <summary>Only when there are slots for all that is offered.</summary>
    private bool CanTakeAll()
    {
        if (!WeaponSelRoot.Active || Battle.ADGetAllWeaponDisableCount > 0 || !ClientEntry.Global.FuncUnLock(Function.ADSkillAllGet) || TakeAllsLeft <= 0)
            return false;
        var weapons = Battle.controlHero!.weaponControl;
        // Counts the slots as if all cards were taken; levels of owned weapons need none. With 5
        // normal weapons and 6 passives, a new one of each gives 6 and 7, so the button stays
        // hidden. Other groups add to neither count.
        var (passives, normals) = (weapons.GetPassiveWeaponCount(), weapons.GetNormalWeaponCount());
        foreach (var row in Offered())
        {
            if (!weapons.IsNewWeapon(row))
                continue;
            passives += row.Type == (int)Client.Battle.Weapons.WeaponGroupType.Passive ? 1 : 0;
            normals += row.Type == (int)Client.Battle.Weapons.WeaponGroupType.Normal ? 1 : 0;
        }

        return passives <= MaxCount && normals <= MaxCount;
    }

    /// <summary>
    /// An active card has been through SetData, so its table is set. The query is lazy and reads
    /// the cards anew each time it is walked.
    /// </summary>
    private IEnumerable<DRWeapon> Offered() => selectList.Where(static card => card.Object.Active).Select(static card => card.table!);

    private void OnClickRefesh()
    {
        RandomNewWeapon();
        Battle.AddResetSelectWeaponCount();
        // Last, because it reads both the new cards and the count just raised.
        RefreshBtnUpdate();
    }

    private void OnClickADRefesh() => ChannelLogic.PlayVedio("AdType_SkillRefresh", isWatched =>
    {
        if (!isWatched)
            return;
        RandomNewWeapon();
        Battle.AddADRefreshCount();
        RefreshBtnUpdate();
    });

    private void OnClickGetAll() => ChannelLogic.PlayVedio("ADType_GetAllSkill", isWatched =>
    {
        if (!isWatched)
            return;
        // ToList fixes the rows first, so that the loop does not read the cards while weapons are
        // being added.
        foreach (var row in Offered().ToList())
            Battle.ChooseWeapon(row);
        Battle.AddADGetAllWeapon();
        ClosePage();
    });
}
