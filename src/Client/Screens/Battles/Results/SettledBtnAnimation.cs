using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Battles.Results;

/// <summary>Keeps a result's buttons below the screen until the player has seen what he got, and then slides them in.</summary>
public sealed class SettledBtnAnimation : UiPart
{
    private const float Seconds = 0.25f;

    private static readonly Vector2 Away = new(0, -320);

    public UILogicButton OkBtn = null!;

    public void PlayAnimation()
    {
        Get<ClickPause>()!.Enabled = true;
        Stage.Tweens.Value(Rect, Rect.Offset.Y, Rect.Offset.Y - Away.Y, Seconds,
            static (rect, y) => rect.Offset = rect.Offset with { Y = y }).Ease(Ease.OutBack).InRealTime().OwnedBy(this)
            .OnDone(() => Stage.Ui.Focus.MoveTo(OkBtn)); // until now the keys had nothing to point at but the harvest
    }

    protected override void OnWoken() => Rect.Offset += Away;
}
