using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Reserve.Widgets;

/// <summary>A rule's card as a notice over a running fight: it grows in its place, and its picture is the last to fade.</summary>
public static class RuleNotice
{
    private const float Seconds = 0.4f;
    private const float IconFadeSeconds = 1;

    extension(BuffInfoPrefab card)
    {
        /// <summary>All of the card but its picture.</summary>
        public Transform ScaleObj => card.Object.Find("ScaleObj")?.Transform ?? card.Transform;

        public void StartInBattleAni() => card.Stage.Tweens.Scale(card.Transform, 1, Seconds).InRealTime().OwnedBy(card);

        public Tween EndInBattleAni() => card.Stage.Tweens.Together(
            card.Stage.Tweens.Scale(card.ScaleObj, 0, Seconds),
            card.Stage.Tweens.MoveLocal(card.buffIcon.Transform, Vector2.Zero, Seconds),
            card.Stage.Tweens.Fade(card.buffIcon, 0, IconFadeSeconds)).InRealTime().OwnedBy(card);
    }
}
