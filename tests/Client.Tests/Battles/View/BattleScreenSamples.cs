/*
 * Lists the battle screens to be shown, each with the steps that bring it into its state. Begin is
 * the base of nearly all: it loads the battle scene, arms the hero with a fixed set of weapons and
 * schedules a further step for when the HUD is open. The other helpers are such steps, except End,
 * which finishes the battle and fills in the rewards. What a delegate returns is handed to the
 * screen as its parameter, and null means that it needs none.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Client.Screens.Battles.Offers;
using Gloamfield.Client.Tests.Ui;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Battles.View;

/// <summary>The screens of a battle, over one in which the hero has come far.</summary>
internal sealed class BattleScreenSamples : IScreenSamples
{
    /// <summary>
    /// In seconds. The steps reach the HUD through Hud, so they can't run before it has opened.
    /// </summary>
    private const float Soon = 0.2f;

    /// <summary>
    /// The list is built anew at each reading, but the battles begin when a sample's delegate is
    /// called. After gives slower screens longer before they are looked at, as the results with
    /// more rewards need.
    /// </summary>
    public IEnumerable<ScreenSample> All =>
    [
        new(PrefabUI.UIBattle, () => Begin()),
        new(PrefabUI.UIBattle, () => Begin(static () => Battle.Instance.AddWeaponChoices(1)), "choice"),
        new(PrefabUI.UIBattle, () => Begin(static () => Choose(1, 8, 101)), "evolution"),
        new(PrefabUI.UIBattle, () => Begin(static () => Evolve()), "evolved", After: 1),
        new(PrefabUI.UIBattle, () => Begin(static () => Hud.OnClickPausePage()), "pause"),
        new(PrefabUI.UIBattle, () => Begin(DropFarAway), "arrows"),
        new(PrefabUI.UIBattle, () => Begin(OfferStrongerRevival), "revive-stronger") { WayOut = "CloseBtn" },
        new(PrefabUI.UIBattle, () => Begin(PauseLate), "pause-late"),
        new(PrefabUI.UIBattle, () => Begin(static () => Hud.resurrectionPage.Show()), "revive") { WayOut = "CloseBtn" },
        new(PrefabUI.UIBattle, () => Begin(static () => Battle.Instance.OnAlertsEvent!(TableDefine.EventAlerts.Boss)), "boss"),
        new(PrefabUI.UIBattle, () => Begin(static () => Battle.Instance.Spawn.GM_AddWave(111)), "master", After: 3),
        new(PrefabUI.UIBattle, () => Begin(static () => Battle.Instance.OnAlertsEvent!(TableDefine.EventAlerts.LargeWaves)), "horde"),
        new(PrefabUI.UIBattle, () => Begin(static () => Battle.Instance.OnWeaponLevUpEvent!(Weapon(8), 2, true)), "toast"),
        new(PrefabUI.UIDamageMeters, () => Begin(static () => { })),
        new(PrefabUI.UIBuffInfo, () => new Utils.UIParameter.UIBuffInfo { buffList = [.. Utils.Table.LoadAll<DRLeveBuff>().Take(5)] }),
        new(PrefabUI.UICheckWeaponInfo, () => new Utils.UIParameter.UICheckWeaponInfo { weaponlist = [Weapon(404), Weapon(454)] }),
        new(PrefabUI.UICheckWeaponInfo, () => new Utils.UIParameter.UICheckWeaponInfo { weaponlist = [Weapon(407)], isFuncPet = true },
            "helper"),
        new(PrefabUI.UILevelVictory, () => End(isWon: true, kinds: 4), After: 2.5f),
        new(PrefabUI.UILevelVictory, () => End(isWon: true, kinds: 10), "rich", After: 3),
        new(PrefabUI.UILevelVictory, () => End(isWon: true, kinds: 17), "richest", After: 4),
        new(PrefabUI.UILevelFail, () => End(isWon: false, kinds: 2)),
        new(PrefabUI.UILevelFail, () => End(isWon: false, kinds: 13), "rich", After: 3),
    ];

    /// <summary>
    /// Looked up at each use, because each sample opens a HUD of its own. It must be open by then.
    /// </summary>
    public static UIBattle Hud => (UIBattle)Utils.UI.FindUI(PrefabUI.UIBattle)!;

    /// <param name="then">Happens a moment after the HUD has opened.</param>
    public static object? Begin(Action? then = null)
    {
        // A sample before this one may have left the clock stopped, as an open choice does, and
        // its entities on the field. Both are cleared before the new scene is loaded.
        ClientEntry.Stage!.Clock.Scale = 1;
        ClientEntry.Entity.HideAllLoadedEntities();
        ClientEntry.Entity.ClearHidden();
        // Sets the level the battle will read and gives back the name of its map, so it has to
        // come before the scene is loaded.
        var map = ClientEntry.Global.battleData.SetLevelTable(Utils.Table.Load<DRLevel>(1)!, 0);
        ClientEntry.FrameworkLoader.LoadSceneComplete(Const.Path.ArtScene.Root + map, LogicScene.Battle, static _ => { });
        // Fetched after loading, since the scene brings a new battle.
        var battle = Battle.Instance;
        // Keeps the hero alive however long a sample waits.
        battle.GM_God = true;
        foreach (var id in new[] { 8, 4, 5, 2, 9, 101, 106, 110, 108 })
        {
            // An id without a row is passed over.
            if (Utils.Table.Load<DRWeapon>(id) is { } row)
                battle.controlHero!.weaponControl.UpdateWeapon(row, countLimit: false);
        }

        // All but the passive weapons are disabled. They stay equipped and so still appear on the
        // screens.
        battle.controlHero!.weaponControl.equWeapons.ForEach(
            static weapon => weapon.GM_Disable = weapon.GroupType != WeaponGroupType.Passive);
        battle.AddGold(1284);
        // Scheduled on the battle rather than called at once, because the HUD opens after this
        // method has returned.
        if (then != null)
            ClientEntry.Scheduler!.SchedulerTrigger(Soon, battle, _ => then());
        return null;
    }

    /// <summary>The bat is ready to evolve.</summary>
    public static void RaiseBat() => Battle.Instance.controlHero!.weaponControl.equWeapons[0].SetLevel(Const.MaxWeaponLevel - 1);

    private static DRWeapon Weapon(int id) => Utils.Table.Load<DRWeapon>(id)!;

    private static void Evolve()
    {
        // The evolved weapon comes from a bat that is ready for it, so the raising goes first.
        // RaiseBat counts on the bat being the first weapon equipped.
        RaiseBat();
        Battle.Instance.ChooseWeapon(Weapon(200));
    }

    /// <summary>
    /// Opens the page as a level-up would and then lays the given weapons over the cards it has
    /// dealt, so the picture doesn't hang on chance. Zip stops at the shorter of the two, leaving
    /// further cards as they were. A click on such a card closes the page and gives nothing.
    /// </summary>
    private static void Choose(params int[] weapons)
    {
        RaiseBat();
        Hud.LvUpPage.OpenPage(heroLevel: 13);
        foreach (var (card, id) in Hud.LvUpPage.selectList.Zip(weapons))
            card.SetData(Battle.Instance.WeaponOffers.ShownAs(Weapon(id)), Hud.LvUpPage.normalWeapons, _ => Hud.LvUpPage.ClosePage());
    }

    private static void DropFarAway()
    {
        // All lie well away from the middle, to the left, the lower right and below, so that
        // arrows have to point to them. The first two are the same item, one unit apart.
        foreach (var (item, x, y) in new[] { (216001, -12, 3), (216001, -13, 3), (217001, 9, -9), (207001, 2, -14) })
            Battle.Instance.DropItem(item, new(x, y), Client.Battles.BattleDropType.Elite);
    }

    private static void OfferStrongerRevival()
    {
        // The page is shown first and the offer switched on by hand afterwards, since a first
        // death wouldn't bring it.
        Hud.resurrectionPage.Show();
        var offer = Hud.Object.GetBelow<DeadTryWeapon>()!;
        offer.Offer.Active = true;
        offer.weaponIcon.UpdateEquipData(Utils.Table.Load<DREquipment>(310407)!);
    }

    private static void PauseLate()
    {
        // The evolved weapon and the pet must be there before the pause page opens, for it to show
        // them.
        Evolve();
        Battle.Instance.CreateTryPet(700001);
        Hud.OnClickPausePage();
    }

    /// <summary>
    /// Ends a fresh battle, won or lost, and then sets the rewards by hand, so that the result
    /// screen has a known number of them. The screen itself is opened by whoever shows the sample.
    /// </summary>
    private static object? End(bool isWon, int kinds)
    {
        Begin();
        if (isWon)
            Battle.Instance.PassLevel();
        else
            Battle.Instance.PassFail();
        // Makes these functions count as open, whatever the save says; those already open stay so.
        ClientEntry.Global.OpenFuncList.UnionWith([TableDefine.Function.Pet, TableDefine.Function.Shop]);
        ClientEntry.Global.guideData.guideIds.AddRange([201, 202]);
        (int Id, int Count)[] rewards =
        [
            (Const.GoldID, 2860), (Const.ExpID, 105), (Const.TalentCrystalID, 2), (213001, 2), (213002, 2), (310106, 1),
            (213003, 4), (213004, 1), (213007, 12), (Const.DiamondID, 30), (213005, 3), (213006, 5), (Const.CoinID, 1),
            (310207, 1), (310307, 1), (310407, 1), (310107, 1),
        ];
        // The order of the list matters, as the first so many are taken: 4 ends with item 213001,
        // 13 leaves out the last four pieces, and 17 takes all. The ids must differ, or
        // ToDictionary throws.
        ClientEntry.Global.battleData.LevelRewards = rewards.Take(kinds).ToDictionary();
        return null;
    }
}
