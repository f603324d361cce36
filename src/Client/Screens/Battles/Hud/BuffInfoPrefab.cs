using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>A rule that bends a level.</summary>
public sealed class BuffInfoPrefab : UiPart
{
    private const float Interval = 0.2f; // real seconds from card to card
    private const float Seconds = 0.4f;

    private static readonly Vector2 Start = new(0, -800); // from its place

    public Image buffIcon = null!;
    public Label buffName = null!;
    public Label buffDesc = null!;

    public void InitInfo(DRLeveBuff rule)
    {
        buffIcon.Picture = Stage.Pictures.Find(rule.Icon);
        buffName.SetText(rule.Name);
        buffDesc.SetText(rule.Desc, rule.Param1, rule.Param2);
    }

    /// <summary>Flies in from below and grows.</summary>
    /// <param name="index">So many cards come before it.</param>
    public void StartOutBattleAni(int index)
    {
        ShowAt(0);
        Fly(0, 1, Ease.OutBack, index);
    }

    /// <summary>Leaves as it came.</summary>
    /// <param name="index">So many cards leave before it.</param>
    public Tween EndOutBattleAni(int index) => Fly(1, 0, Ease.InBack, index);

    private Tween Fly(float from, float to, Ease ease, int index) =>
        Stage.Tweens.Value(this, from, to, Seconds, static (card, share) => card.ShowAt(share))
            .Ease(ease).Delay(index * Interval).InRealTime().OwnedBy(this);

    /// <param name="share">Of its way and size, 1 at rest.</param>
    private void ShowAt(float share) => (Rect.LocalScale, Rect.Offset) = (new(share), (1 - share) * Start);
}
