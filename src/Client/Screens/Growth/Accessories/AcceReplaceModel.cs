namespace Gloamfield.Client.Screens.Growth;

/// <summary>A charm that may go into a slot.</summary>
/// <param name="worn">What lies in the slot now.</param>
public sealed class AcceReplaceModel(AccessoryModel charm, AccessoryModel? worn, Action wear) : RecyclerBaseModel
{
    public AccessoryModel model => charm;

    public Action action => wear;

    public bool IsReplace => worn != null;

    /// <summary>It would be a gain.</summary>
    public bool RedDot => worn == null || charm.Table.Quality > worn.Table.Quality;
}
