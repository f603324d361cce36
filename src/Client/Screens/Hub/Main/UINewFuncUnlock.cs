/*
 * Shows one unlocked function and holds back the main screen's other pop-ups through UnLockFuncing
 * until it is destroyed. Input counts only after animTime; if the icon has somewhere to fly, the
 * screen then moves on by itself after ReadTime. Click and timer both end in OnClickBackGround,
 * which starts the flight or goes straight to Finish.
 */
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>Announces a function that has opened. Its icon flies to its button, or to that of the page on which the button is.</summary>
public sealed class UINewFuncUnlock : UIDisplay<Utils.UIParameter.UINewFuncUnlock>
{
    private const float animTime = 0.8f; // until a click sends it away
    private const float ReadTime = 1.7f; // further seconds, after which it flies by itself
    private const float flyTime = 0.5f;
    private const float ShrinkDelay = 0.2f;
    private const float ArrivedScale = 0.1f;
    private const float EffectTime = 0.4f;

    public UiRect IconRoot = null!;
    public Image ScaleIcon = null!;
    public Label funcText = null!;
    public SceneObject CloseTips = null!;
    public SceneObject EffectObj = null!;

    /// <summary>All but the icon: it fades while that flies.</summary>
    public FadeGroup BackImg = null!;

    /// <summary>
    /// False again as soon as closing begins, so that a click and the timer cannot both start the
    /// flight.
    /// </summary>
    private bool canClose;

    private Function Function => (Function)DisplayData.function.Id;

    /// <summary>None while the function has no button.</summary>
    private Transform? FlyTo
    {
        get
        {
            var own = ClientEntry.Global.FuncTransformMap.GetValueOrDefault(Function);
            // A button inside an entry window is replaced by the button that opens the window. A
            // missing or inactive target gives null.
            if ((own?.Object.GetAbove<EntryWindow>()?.Button.Transform ?? own) is not { Object.IsActiveInScene: true } entry)
                return null;
            // Positions count from the middle: on a canvas 1000 wide, X = 300 is in view, while X
            // = 1300 lies on a neighbouring page and leads to that page's menu button.
            if (MathF.Abs(entry.Position.X) < Field.CanvasSize.X / 2)
                return entry;
            var page = entry.Object.GetAbove<BaseMainPage>();
            return page == null ? null : UIMain.Current?.btnGroup.buttons[(int)page.CurPage].Transform;
        }
    }

    protected internal override void OnClickBackGround()
    {
        if (!canClose)
            return;
        CloseTips.Active = canClose = false;
        // FlyTo is worked out again here, as the button may have gone since the timer was set.
        if (DisplayData.function.FlyAnim && FlyTo is { } entry)
            FlyToFuncAnim(entry);
        else
            Finish();
    }

    protected override void PlayOpenSound() => Utils.Sound.PlaySound(Audio.AudioIDType.TalentUnlock);

    protected override void OnInitDisplay()
    {
        ClientEntry.Global.UnLockFuncing = true;
        ClientEntry.Global.SetFuncComplete(DisplayData.function.Id);
        // "icons/a" becomes "icons/large/a"; a path without "icons/" stays unchanged.
        ScaleIcon.Picture = Stage.Pictures.Find(DisplayData.function.Icon.Replace("icons/", "icons/large/"));
        funcText.SetText(DisplayData.function.Name);
        AutoKillTweener(Stage.Tweens.Pause(animTime).OnDone(() =>
        {
            canClose = true;
            if (DisplayData.function.FlyAnim && FlyTo != null)
                AutoKillTweener(Stage.Tweens.Pause(ReadTime).OnDone(OnClickBackGround));
            else
                CloseTips.Active = true; // else nobody is told to click on what may just have gone
        }));
    }

    /// <summary>
    /// Released here and not in Finish, so that any way of closing lets UpdatePopUI go on.
    /// </summary>
    protected override void OnDestoryDisplay() => ClientEntry.Global.UnLockFuncing = false;

    private void FlyToFuncAnim(Transform entry)
    {
        var tweens = Stage.Tweens;
        // Fade, move and shrink end together at 0.5 seconds, the shrinking having waited 0.2 and
        // taken 0.3. The effect adds 0.4, so Finish comes after 0.9.
        AutoKillTweener(tweens.Sequence(
            tweens.Together(
                tweens.Fade(BackImg, 0, flyTime),
                tweens.Scale(ScaleIcon.Transform, ArrivedScale, flyTime - ShrinkDelay).Delay(ShrinkDelay).Ease(Ease.InQuad),
                tweens.Move(IconRoot, entry.Position, flyTime).Ease(Ease.InBack)),
            tweens.Call(() => (ScaleIcon.Object.Active, EffectObj.Active) = (false, true)),
            tweens.Pause(EffectTime)).OnDone(Finish));
    }

    private void Finish()
    {
        // The callback, if there is one, runs last, when this screen has already been told to
        // close.
        ClientEntry.Guide.TriggerBuyFunc(Function);
        CloseSelf();
        DisplayData.callBack?.Invoke();
    }
}
