namespace Gloamfield.Shared.Tables;

/// <summary>All tables that client or server has loaded, found by their row class.</summary>
public sealed class DataTableStore
{
    /// <summary>What stands before a table's name in the name of its row class.</summary>
    public const string DataRowClassPrefixName = "DR";

    /// <summary>The tables that the game starts with, in the order of loading.</summary>
    public static readonly string[] StartupTables =
    [
        "ServerConfig", "Audio", "Weapon", "FightLevelExp", "Level", "Shop", "Enemy", "Evolved", "KeyEvolved", "Fund",
        "Equipment", "Accessory", "Month", "Waves", "EquipUpgradeCfg", "ColorDamage", "GiftBag", "EquipComposite", "Item",
        "Drop", "Const", "Award", "Task", "Activity", "SevenDays", "SevenDaysReward", "SignInAward", "SignInCumulative",
        "TopUpAccumulate", "AccessoryComposite", "Bank", "Patrol", "LeveBuff", "LevelSpecialTime", "Buff", "EquipmentEff",
        "DailyShop", "FunctionCfg", "PlayerLevel", "Guide", "NewbieReward", "LimitGift", "ActivitySignIn",
        "ActivityRecharge", "PetGuise", "PetStarAttr", "PetUpgrade", "Pet", "ActivityReward", "RollAdLv", "BattlePass",
        "AdCumulative", "Role", "CoiledRecharge",
    ];

    private readonly Dictionary<(Type Row, string Variant), DataTable> _tables = [];

    /// <summary>Reads the start-up tables from a folder, all at once.</summary>
    public static DataTableStore LoadFolder(string folder)
    {
        var store = new DataTableStore();
        foreach (var name in StartupTables)
            store.Create(name)!.Fill(File.ReadAllText(Path.Combine(folder, name + ".txt")));
        return store;
    }

    /// <summary>The row class of a table, or null when there is none.</summary>
    public static Type? FindRowType(string tableName)
    {
        if (tableName.Length == 0)
            return null;

        var className = DataRowClassPrefixName + char.ToUpperInvariant(tableName[0]) + tableName[1..];
        return typeof(GameDataRowBase).Assembly.GetType($"{typeof(GameDataRowBase).Namespace}.{className}");
    }

    /// <summary>
    /// Makes room for the table of a name such as "Level", or "Level_Hard" for a second table of the same row class;
    /// null, with a word in the log, when the name stands for no table.
    /// </summary>
    public DataTable? Create(string tableName)
    {
        var parts = tableName.Split('_');
        if (tableName.Length == 0 || parts.Length > 2)
        {
            TableLog.Error("Data table name is invalid.");
            return null;
        }

        if (FindRowType(parts[0]) is not { } rowType)
        {
            TableLog.Error($"Can not get data row type with class name '{DataRowClassPrefixName}{parts[0]}'.");
            return null;
        }

        var variant = parts.Length == 2 ? parts[1] : "";
        var table = (DataTable)Activator.CreateInstance(typeof(DataTable<>).MakeGenericType(rowType), variant)!;
        _tables[(rowType, variant)] = table;
        return table;
    }

    /// <summary>The table of a row class, or null when it was never loaded.</summary>
    public DataTable<T>? Get<T>(string variant = "")
        where T : GameDataRowBase, new() =>
        _tables.TryGetValue((typeof(T), variant), out var table) ? (DataTable<T>)table : null;
}
