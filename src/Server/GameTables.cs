using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Server;

/// <summary>The tables that the client reads, too. Every price, limit and reward is worked out from them.</summary>
public sealed class GameTables(string contentFolder)
{
    private readonly DataTableStore _store = DataTableStore.LoadFolder(Path.Combine(contentFolder, "Index", "Tables"));

    public DataTable<T> All<T>()
        where T : GameDataRowBase, new() => _store.Get<T>()!;

    public T? Find<T>(int id)
        where T : GameDataRowBase, new() => All<T>().Find(id);

    /// <summary>A number of the rules, cut to a whole one; 0 when the table has none.</summary>
    public int Constant(consts id) => (int)(Find<DRConst>((int)id)?.Data ?? 0);
}
