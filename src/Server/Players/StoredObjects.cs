using Gloamfield.Server.Storage;
using Google.Protobuf;

namespace Gloamfield.Server.Players;

/// <summary>
/// The objects kept for one player, as one call sees them. What is read here may simply be changed:
/// <see cref="Save"/> finds out and writes it.
/// </summary>
public sealed class StoredObjects(Transaction db, string player)
{
    private readonly Dictionary<(string Collection, string Key), Kept> _kept = [];

    /// <summary>A message under its own name, or the first state of it for a player who has none.</summary>
    public T Message<T>(string collection, Func<T>? first = null)
        where T : class, IMessage<T>, new() =>
        Keep(collection, new T().Descriptor.Name, text => text is null
            ? first is null ? new T() : first()
            : (T)new T().Descriptor.Parser.ParseJson(text));

    /// <summary>Any object whose ToString writes the text that it was made from.</summary>
    public T Keep<T>(string collection, string key, Func<string?, T> read)
        where T : class
    {
        if (_kept.TryGetValue((collection, key), out var known))
            return (T)known.Value;

        var text = db.One<string>("select value from object where player = $1 and collection = $2 and key = $3",
            player, collection, key);
        var value = read(text);
        _kept[(collection, key)] = new Kept(value, text);
        return value;
    }

    /// <summary>Replaces an object, whatever it was.</summary>
    public void Write(string collection, string key, object value) => _kept[(collection, key)] = new Kept(value, null);

    public void Save()
    {
        foreach (var ((collection, key), (value, stored)) in _kept)
        {
            if (value.ToString() is { } text && text != stored)
                db.Run("insert into object values($1, $2, $3, $4) on conflict do update set value = excluded.value",
                    player, collection, key, text);
        }
    }

    private sealed record Kept(object Value, string? Stored);
}
