namespace Gloamfield.Reserve.Helpers;

/// <summary>Finding and changing things all the way down a tree of objects.</summary>
public static class ObjectTree
{
    extension(Utils)
    {
        /// <summary>Switching on reaches all below; switching off leaves their own switches alone.</summary>
        public static void SetActiveRecursively(Transform t, bool active)
        {
            if (active)
                Utils.Engine.WalkNode(t, static one => one.Object.Active = true);
            else
                t.Object.Active = false;
        }

        public static void SetLayerRecursively(Transform t, int layer) => Utils.Engine.WalkNode(t, one => one.Object.Layer = layer);

        /// <summary>The object itself, or the first below it of that name or path.</summary>
        public static Transform? FindChild(Transform t, string name) =>
            name == "" || name == t.Object.Name ? t : Utils.Engine.FindChild(t, name);

        public static SceneObject? FindChildByName(SceneObject? obj, string name) =>
            Utils.FindChildTransformByName(obj?.Transform, name)?.Object;

        /// <param name="isContain">A part of the name will do.</param>
        public static Transform? FindChildTransformByName(Transform? t, string name, bool isContain = false) =>
            t == null || (isContain ? t.Object.Name.Contains(name) : t.Object.Name == name)
                ? t
                : EngineParts.FirstAmongChildren(t, child => Utils.FindChildTransformByName(child, name, isContain));
    }
}
