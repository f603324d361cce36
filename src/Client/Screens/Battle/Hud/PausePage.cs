/*
 * Halts the fight behind a menu and lists the weapons of hero and pet. OpenPage brings toggles and
 * cells up to date before it stops the clock, and ClosePage undoes the pause, the silence and the
 * UI state. Giving up takes another way: a message box leads to Battle.ReturnMainScene without
 * ClosePage.
 */
using Gloamfield.Client.Battle.Weapons;
using Gloamfield.Client.Framework;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;
using Gloamfield.Shared.Tables;
using static Gloamfield.Client.Util.Utils.UI;
using AudioType = Gloamfield.Shared.Tables.TableDefine.Audio.Type;

namespace Gloamfield.Client.Screens.Battle.Hud;

using Battle = Gloamfield.Client.Battle.Battle;

/// <summary>Stops the fight and shows what the hero has. From here the player can leave it.</summary>
public sealed class PausePage : Component
{
    private static readonly AudioType[] Groups = [AudioType.Sound, AudioType.WeaponSound, AudioType.Music];

    public Label ChapterName = null!;
    public List<WeaponViewItem> weapons = null!;
    public List<WeaponViewItem> passives = null!;
    public WeaponViewItem PetWeapon = null!;
    public Toggle SoundToggle = null!;
    public Toggle VibrateToggle = null!;
    public UILogicButton ContinueBtn = null!;
    public UILogicButton ReturnBtn = null!;

    public void OpenPage()
    {
        fightUIState = FightUIState.PauseMenu;
        Object.Active = true;
        ChapterName.SetText(Battle.Instance.Level.Name);
        // Shows off only if Sound and Music are both muted; with one of them audible it shows on.
        // Set silently, because a Changed event here would run OnClickSound and overwrite the
        // mutes of all three groups.
        SoundToggle.SetSilently(!(ClientEntry.LogicSound.GetGlobalMute(AudioType.Sound) && ClientEntry.LogicSound.GetGlobalMute(AudioType.Music)));
        VibrateToggle.SetSilently(ClientEntry.Global.vibrate);
        UpdateWeapons();
        Utils.Sound.StopWeaponSound();
        Stage.Clock.Pause();
    }

    public void ClosePage()
    {
        Utils.Sound.ResumeWeaponSound();
        Stage.Clock.Resume();
        Object.Active = false;
        fightUIState = FightUIState.Normal;
    }

    protected override void OnWoken()
    {
        ContinueBtn.Clicked += ClosePage;
        ReturnBtn.Clicked += OnClickReturnHome;
        PetWeapon.Get<UILogicButton>()!.Clicked += OnClickCheckPetWeapon;
        SoundToggle.Changed += OnClickSound;
        VibrateToggle.Changed += static isOn => ClientEntry.Global.vibrate = isOn;
    }

    private static void OnClickSound(bool isOn)
    {
        foreach (var group in Groups)
            ClientEntry.LogicSound.SetGlobalMute(group, !isOn);
    }

    private static void OnClickCheckPetWeapon()
    {
        // Without a pet or weapon ids the list is empty, and OfType drops ids that have no row.
        // With nothing left no window opens.
        var weapons = (Battle.Instance.pet?.PetTable.WeaponID ?? []).Select(static id => Utils.Table.Load<DRWeapon>(id)).OfType<DRWeapon>().ToList();
        if (weapons.Count > 0)
            OpenUI(Const.Path.PrefabUI.UICheckWeaponInfo, new Utils.UIParameter.UICheckWeaponInfo { weaponlist = weapons });
    }

    private static void OnClickReturnHome() => OpenMsgBox(Utils.StringKey.GiveupFight, ok: static () =>
    {
        // Set before leaving, so that it already holds while ReturnMainScene runs.
        Battle.Instance.initiativeLeave = true;
        Battle.Instance.ReturnMainScene(settlement: false);
    }, cancel: null);

    private void UpdateWeapons()
    {
        // Without a hero the cells keep what they showed before.
        if (Battle.Instance.controlHero is not { } hero)
            return;
        Fill(weapons, hero.weaponControl.GetVaildNormalWeapons());
        Fill(passives, hero.weaponControl.PassiveWeapons);
        // Only the first valid weapon of the pet has a cell; without one the cell is hidden.
        var petWeapon = Battle.Instance.pet?.weaponControl.GetVaildNormalWeapons().FirstOrDefault();
        PetWeapon.Object.Active = petWeapon != null;
        PetWeapon.SetData(petWeapon?.TableData, petWeapon?.Level ?? 0);
    }

    /// <summary>
    /// The cells set the count: with 6 cells and 4 weapons the last 2 get null and go blank, while
    /// a seventh weapon would not be shown. The level 0 passed with null is not read.
    /// </summary>
    private static void Fill<T>(List<WeaponViewItem> cells, List<T> owned) where T : BaseWeapon
    {
        for (var i = 0; i < cells.Count; i++)
        {
            var weapon = i < owned.Count ? owned[i] : null;
            cells[i].SetData(weapon?.TableData, weapon?.Level ?? 0);
        }
    }
}
