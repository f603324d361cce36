namespace Gloamfield.Reserve.Data;

/// <summary>Keeps records of the server, each with the table row that it is about.</summary>
public class DataBindingContainer<TPb, TStatic> : IGlobalData
    where TPb : class, IStaticRecord
    where TStatic : GameDataRowBase, new()
{
    private readonly OrderedDictionary<long, DataBindingItem> _datas = [];

    public void Clear() => _datas.Clear();

    /// <summary>Tells of a change without saying which.</summary>
    public void UpdateData() => Notify<TPb>(s_NullEventParam);

    /// <summary>Takes a record in or replaces it; a known one keeps its row. A record without a row is refused.</summary>
    public void UpdateData(long key, TPb data)
    {
        if (_datas.TryGetValue(key, out var known))
        {
            known.PbData = data;
        }
        else if (Utils.Table.Load<TStatic>(data.StaticId) is { } row)
        {
            _datas[key] = new DataBindingItem(data, row);
        }
        else
        {
            Utils.Debugger.LogError($"策划 严重错误 表id 不存在 已入库:{data.StaticId}  table:{typeof(TStatic).Name} (the table has no such id)");
            return;
        }

        Notify<TPb>(data);
    }

    public void DeleteData(long key)
    {
        if (_datas.Remove(key))
            Notify<TPb>(null);
    }

    public bool HasData(long key) => _datas.ContainsKey(key);

    public DataBindingItem? GetData(long key) => _datas.GetValueOrDefault(key);

    public TPb? GetPbData(long key) => GetData(key)?.PbData;

    public TStatic? GetStaticData(long key) => GetData(key)?.StaticData;

    /// <summary>The first key whose record is about that row, or -1.</summary>
    public long GetIdByStaticId(int staticId)
    {
        foreach (var (key, item) in _datas)
        {
            if (item.StaticData.Id == staticId)
                return key;
        }

        return -1;
    }

    public DataBindingItem? GetDataByStaticId(int staticId) => GetData(GetIdByStaticId(staticId));

    public TPb? GetPbDataByStaticId(int staticId) => GetPbData(GetIdByStaticId(staticId));

    public List<DataBindingItem> GetAllDatas() => [.. _datas.Values];

    public List<DataBindingItem> FindData(Func<DataBindingItem, bool> predicate) => [.. _datas.Values.Where(predicate)];

    public sealed class DataBindingItem(TPb pbData, TStatic staticData)
    {
        public TPb PbData { get; internal set; } = pbData;

        public TStatic StaticData => staticData;
    }
}

/// <summary>A record of the server that is about a table row.</summary>
public interface IStaticRecord
{
    int StaticId { get; }
}
