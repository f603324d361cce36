using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Tools;

// Gives the hero any weapon, and leads to the switches of those that it has.
public sealed partial class UIGM
{
    public DropDown weaponDropDown = null!;
    public TextInput weaponInput = null!;
    public UILogicButton addWeapon = null!, openSlots = null!, closeSlots = null!;

    /// <summary>Lies over the panel, with a <see cref="GMWeaponSlot"/> for each slot.</summary>
    public SceneObject weaponPage = null!;

    private int DropDownWeaponID;

    private void InitWeapons()
    {
        var weapons = Utils.Table.LoadAll<DRWeapon>().Where(static row => row.Type != (int)WeaponGroupType.Monster).ToList();
        weaponDropDown.Options = [.. weapons.Select(static row => $"{row.Id}_{Utils.Text.GetLanguageText(row.Name)}")];
        weaponDropDown.Changed += index => DropDownWeaponID = weapons[index].Id;
        addWeapon.Clicked += OnClickAddBattleWeapon;
        openSlots.Clicked += () => weaponPage.Active = true;
        closeSlots.Clicked += OnClickBackGround;
    }

    /// <summary>A typed id comes before the list's.</summary>
    private void OnClickAddBattleWeapon()
    {
        if (RequireBattle() is not { } battle)
            return;
        var id = weaponInput.Value.Length > 0 ? ReadId(weaponInput, Utils.Table.Load<DRWeapon>) : DropDownWeaponID;
        if (id > 0)
            Tip(battle.GM_AddWeapon(id.Value) ? Added : "GM_WeaponRefused");
    }
}
