using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server;

/// <summary>The client's tables, and those in content/Server. Every price, limit and reward is worked out from them.</summary>
public sealed class GameTables(string contentFolder)
{
    private readonly DataTableStore _store = Load(contentFolder);

    /// <summary>The levels of the main road, in order.</summary>
    public IReadOnlyList<DRLevel> MainLevels => field ??= [.. All<DRLevel>().Where(level => level.Type == (int)Level.LevelType.Normal)];

    /// <summary>Rows of the drop table.</summary>
    public IReadOnlyList<int> DropsInBattles => field ??= [.. BattleDrops.Rows(All<DREnemy>(), All<DRWaves>(), All<DRItem>())];

    public DataTable<T> All<T>()
        where T : GameDataRowBase, new() => _store.Get<T>()!;

    public T? Find<T>(int id)
        where T : GameDataRowBase, new() => All<T>().Find(id);

    /// <summary>The row that a request names. Refuses the call when there is none.</summary>
    public T Row<T>(int id)
        where T : GameDataRowBase, new() => Find<T>(id) ?? throw new CallRefused(err.BadInput);

    /// <summary>A number of the rules, cut to a whole one; 0 when the table has none.</summary>
    public int Constant(consts id) => (int)(Find<DRConst>((int)id)?.Data ?? 0);

    /// <inheritdoc cref="Constant(consts)"/>
    public int Constant(ConstType id) => Constant((consts)id);

    private static DataTableStore Load(string content)
    {
        var store = DataTableStore.LoadFolder(Path.Combine(content, "Index", "Tables"));
        foreach (var file in Directory.EnumerateFiles(Path.Combine(content, "Server"), "*.txt"))
            store.Create(Path.GetFileNameWithoutExtension(file))!.Fill(File.ReadAllText(file));
        return store;
    }
}
