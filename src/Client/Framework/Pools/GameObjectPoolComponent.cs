using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Framework;

/// <summary>Makes pools for objects that come and go often.</summary>
public sealed class GameObjectPoolComponent : IClientComponent
{
    /// <param name="parent">Where waiting objects stay; the component's own object when none is given.</param>
    public Pool CreatePool(Template template, SceneObject? parent = null) => new(template, parent ?? Object);

    /// <summary>The waiting copies of one template.</summary>
    public sealed class Pool(Template template, SceneObject home)
    {
        private readonly Queue<SceneObject> _list = new();

        /// <summary>It makes no more objects, and gives only what has come back since.</summary>
        public bool IsClear { get; private set; }

        /// <summary>The object that has waited longest, or a new one, active under <paramref name="parent"/>.</summary>
        public SceneObject Get(SceneObject parent)
        {
            if (!_list.TryDequeue(out var waiting))
                return IsClear ? throw new InvalidOperationException($"The pool of {template.Name} was cleared") : template.Create(parent);
            waiting.SetParent(parent, keepWorldPlace: false);
            waiting.Active = true;
            return waiting;
        }

        public void Push(SceneObject? obj)
        {
            if (obj == null)
                return;
            obj.Active = false;
            obj.SetParent(home, keepWorldPlace: false);
            _list.Enqueue(obj);
        }

        /// <summary>Destroys waiting objects, oldest first, until so many remain.</summary>
        public void Free(int remain)
        {
            while (_list.Count > remain)
                _list.Dequeue().DestroyNow();
        }

        /// <summary>Destroys all that wait, for good.</summary>
        public void Clear()
        {
            Free(0);
            IsClear = true;
        }
    }
}
