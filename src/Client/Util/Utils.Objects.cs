using Gloamfield.Engine;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    private const double SecondsBetweenCollections = 20;

    private static double _lastGCTime;

    public static void SetObjActive(SceneObject? obj, bool active)
    {
        if (obj.IsAlive())
            obj.Active = active;
    }

    /// <summary>Switches it on anew: what it does on appearing, such as a burst of sparks, happens again.</summary>
    public static void Replay(this SceneObject obj)
    {
        obj.Active = false;
        obj.Active = true;
    }

    /// <summary>Puts an object under a parent, at the parent's own place.</summary>
    public static void SetParent(Transform transform, Transform parent, bool resetScale)
    {
        transform.Object.SetParent(parent.Object);
        ResetLocalTF(transform, resetScale);
    }

    public static void ResetLocalTF(Transform transform, bool resetScale)
    {
        transform.LocalPosition = Vector2.Zero;
        transform.LocalRotation = 0;
        if (resetScale)
            transform.LocalScale = Vector2.One;
    }

    /// <summary>Clears the memory where a pause does no harm, at most every 20 seconds of the game.</summary>
    public static void TryGC()
    {
        var now = ClientEntry.Stage!.Clock.GameTime;
        if (now < _lastGCTime)
            _lastGCTime = 0; // another game has begun
        if (now - _lastGCTime < SecondsBetweenCollections)
            return;

        _lastGCTime = now;
        GC.Collect();
    }

    /// <summary>Makes and copies objects.</summary>
    public static class Engine
    {
        /// <summary>
        /// A copy under a parent, switched on. With <paramref name="isIdentity"/> it stands at the parent's place, unturned,
        /// in the template's size. A copy that fails is logged and gives none.
        /// </summary>
        public static SceneObject? Instantiate(Template template, Transform parent, bool isIdentity)
        {
            try
            {
                var copy = template.Create(parent.Object);
                if (isIdentity)
                    ResetLocalTF(copy.Transform, resetScale: false);
                copy.Active = true;
                return copy;
            }
            catch (ContentException fault)
            {
                Debugger.LogError($"{fault.Message} res:{template.Name}", fault);
                return null;
            }
        }
    }

    /// <summary>Lists that are used as sets.</summary>
    public static class Collections
    {
        /// <summary>Adds what is not there yet; false when it was.</summary>
        public static bool ListAdd<T>(List<T> list, T data)
        {
            if (list.Contains(data))
                return false;
            list.Add(data);
            return true;
        }

        public static void ListRemove<T>(List<T> list, T data) => list.Remove(data);

        public static void ListRemoveNull<T>(List<T> list)
            where T : class? => list.RemoveAll(static entry => entry is null);
    }
}
