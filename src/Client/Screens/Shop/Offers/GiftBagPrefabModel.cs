namespace Gloamfield.Client.Screens.Shop;

/// <summary>A basket, and how it is bought.</summary>
public sealed class GiftBagPrefabModel(DRGiftBag basket, Action<DRGiftBag> buy) : RecyclerBaseModel
{
    public DRGiftBag table => basket;

    public Action<DRGiftBag> OnClickEevent => buy;
}
