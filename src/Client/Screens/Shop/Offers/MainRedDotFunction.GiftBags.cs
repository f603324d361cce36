using Gloamfield.Client.Screens.Shop;

namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    /// <param name="type">A <see cref="GiftBagType"/>; below 1 for any, and then a gift for orders counts as well.</param>
    public bool IsGiftBagRedDot(int type) => type >= 1
        ? CanRecGiftBag(type)
        : Enum.GetValues<GiftBagType>().Any(period => CanRecGiftBag((int)period)) || HasOrderGift();

    public bool CanRecGiftBag(int type) =>
        Global.GetGiftBag().Exists(basket => basket.Type == type && Baskets.IsFree(basket) && Global.GetGiftBagsLeft(basket) > 0);

    private static bool HasOrderGift() => AccumulateDayPrefabItem.All.Any(static gift => gift.State == RewardState.Due);
}
