/*
 * Moves one page button between its chosen and its plain look. A click goes to the group's
 * UpdateAllButton, which tells its listener and then calls UpdateState on each button, this one
 * included, so the row shifts together.
 */
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The button of a page.</summary>
public sealed class MenuScaleButton : GameComponent
{
    private const float animTime = 0.2f;
    private const float WordScale = 1.4f; // when it is chosen

    private static readonly Vector2 DotWay = new(28, 26); // out of the grown picture's way

    public UILogicButton button = null!;
    public CheckFuncOpen gate = null!;
    public RedDotItem redDotItem = null!;

    /// <summary>What grows.</summary>
    public UiRect Root = null!;

    public Label nameLabel = null!;

    /// <summary>Rises behind it when it is chosen.</summary>
    public Image backImg = null!;

    /// <summary>The page that it leads to.</summary>
    public int Index { get; set; }

    private MenuButtonGroup menuGroup => Object.GetAbove<MenuButtonGroup>()!;

    public void OnClickButton() => menuGroup.UpdateAllButton(Index);

    /// <param name="index">The chosen button's.</param>
    public void UpdateState(int index, bool atOnce)
    {
        var (group, tweens, isChosen) = (menuGroup, Stage.Tweens, index == Index);
        // The chosen button moves by half the extra width and those after it by all of it, which
        // keeps the gaps beside it equal. With both widths at 120 and button 1 chosen, buttons 0,
        // 1 and 2 stand at 0, 180 and 360.
        var x = group.Width * Index + group.offset * (isChosen ? 0.5f : Index > index ? 1 : 0);
        // Stops a motion still running from an earlier choice, which would otherwise pull the same
        // properties towards its old targets.
        tweens.Kill(this);
        var motion = tweens.Together(
            tweens.MoveLocal(Transform, new Vector2(x, 0), animTime),
            tweens.Scale(Root, isChosen ? group.ScaleSize : 1, animTime).Ease(Ease.OutBack),
            tweens.Scale(nameLabel.Transform, isChosen ? WordScale : 1, animTime),
            tweens.MoveLocal(redDotItem.Transform, isChosen ? DotWay : Vector2.Zero, animTime),
            tweens.Tint(nameLabel, isChosen ? group.DefaultColor : group.OtherColor, animTime),
            tweens.Scale(backImg.Transform, new Vector2(1, isChosen ? 1 : 0), animTime)).InRealTime().OwnedBy(this);
        // Completing the motion puts every part at its end value without a visible slide.
        if (atOnce)
            motion.Kill(complete: true);
    }

    protected override void OnWoken() => button.Clicked += OnClickButton;
}
