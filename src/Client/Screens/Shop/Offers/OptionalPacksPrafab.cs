using Gloamfield.Client.State;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;
using Gloamfield.Shared.Rules;
using Gloamfield.Shared.Tables;
using static Gloamfield.Client.Util.Const.Path;
using static Gloamfield.Client.Util.Utils;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>One of the three cards of a choice.</summary>
public sealed class OptionalPacksPrafab : Component
{
    public Image icon = null!;
    public Label giftname = null!;
    public Label amount = null!;

    private int _thing;

    /// <summary>There is more to tell about gear and pets.</summary>
    public bool HasDetails => LimitedOffers.IsPet(_thing) || ItemIds.IsEquipment(_thing);

    public void SetData(LimitedOffer offer)
    {
        (_thing, var count) = offer.Contents.Last();
        icon.Picture = Stage.Pictures.Find(offer.Row.Banner_Pic);
        giftname.SetText(Table.Load<DRPet>(_thing)?.Name ?? Table.Load<DRItem>(_thing)?.Name
            ?? Table.Load<DREquipment>(_thing)?.Name ?? Table.Load<DRAccessory>(_thing)?.Name);
        amount.Show(count > 1 ? ItemCommonPrefab.CountText(count) : null);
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
