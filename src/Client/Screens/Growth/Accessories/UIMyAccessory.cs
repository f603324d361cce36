/*
 * Lists the charms that the filter lets through, and builds the whole list anew on a refresh and
 * on a change of the filter.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>All the player's charms, the best first.</summary>
public sealed class UIMyAccessory : UIDisplay
{
    public RecyclerGridAdapter List = null!;
    public Filter FilterList = null!;

    protected override void OnInitDisplay() => FilterList.Changed += _ => OnRefreshView();

    protected internal override void OnRefreshView() => List.SetItems(
        ClientEntry.Global.AccessoryList.Where(FilterList.Lets).BestFirst().Select(static charm => new MyAccessoryModel(charm)));
}
