namespace Gloamfield.Reserve.Widgets;

/// <summary>What a row of an <see cref="AdvancedList"/> carries.</summary>
public class BaseListCell : Component;

/// <summary>A row that keeps what it shows, and whom to tell of a click.</summary>
public class ListCell<T> : BaseListCell
{
    public T? data { get; private set; }

    public Action<T>? ClickAction { get; private set; }

    public virtual void UpdateItem(T item, Action<T>? click) => (data, ClickAction) = (item, click);
}
