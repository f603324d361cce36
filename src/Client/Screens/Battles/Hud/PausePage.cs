/*
 * Holds the fight while a page shows the level's name, the hero's weapons and passives, the pet's
 * weapon and two switches. UIBattle opens it through OpenPage, only from the normal state, and
 * ClosePage hides it and lets the fight go on. Leaving goes through a message box first. The page
 * keeps no copy of the fight's state: each opening reads it again from Battle.Instance, which must
 * exist by then.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Weapons;
using static Gloamfield.Client.Util.Utils.UI;
using AudioType = Gloamfield.Shared.Tables.TableDefine.Audio.Type;

namespace Gloamfield.Client.Screens.Battles.Hud;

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
        HoldFight(FightUIState.PauseMenu);
        Object.Active = true;
        ChapterName.SetText(Battle.Instance.Level.Name);
        var sound = ClientEntry.LogicSound;
        // Shows off only when both sound and music are muted; with one of them muted it still
        // shows on. The switch is set silently so that showing the state does not write it back
        // through OnClickSound.
        SoundToggle.SetSilently(!(sound.GetGlobalMute(AudioType.Sound) && sound.GetGlobalMute(AudioType.Music)));
        VibrateToggle.SetSilently(ClientEntry.Global.Vibrate);
        UpdateWeapons();
    }

    public void ClosePage()
    {
        Object.Active = false;
        ResumeFight();
    }

    protected override void OnWoken()
    {
        ContinueBtn.Clicked += ClosePage;
        ReturnBtn.Clicked += OnClickReturnHome;
        PetWeapon.Get<UILogicButton>()!.Clicked += PetWeapon.OnClickCheckPetWeapon;
        SoundToggle.Changed += OnClickSound;
        VibrateToggle.Changed += OnClickVibrate;
    }

    private static void OnClickSound(bool isOn)
    {
        // One switch sets all three groups alike, weapon sounds included, though OpenPage reads
        // only two of them.
        foreach (var group in Groups)
            ClientEntry.LogicSound.SetGlobalMute(group, !isOn);
    }

    private static void OnClickVibrate(bool isOn) => ClientEntry.Global.Vibrate = isOn;

    /// <summary>
    /// Does not resume the fight itself: UIBattle does so in OnDestoryDisplay, when it goes while
    /// the state is not Normal.
    /// </summary>
    private static void Leave()
    {
        Battle.Instance.initiativeLeave = true;
        ClientEntry.Global.MDEvent_LevelFinish(Battle.Instance.Level.Id);
        Battle.Instance.ReturnMainScene(settlement: false);
    }

    /// <summary>The buttons stand as on the page itself: the golden one, which Enter takes too, costs nothing.</summary>
    private void OnClickReturnHome() => OpenMsgBox(new Utils.UIParameter.UIMessageBox
    {
        content = Utils.StringKey.GiveupFight, language = true,
        okLabel = "Pause_Continue", OnOkEvent = ClosePage,
        cancelLabel = "Pause_Leave", OnCancelEvent = Leave,
    });

    private void UpdateWeapons()
    {
        // Without a hero the cells keep what they showed before.
        if (Battle.Instance.controlHero is not { } hero)
            return;
        Fill(weapons, hero.weaponControl.GetVaildNormalWeapons());
        Fill(passives, hero.weaponControl.PassiveWeapons);
        var petWeapon = Battle.Instance.pet?.weaponControl.GetVaildNormalWeapons().FirstOrDefault();
        PetWeapon.Object.Active = petWeapon != null;
        // Stays null for a pet on trial, which is not the player's own; its weapon is still shown
        // from the fight.
        var ownPet = Battle.Instance.pet is { TryPet: false } ? ClientEntry.Global.GetPetBattle() : null;
        PetWeapon.SetPetData(ownPet, petWeapon?.TableData, petWeapon?.Level ?? 0);
    }

    private static void Fill<T>(List<WeaponViewItem> cells, List<T> owned) where T : BaseWeapon
    {
        for (var i = 0; i < cells.Count; i++)
        {
            // Cells beyond the owned weapons get null and level 0, which clears what an earlier
            // opening left; weapons beyond the last cell are not shown.
            var weapon = i < owned.Count ? owned[i] : null;
            cells[i].SetData(weapon?.TableData, weapon?.Level ?? 0);
            // Only the last cell can show the lock, and only while empty: with six cells and five
            // weapons, cell 5 does if equipSlotReduce is set.
            cells[i].LockObj.Active = weapon == null && i == cells.Count - 1 && Battle.Instance.equipSlotReduce;
        }
    }
}
