namespace Gloamfield.Client.Screens.Growth;

/// <summary>A cell in the list of all charms.</summary>
public sealed class MyAccessoryPrefab : RecyclerBaseItem
{
    public ItemCommonPrefab cell = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        var charm = ((MyAccessoryModel)model).model;
        cell.UpdateAccessoryData(charm.Table);
        cell.MarkWorn(charm);
    }
}
