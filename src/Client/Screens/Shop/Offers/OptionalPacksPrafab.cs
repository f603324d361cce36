using static Gloamfield.Client.Util.Const.Path;
using static Gloamfield.Client.Util.Utils;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>One of the three cards of a choice.</summary>
public sealed class OptionalPacksPrafab : Component
{
    public Label giftname = null!;

    // On the card of an offer
    public Image? icon;
    public Label? amount;

    /// <summary>On the card of a hero.</summary>
    public Figure? root;

    private int _thing;

    /// <summary>There is more to tell about gear and pets.</summary>
    public bool HasDetails => LimitedOffers.IsPet(_thing) || ItemIds.IsEquipment(_thing);

    public void SetData(LimitedOffer offer)
    {
        (_thing, var count) = offer.Contents.Last();
        icon!.Picture = Stage.Pictures.Find(offer.Row.Banner_Pic);
        giftname.SetText(Table.Load<DRPet>(_thing)?.Name ?? ThingLook.Of(_thing).Name);
        amount!.Show(count > 1 ? ItemCommonPrefab.CountText(count) : null);
    }

    public void SetRoleData(DRRole hero)
    {
        giftname.SetText(hero.Name);
        root!.ShowHero(hero.Model);
    }

    public void OnCheckBtn()
    {
        if (Table.Load<DREquipment>(_thing) is { } gear)
            UI.OpenUI(PrefabUI.UIEquipInfor, new UIParameter.UIEquipInfor { model = new EquipModel(gear) });
        else if (Table.Load<DRPet>(_thing) is { } pet)
            UI.OpenUI(PrefabUI.UICheckWeaponInfo,
                new UIParameter.UICheckWeaponInfo { weaponlist = pet.WeaponID.ConvertAll(Table.Load<DRWeapon>)! });
    }
}
