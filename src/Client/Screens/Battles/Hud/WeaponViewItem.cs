using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Screens.Battles.Choice;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>A weapon or passive of the pause page, with the stars of its level.</summary>
public sealed class WeaponViewItem : Component
{
    public SceneObject root = null!;

    /// <summary>What an empty one shows.</summary>
    public Image slot = null!;

    public Image Icon = null!;
    public StarRoot star = null!;
    public SceneObject superStar = null!;
    public Image bg = null!;

    /// <summary>The pet whose weapon it is.</summary>
    public Image PetRoot = null!;

    /// <summary>The level's rules have taken the slot away.</summary>
    public SceneObject LockObj = null!;

    private DRPet? _pet;

    /// <param name="level">From 0.</param>
    public void SetData(DRWeapon? data, int level)
    {
        root.Active = data != null;
        var isPassive = data?.Type == (int)WeaponGroupType.Passive;
        slot.Alpha = isPassive ? 0 : 1;
        if (data == null)
            return;
        var isEvolved = (WeaponGroupType)data.Type is WeaponGroupType.Super or WeaponGroupType.PetSuper;
        Icon.Picture = Stage.Pictures.Find(data.Icon);
        bg.Picture = Stage.Pictures.Find(isPassive ? "ui/slot-passive" : isEvolved ? "ui/frame-small-golden" : "ui/frame-small");
        superStar.Active = isEvolved;
        star.Object.Active = !isEvolved;
        if (!isEvolved)
            star.SetStar(level + 1, animTip: false);
    }

    /// <param name="pet">The player's own; none for a guest.</param>
    public void SetPetData(Pet? pet, DRWeapon? data, int level)
    {
        SetData(data, level);
        _pet = pet == null ? Battle.Instance.pet?.PetTable : Utils.Table.Load<DRPet>(pet.PetId);
        var guise = pet != null ? ClientEntry.Global.GetPetGuise(pet) : Utils.Table.Load<DRPetGuise>(_pet?.GuiseId.FirstOrDefault() ?? 0);
        PetRoot.Object.Active = guise != null && guise.Icon != data?.Icon; // some weapons are pictured by their pet
        if (guise != null)
            PetRoot.Picture = Stage.Pictures.Find(guise.Icon);
    }

    public void OnClickCheckPetWeapon()
    {
        var weapons = (_pet?.WeaponID ?? []).Select(static id => Utils.Table.Load<DRWeapon>(id)).OfType<DRWeapon>().ToList();
        if (weapons.Count > 0)
            Utils.UI.OpenUI(Const.Path.PrefabUI.UICheckWeaponInfo, new Utils.UIParameter.UICheckWeaponInfo { weaponlist = weapons });
    }
}
