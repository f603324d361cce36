namespace Gloamfield.Client.Screens.Growth;

/// <summary>How the screens narrow and order the player's charms.</summary>
public static class CharmLists
{
    /// <summary>A filter of charms lists "all", then their types in order.</summary>
    public static bool Lets(this Filter filter, AccessoryModel charm) => filter.Chosen <= 0 || charm.Table.Type == filter.Chosen - 1;

    public static IEnumerable<AccessoryModel> BestFirst(this IEnumerable<AccessoryModel> charms) =>
        charms.OrderByDescending(static charm => charm.Table.Quality).ThenBy(static charm => charm.Table.Id);
}
