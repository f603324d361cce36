/*
 * Fills one list with the shop's visible rows of a single type, in their Sort order. Set curtype
 * and RefreshPage before UpdateChapterGiftList: each cell's model takes the callback as it is at
 * that moment.
 */
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The shelf of diamonds, or that of gold.</summary>
public sealed class RefillShop : ComponentBase
{
    public SceneObject refilllist = null!;
    public Template cell = null!;

    private readonly Copies<DailyShopPrefab> _cells = new();

    public StoreType curtype { get; set; }

    /// <summary>Called when something on it has changed.</summary>
    public Action RefreshPage { get; set; } = static () => { };

    /// <summary>
    /// Counts the cells from 0 in the order shown.
    /// </summary>
    public DailyShopPrefab this[int index] => _cells[index];

    public void UpdateChapterGiftList()
    {
        var shoplist = Utils.Table.LoadAll<DRShop>().Where(row => row.Type == (int)curtype && row.IsShow == 1).OrderBy(row => row.Sort);
        _cells.Show(cell, refilllist, shoplist, (shown, row, _) => shown.UpdateViews(new DailyShopPrefabModel(row, RefreshPage)));
    }
}
