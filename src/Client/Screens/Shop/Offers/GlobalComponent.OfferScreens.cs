using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.State;

// How other screens get to the limited offers, and how the offers' screens buy.
public sealed partial class GlobalComponent
{
    /// <summary>Shows the first offer of a kind that can be had, if there is one.</summary>
    /// <param name="part">The part of gear or the pet that it is for; 0 for any.</param>
    /// <param name="callback">Called when it is bought or runs out.</param>
    public void OpenLimitedGifts(LimitGiftsType type, int part, Action? callback = null)
    {
        var isFilm = type == LimitGiftsType.AdMaterial;
        var areFilmsOver = MaterialFilmsLeft < 1 || !Utils.TimeHelp.AnotherDay(AdEquipLimitGift);
        if (GetLimitGift(type, part) is not [var first, ..] || (isFilm && areFilmsOver))
            return;

        var refresh = isFilm || type == LimitGiftsType.Material ? RefreshEquipUI : callback;
        Utils.UI.OpenUI(PrefabUI.UILimitedGiftBag, new Utils.UIParameter.UILimitedGiftBag { giftlist = [first], UpdataPage = refresh });
        if (isFilm)
            Utils.UI.DeleteUI(PrefabUI.UIEquipInfor);
    }

    /// <summary>Sells an offer for its money or its film and shows what came. One that is over is not even asked for.</summary>
    /// <param name="productName">For reports.</param>
    public void BuyOffer(LimitGift gift, string productName, Action bought)
    {
        var offer = new LimitedOffer(gift);
        if (!offer.IsLive)
            Utils.UI.OpenUITips("Tips_OutDate");
        else if (offer.Kind == LimitGiftsType.AdMaterial)
            ClaimForFilm(offer, productName, Finish);
        else
            BuyWithMoney(OrderType.LimitedGift, offer.Row, productName, ReasonOf(offer.Kind), Finish);

        void Finish(Dictionary<int, int> rewards)
        {
            Utils.Game.PopRewardUI(rewards);
            RefreshEquipUI();
            bought();
        }
    }

    private static string ReasonOf(LimitGiftsType kind) => kind switch
    {
        LimitGiftsType.Main => SDKDefine.CR_WeaponGift,
        LimitGiftsType.Material => SDKDefine.CR_EquLvUpGift,
        LimitGiftsType.Talent => SDKDefine.CR_TalentGift,
        LimitGiftsType.Fail => SDKDefine.CR_FightFaildGift,
        LimitGiftsType.Optional => SDKDefine.CR_CustomWeaonGift,
        LimitGiftsType.PetSkin => SDKDefine.CR_PetSkinGift,
        LimitGiftsType.PetUpStar => SDKDefine.CR_PetUpStarGift,
        LimitGiftsType.Equip => SDKDefine.CR_TryEquipGift,
        LimitGiftsType.PetOptional => SDKDefine.CR_PetOptionalGift,
        LimitGiftsType.AdMaterial => SDKDefine.CR_AdEquipGift,
        LimitGiftsType.BreakIceWeaponGift => SDKDefine.CR_BreakIceWeaponGift,
        LimitGiftsType.BreakIceKeyGift => SDKDefine.CR_BreakIceKeyGift,
        LimitGiftsType.OverflowPushGift => SDKDefine.CR_OverflowPushGift,
        _ => SDKDefine.CR_LimitGifts,
    };

    private void ClaimForFilm(LimitedOffer offer, string productName, Action<Dictionary<int, int>> paid)
    {
        ChannelLogic.ReportGoods(SDKDefine.GoogleRecordPoint.InappPurchases_BuyClick, offer.Row.Id, productName);
        Film.Before(SDKDefine.AdType_EquipMat, () => AskForFilmReward(offer, paid));
    }

    private void AskForFilmReward(LimitedOffer offer, Action<Dictionary<int, int>> paid)
    {
        var wanted = offer.Row.Content2.ToDictionary(static item => $"{item.Key}", static item => $"{item.Value}");
        SDKDefine.SetReason(ReasonOf(offer.Kind));
        RpcClientReward(wanted, $"LimitGifts:{offer.Row.Id}", () =>
        {
            AddEquipMaterialTimes();
            UpdateLimitGiftAd();
            paid(cacheNewItem);
        });
    }
}
