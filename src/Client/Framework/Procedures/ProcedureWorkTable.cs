using static Gloamfield.Client.Framework.Definition.DataIndexPath;

namespace Gloamfield.Client.Framework;

/// <summary>Loads all tables, and tells every component when the last one is in.</summary>
public sealed class ProcedureWorkTable : ProcedureWorkBase
{
    protected override void OnEnter()
    {
        MaxWorkCount = DataTableStore.StartupTables.Length + 1; // and one for telling the components
        foreach (var name in DataTableStore.StartupTables)
        {
            LoadText(RuntimeDirectory(eDataPath.Tables, name + ".txt"), "load table error:", text =>
            {
                ClientEntry.DataTable.Create(name)!.Fill(text);
                CountTable();
            });
        }
    }

    private void CountTable()
    {
        IncrementWork();
        if (CurrentWorkCount != MaxWorkCount - 1)
            return;
        ClientEntry.DataTableLoaded();
        IncrementWork();
    }
}
