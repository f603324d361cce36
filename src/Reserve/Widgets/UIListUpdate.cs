/*
 * Fills a list with one pooled row per item. Both update calls take back the last fill's rows,
 * then add new ones, in one loop or from a routine that waits between rows. The pool is made on
 * waking, so updates must come later.
 */
using Gloamfield.Engine.Templates;
using Gloamfield.Engine.Time;

namespace Gloamfield.Reserve.Widgets;

/// <summary>A short list with a row for every item, made at once or one after another. Rows are used again.</summary>
public sealed class UIListUpdate : Component
{
    public SceneObject Root = null!;
    public Template Perfab = null!;

    /// <summary>Seconds from row to row.</summary>
    public float intervalTime = 0.08f;

    private readonly List<SceneObject> _cache = [];
    private GameObjectPoolComponent.Pool _pool = null!;

    public void UpdateList<T>(T[] datas, Action<T>? click = null)
    {
        Empty();
        foreach (var item in datas)
            AddRow(item, click);
    }

    public void AsyncUpdateList<T>(T[] datas, Action<T>? click = null)
    {
        Empty();
        StartRoutine(AddRows(datas, click));
    }

    protected override void OnWoken() => _pool = ClientEntry.GameObjectPool.CreatePool(Perfab, new SceneObject(Stage, "Spare", Object));

    private void Empty()
    {
        // The routine stops first, or an unfinished fill would go on adding old items to the new
        // list.
        StopRoutines();
        _cache.ForEach(_pool.Push);
        _cache.Clear();
    }

    private IEnumerator<Wait> AddRows<T>(T[] datas, Action<T>? click)
    {
        foreach (var item in datas)
        {
            AddRow(item, click);
            yield return Wait.Seconds(intervalTime);
        }
    }

    private void AddRow<T>(T item, Action<T>? click)
    {
        var row = _pool.Get(Root);
        row.Active = true;
        _cache.Add(row);
        // The cell is looked up by item type; a row without a matching one still shows, but
        // unfilled.
        row.Get<ListCell<T>>()?.UpdateItem(item, click);
    }
}
