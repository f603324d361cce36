namespace Gloamfield.Client.Util;

public static partial class Utils
{
    /// <summary>The rows of the data tables. Both ways to them leave no garbage.</summary>
    public static class Table
    {
        /// <summary>The row with that id, or none.</summary>
        public static T? Load<T>(int tableId)
            where T : GameDataRowBase, new() => ClientEntry.DataTable.Get<T>()?.Find(tableId);

        /// <summary>The whole table in the order of its file.</summary>
        public static DataTable<T> LoadAll<T>()
            where T : GameDataRowBase, new() =>
            ClientEntry.DataTable.Get<T>() ?? throw new InvalidOperationException($"Table no load: {typeof(T).Name}");
    }
}
