using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>What lies in one place of a shelf: a deal of the day, or a pack of gold or diamonds.</summary>
public sealed class DailyShopPrefabModel : RecyclerBaseModel
{
    public DailyShopPrefabModel(DailyShopItem deal, Action updatePage) => (daily, UpdatePage) = (deal, updatePage);

    public DailyShopPrefabModel(DRShop pack, Action updatePage) => (table, UpdatePage) = (pack, updatePage);

    public DailyShopItem? daily { get; }

    public DRShop? table { get; }

    /// <summary>Called after a purchase, and when the wait for a film is over.</summary>
    public Action UpdatePage { get; }
}
