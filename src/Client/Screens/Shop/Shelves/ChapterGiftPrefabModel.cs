namespace Gloamfield.Client.Screens.Shop;

/// <summary>A pack of supplies for the road, and how it is bought.</summary>
public sealed class ChapterGiftPrefabModel(DRShop pack, Action<DRShop> buy) : RecyclerBaseModel
{
    public DRShop table => pack;

    public Action<DRShop> OnClickCost => buy;
}
