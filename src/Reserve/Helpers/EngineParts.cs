/*
 * Creates scene objects from templates, searches and changes their trees, and starts or checks
 * timelines. WalkNode and FirstAmongChildren carry the recursion: the first visits a whole
 * subtree, the second stops at the first match. ObjectTree builds on both, so a change to their
 * order or stopping rule also changes its searches and switches.
 */
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Templates;
using Gloamfield.Reserve.Timelines;

namespace Gloamfield.Reserve.Helpers;

/// <summary>Making, finding and playing the things of a scene.</summary>
public static class EngineParts
{
    extension(Utils.Engine)
    {
        public static SceneObject InstantiateAndAddScript<T>(Template template, Transform parent) where T : Component, new()
        {
            var copy = template.Create(parent.Object);
            // This only warns; GetOrAdd below does the adding, and returns the component at once
            // when the template already had it.
            if (copy.Get<T>() == null)
                Utils.Debugger.LogWarning($"{template.Name} 没有脚本 {typeof(T).Name} 将自动添加默认脚本 (it lacks the component, which is added)");
            return copy.GetOrAdd<T>().Object;
        }

        // The object's own Find is asked first, then each child's subtree in turn, depth first.
        // Null means that no level found the name.
        public static Transform? FindChild(Transform trans, string goName) =>
            trans.Object.Find(goName)?.Transform ?? FirstAmongChildren(trans, child => Utils.Engine.FindChild(child, goName));

        /// <summary>The names from here upwards, without the root's.</summary>
        public static string GetFullName(SceneObject obj) =>
            obj.Parent == null ? "" : $"{obj.Name}<-{Utils.Engine.GetFullName(obj.Parent)}";

        // ToList copies the children first, so the loop doesn't run over a collection from which
        // they are being removed.
        public static void DestoryAllChild(Transform parent) => parent.Object.Children.ToList().ForEach(static child => child.DestroyNow());

        public static void IdentityTransform(Transform trans) => Utils.ResetLocalTF(trans, resetScale: true);

        /// <summary>Parents come before their children.</summary>
        public static void WalkNode(Transform root, Action<Transform> walkFunc)
        {
            walkFunc(root);
            // Children are read only after walkFunc has handled their parent, so the action may
            // prepare a parent before its subtree is visited.
            foreach (var child in root.Object.Children)
                Utils.Engine.WalkNode(child.Transform, walkFunc);
        }

        /// <summary>A text that is no colour gives black.</summary>
        public static Color HtmlToEngineColor(string strColor, float a)
        {
            if (Color.TryParse(strColor, out var color))
                return color.WithAlpha(a);
            Utils.Debugger.LogError("  color conv error:" + strColor);
            return Color.Black;
        }

        // An inactive player counts as ended, and an active looping one never does. Otherwise it
        // must have stopped after 0.1, so one still waiting at 0 isn't taken for finished, or be
        // within 0.001 of its end: with a Duration of 2, a Time of 1.9995 is enough.
        public static bool TimelineIsPlayEnd(Timeline player) =>
            !player.Object.Active
            || player.Wrap != Timeline.WrapMode.Loop
                && (player is { Time: > 0.1f, IsPlaying: false } || player.Time + 0.001f >= player.Duration);

        /// <summary>Plays it from that time, and lets it stay at its end.</summary>
        public static void TimelinePlay(Timeline player, float startTime)
        {
            // Only None is replaced, so a looping timeline keeps looping. The new mode stays on
            // the player afterwards.
            if (player.Wrap == Timeline.WrapMode.None)
                player.Wrap = Timeline.WrapMode.Hold;
            player.Play(startTime);
        }
    }

    extension(Utils.Actor)
    {
        // An object already on exceptLayer keeps it, but the walk still goes on to its children,
        // which are judged by their own layers.
        public static void ChangeLayer(Transform parent, int layer, int exceptLayer) =>
            Utils.Engine.WalkNode(parent, one => one.Object.Layer = one.Object.Layer == exceptLayer ? exceptLayer : layer);

        /// <summary>A picture with writing in it, or none when that language lacks it.</summary>
        public static Picture? LoadLanguagesImage(string name) =>
            ClientEntry.Stage!.Pictures is var pictures && pictures.Has(name) ? pictures.Find(name) : null;
    }

    /// <summary>
    /// Select is lazy, so once a child's search succeeds, later siblings aren't searched.
    /// </summary>
    internal static Transform? FirstAmongChildren(Transform t, Func<Transform, Transform?> search) =>
        t.Object.Children.Select(child => search(child.Transform)).FirstOrDefault(static found => found != null);
}
