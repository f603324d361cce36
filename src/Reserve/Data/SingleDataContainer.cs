/*
 * Holds one replaceable object and announces each update through Notify, while Clear drops it
 * without a notice.
 */
namespace Gloamfield.Reserve.Data;

/// <summary>Keeps one object.</summary>
public class SingleDataContainer<T>(T? data) : IGlobalData where T : class
{
    private T? _data = data;

    public T? GetData() => _data;

    public void Clear() => _data = null;

    public virtual void UpdateData(T? data)
    {
        // Null keeps the old object and sends no notice.
        if (data == null)
            return;
        _data = data;
        Refresh();
    }

    /// <summary>Tells of the data once more.</summary>
    public virtual void Refresh() => Notify<T>(_data ?? s_NullEventParam);
}
