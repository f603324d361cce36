/*
 * Gives UI parts short calls for a linear alpha fade and for rectangle tests in world space, where
 * rectangles with different parents can be compared.
 */
using Gloamfield.Engine;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Reserve.Widgets;

public static class UIExtension
{
    public static Tween FadeToAlpha(this FadeGroup group, float alpha, float duration, Action? callback = null) =>
        group.Stage.Tweens.Fade(group, alpha, duration).Ease(Ease.Linear).OnDone(() => callback?.Invoke());

    public static Area WorldRect(this UiRect rect) => rect.WorldArea;

    public static bool Overlaps(this UiRect a, UiRect b) => a.WorldArea.Overlaps(b.WorldArea);
}
