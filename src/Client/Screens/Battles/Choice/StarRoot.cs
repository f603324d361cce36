using Gloamfield.Engine;

namespace Gloamfield.Client.Screens.Battles.Choice;

/// <summary>The stars of a weapon's level.</summary>
public sealed class StarRoot : GameComponent
{
    private const float ThrobSeconds = 0.5f;
    private const float ThrobScale = 1.4f;
    private const float PopSeconds = 0.3f;
    private const float PopScale = 3;

    public List<Image> stars = null!;

    /// <param name="star">So many are shown.</param>
    /// <param name="animTip">The last one throbs: it is still to be earned.</param>
    public void SetStar(int star, bool animTip)
    {
        ShowStars(star);
        if (animTip && star > 0)
            AutoKillTweener(Stage.Tweens.Scale(stars[star - 1].Transform, ThrobScale, ThrobSeconds).BackAndForth().InRealTime());
    }

    /// <summary>Shows the stars, the last one after a while and with a pop.</summary>
    public void SetLastStarPop(int star, float lastdelayTime)
    {
        ShowStars(star);
        if (star <= 0)
            return;
        var last = stars[star - 1];
        last.Alpha = 0;
        last.Transform.LocalScale = new(PopScale);
        AutoKillTweener(Stage.Tweens.Fade(last, 1, PopSeconds).Delay(lastdelayTime));
        AutoKillTweener(Stage.Tweens.Scale(last.Transform, 1, PopSeconds).Delay(lastdelayTime));
    }

    private void ShowStars(int star)
    {
        ClearTween();
        for (var i = 0; i < stars.Count; i++)
        {
            stars[i].Object.Active = i < star;
            stars[i].Tint = Color.White;
            stars[i].Transform.LocalScale = new(1);
        }
    }
}
