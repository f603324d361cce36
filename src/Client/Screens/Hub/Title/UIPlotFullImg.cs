/*
 * Plays one story picture as a single tween sequence that Begin builds and returns. The
 * UIPlotVoice on the same object speaks once the delay is over, as the fade-in starts. Times and
 * scale are read while the sequence is built, so they have to be set before Begin.
 */
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The picture with which the story opens: it comes out of the dark, draws near and is gone.</summary>
public sealed class UIPlotFullImg : GameComponent
{
    public Transform image = null!;
    public SceneObject textRoot = null!;

    // In seconds

    public float delay { get; set; } = 1;
    public float showTime { get; set; } = 2;
    public float waitTime { get; set; } = 0.8f;
    public float scaleTime { get; set; } = 2;
    public float hideTime { get; set; } = 0.8f;

    public float scaleSize { get; set; } = 1.3f;

    public Tween Begin(Action callback)
    {
        var (canvasGroup, tweens) = (Object.GetOrAdd<FadeGroup>(), Stage.Tweens);
        canvasGroup.Alpha = 0;
        // With the defaults it runs 1 + 2 + 0.8 + 2 + 0.8 = 6.6 seconds.
        return tweens.Sequence(
            tweens.Pause(delay),
            tweens.Call(Get<UIPlotVoice>()!.PlayVoice),
            tweens.Fade(canvasGroup, 1, showTime),
            tweens.Pause(waitTime),
            tweens.Call(() => textRoot.Active = false),
            tweens.Scale(image, scaleSize, scaleTime).Ease(Ease.InQuad),
            tweens.Fade(canvasGroup, 0, hideTime),
            tweens.Call(() => Object.Active = false)).OnDone(callback);
    }
}
