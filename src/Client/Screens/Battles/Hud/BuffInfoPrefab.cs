using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>A rule that bends a level.</summary>
public sealed class BuffInfoPrefab : Component
{
    private const float Interval = 0.2f; // real seconds from card to card
    private const float Seconds = 0.4f;

    public Image buffIcon = null!;
    public Label buffName = null!;
    public Label buffDesc = null!;

    public void InitInfo(DRLeveBuff rule)
    {
        buffIcon.Picture = Stage.Pictures.Find(rule.Icon);
        buffName.SetText(rule.Name);
        buffDesc.SetText(rule.Desc, rule.Param1, rule.Param2);
    }

    /// <summary>Grows in its place.</summary>
    /// <param name="index">So many cards come before it.</param>
    public void StartOutBattleAni(int index) => Object.Add(new UIOpenAnim { From = 0, Seconds = Seconds, Delay = index * Interval });

    /// <param name="index">So many cards leave before it.</param>
    public Tween EndOutBattleAni(int index) =>
        Stage.Tweens.Scale(Transform, 0, Seconds).Ease(Ease.InBack).Delay(index * Interval).InRealTime().OwnedBy(this);
}
