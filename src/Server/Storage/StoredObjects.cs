using Google.Protobuf;
using Microsoft.Extensions.Logging;

namespace Gloamfield.Server.Storage;

/// <summary>
/// The objects kept for one player, as one call sees them. What is read here may simply be changed:
/// <see cref="Save"/> finds out and writes it. An object that cannot be read is put aside, and the player goes on without it.
/// </summary>
public sealed class StoredObjects(Transaction db, string player, ILogger log)
{
    /// <summary>Where unreadable objects wait for somebody who can mend them.</summary>
    public const string DamagedCollection = "damaged";

    private readonly Dictionary<(string Collection, string Key), Kept> _kept = [];
    private Dictionary<(string Collection, string Key), string?>? _whileReading;

    public T Get<T>(string collection, string key, Func<T> first)
        where T : class => (T)Get(collection, key, typeof(T), first);

    /// <param name="first">Makes the object for a player who has none.</param>
    public object Get(string collection, string key, Type type, Func<object> first)
    {
        if (_kept.GetValueOrDefault((collection, key))?.Value is { } known)
            return known;

        var text = db.One<string>("select value from object where player = $1 and collection = $2 and key = $3", player, collection, key);
        var value = (text is null ? null : Read(collection, key, type, text)) ?? first();
        Keep(collection, key, value, text);
        return value;
    }

    /// <summary>A whole collection. It is asked for once in a call, before anything is written to it.</summary>
    public List<T> All<T>(string collection)
        where T : class, IDeepCloneable<T>
    {
        var all = new List<T>();
        var rows = db.All("select key, value from object where player = $1 and collection = $2",
            row => (Key: row.GetString(0), Text: row.GetString(1)), player, collection);
        foreach (var (key, text) in rows)
        {
            var value = (T?)Read(collection, key, typeof(T), text);
            Keep(collection, key, value, text, asRead: value?.Clone());
            if (value is not null)
                all.Add(value);
        }

        return all;
    }

    /// <summary>All that is stored of him, as it stands in the database.</summary>
    public List<StorageObject> Everything() => db.All("select collection, key, value from object where player = $1 order by 1, 2",
        static row => new StorageObject(row.GetString(0), row.GetString(1), row.GetString(2)), player);

    /// <summary>Replaces an object, whatever it was.</summary>
    public void Write(string collection, string key, object value) => _kept[(collection, key)] = new Kept(value, Stored: null);

    public void Delete(string collection, string key) => _kept[(collection, key)] = new Kept(Value: null, Stored: "");

    /// <summary>Does work that must not change anything, and fails when it has.</summary>
    public T OnlyRead<T>(Func<T> work)
    {
        var before = _whileReading = _kept.ToDictionary(kept => kept.Key, kept => kept.Value.Text);
        var result = work();
        _whileReading = null;

        foreach (var (name, kept) in _kept)
        {
            if (name.Collection != DamagedCollection && (!before.TryGetValue(name, out var text) || text != kept.Text))
                throw new InvalidOperationException($"The call has changed {name.Key}, but its line in CallNames.cs says OnlyReads.");
        }

        return result;
    }

    public void Save()
    {
        foreach (var ((collection, key), kept) in _kept)
        {
            if (kept.Text is not { } text)
                db.Run("delete from object where player = $1 and collection = $2 and key = $3", player, collection, key);
            else if (text != kept.Stored)
                db.Run("insert into object values($1, $2, $3, $4) on conflict do update set value = excluded.value",
                    player, collection, key, text);
        }
    }

    private void Keep(string collection, string key, object? value, string? stored, object? asRead = null)
    {
        var kept = _kept[(collection, key)] = new Kept(value, stored, asRead);
        _whileReading?[(collection, key)] = kept.Text;
    }

    private object? Read(string collection, string key, Type type, string text)
    {
        if (StoredForm.Read(type, text) is { } value)
            return value;

        log.LogError("{Collection}/{Key} of player {Player} cannot be read and is put aside", collection, key, player);
        Write(DamagedCollection, $"{collection}/{key}", text);
        return null;
    }

    /// <param name="Value">Null for an object that is deleted.</param>
    /// <param name="AsRead">A copy to compare with: writing out a full bag only to find it unchanged took 3 ms a call.</param>
    private sealed record Kept(object? Value, string? Stored, object? AsRead = null)
    {
        public string? Text => Value is null ? null : Value.Equals(AsRead) ? Stored : StoredForm.Write(Value);
    }
}
