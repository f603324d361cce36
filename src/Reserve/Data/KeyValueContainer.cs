namespace Gloamfield.Reserve.Data;

/// <summary>Keeps values by a number.</summary>
public class KeyValueContainer<T> : KeyedContainer<long, T>;

/// <summary>Keeps values by a name.</summary>
public class StringKeyValueContainer<T> : KeyedContainer<string, T>;

/// <summary>Keeps values by a key, in the order in which they came.</summary>
public abstract class KeyedContainer<TKey, T> : IGlobalData where TKey : notnull
{
    private readonly OrderedDictionary<TKey, T> _datas = [];

    public void Clear() => _datas.Clear();

    public void UpdateData(TKey key, T data)
    {
        _datas[key] = data;
        Notify<T>(data);
    }

    /// <summary>Tells of a change without saying which.</summary>
    public void UpdateData() => Notify<T>(s_NullEventParam);

    /// <summary>Its notice carries all that is left, also when nothing was removed.</summary>
    public void RemoveData(TKey key)
    {
        _datas.Remove(key);
        Notify<T>(_datas);
    }

    public bool HasData(TKey key) => _datas.ContainsKey(key);

    public T? GetData(TKey key) => _datas.GetValueOrDefault(key);

    public List<TKey> GetKeys() => [.. _datas.Keys];

    public List<T> GetAllDatas() => [.. _datas.Values];

    public IReadOnlyDictionary<TKey, T> GetAllDatasDictionary() => _datas;

    public List<T> FindData(Func<T, bool> predicate) => [.. _datas.Values.Where(predicate)];
}
