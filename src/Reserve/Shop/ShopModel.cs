namespace Gloamfield.Reserve.Shop;

/// <summary>An offer that counts its purchases by itself, without a server: in all, and since each of its two promises was kept.</summary>
public sealed class ShopModel
{
    public ShopModel(DRShop row) => ShopTable = row;

    public ShopModel(DRGiftBag row) => GiftBagTable = row;

    public ShopModel(DRDailyShop row) => DailyShopTable = row;

    public DRShop? ShopTable { get; }

    public DRGiftBag? GiftBagTable { get; }

    public DRDailyShop? DailyShopTable { get; }

    public int CurPurchaseNum { get; private set; }

    public int SmallGuaranteeNum { get; private set; }

    public int BigGuaranteeNum { get; private set; }

    public void PurchaseShop(int times)
    {
        CurPurchaseNum += times;
        SmallGuaranteeNum += times;
        BigGuaranteeNum += times;
    }

    /// <summary>The promises that are named count from nothing again.</summary>
    public void RefreshGuaranteeNum(bool small, bool big)
    {
        if (small)
            SmallGuaranteeNum = 0;
        if (big)
            BigGuaranteeNum = 0;
    }
}
