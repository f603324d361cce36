using Gloamfield.Server.Storage;
using Microsoft.Extensions.Logging;

namespace Gloamfield.Server.Players;

/// <summary>Opens players for calls, and holds what they all share. Used on the database's thread only.</summary>
public sealed class PlayerBook(ServerOptions options, GameTables tables, Features features, ILogger<PlayerBook> log)
{
    // A second owner of a state stops the server from starting.
    private readonly Dictionary<Type, IState> _owners = features.All<IState>().ToDictionary(owner => owner.Type);

    private readonly Dictionary<string, Type> _storedTypes = [];

    public GameTables Tables => tables;

    public Features Features => features;

    public Random Dice { get; } = options.Seed is { } seed ? new Random(seed) : new Random();

    public Drops Drops { get; } = new(tables.Find<DRDrop>, message => log.LogError("{Message}", message));

    /// <summary>A player as he is stored.</summary>
    public Player Open(Transaction db, string id) =>
        new(id, (options.Clock.GetUtcNow() + options.Ahead).ToUnixTimeSeconds(), new StoredObjects(db, id, log), this);

    /// <summary>A player whose calendar has been turned to now.</summary>
    public Player OpenToday(Transaction db, string id)
    {
        var player = Open(db, id);
        player.Calendar.Turn();
        return player;
    }

    /// <summary>Gives a new player what everybody starts with. His hero fights with a weapon of his own until he finds gear.</summary>
    public void Begin(Transaction db, string id)
    {
        var player = OpenToday(db, id);
        player.Goods.Refund(ItemIds.Energy, tables.Constant(consts.MaxEnerge));
        player.Goods.Refund(tables.Constant(consts.AccountInitItemId), tables.Constant(consts.AccountInitItemNum));
        player.Save();
    }

    /// <summary>What a state is stored under. Two classes of one name would overwrite each other.</summary>
    public string KeyOf(Type state) => _storedTypes.TryAdd(state.Name, state) || _storedTypes[state.Name] == state
        ? state.Name
        : throw new InvalidOperationException($"{state} and {_storedTypes[state.Name]} are stored under the same name.");

    /// <summary>How a state begins, whoever asks for it first.</summary>
    public object First(Type state, Player player) =>
        _owners.TryGetValue(state, out var owner) ? owner.First(player) : Activator.CreateInstance(state)!;
}
