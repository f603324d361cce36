using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Ui;

/// <summary>A handful of like pieces that are all in view. They are made when first needed and then used again.</summary>
public sealed class Copies<T> where T : Component
{
    private readonly List<T> _made = [];

    /// <summary>How many are shown.</summary>
    public int Count { get; private set; }

    public T this[int index] => _made[index];

    /// <summary>Shows one copy for each item and hides those left over.</summary>
    public void Show<TItem>(Template template, SceneObject parent, IEnumerable<TItem> items, Action<T, TItem, int> fill)
    {
        Count = 0;
        foreach (var item in items)
        {
            if (Count == _made.Count)
                _made.Add(template.Create<T>(parent));
            _made[Count].Object.Active = true;
            fill(_made[Count], item, Count++);
        }

        for (var i = Count; i < _made.Count; i++)
            _made[i].Object.Active = false;
    }
}
