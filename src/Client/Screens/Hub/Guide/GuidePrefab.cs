using System.Globalization;
using System.Numerics;
using Gloamfield.Client.Framework;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Ui;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>How a step looks: a light on its control, a finger, and Wren, who says why. Only that control and Skip can be used.</summary>
public sealed class GuidePrefab : GameComponent
{
    private const float RoleRoom = 170; // from the light's edge to the middle of what Wren says
    private const float LowestUprightFinger = -470;

    public CircleGuideController circleMask = null!;

    /// <summary>Lies over the control and passes a click or Enter on to it.</summary>
    public Button spot = null!;

    public UiRect finger = null!;
    public UiRect RoleObject = null!;
    public Label descLabel = null!;
    public UILogicButton SkipBtn = null!;

    private DRGuide table = null!;
    private Touchable? target;
    private bool CanClick;

    /// <summary>Seconds in which a click that was meant for something else does nothing.</summary>
    public float WaitClickTime { get; set; }

    /// <summary>The step only shows a way, and a click does not finish it.</summary>
    public bool SimpleClick { get; set; }

    public void SetGuideInfo(DRGuide row, Touchable? control)
    {
        table = row;
        RoleObject.Object.Active = row.ShowRole;
        SkipBtn.Object.Active = false;
        SkipBtn.Clicked += OnClickSkip;
        spot.Clicked += OnClickClose;
        After(WaitClickTime, () => CanClick = true);
        After(row.SkipBtnDelayTime, () => SkipBtn.Object.Active = true);
        Type(Utils.Text.GetLanguageText(row.Desc));
        if (control != null)
            Follow(control);
    }

    /// <summary>The control may still be sliding in, or lie in a list.</summary>
    public void Follow(Touchable control)
    {
        target = control;
        control.Object.Parent!.GetAbove<Scroller>()?.Reveal(control.Rect);
        var area = control.Rect.WorldArea;
        circleMask.SetTarget(area, table.AnimationTime);
        (spot.Rect.Offset, spot.Rect.Size) = (area.Center, area.Size);
        (finger.Offset, finger.LocalRotation) = (area.Center, area.Center.Y < LowestUprightFinger ? 180 : 0);

        var (room, place) = (circleMask.radius + RoleRoom, new Vector2(table.RolePosX, table.RolePosY));
        if (MathF.Abs(place.Y - area.Center.Y) < room)
            place.Y = area.Center.Y + (area.Center.Y > 0 ? -room : room);
        RoleObject.Offset = place;
    }

    public void OnClickSkip()
    {
        if (SkipBtn.Object.Active)
            ClientEntry.Guide.NextGuild(table.Id, isSkipped: true);
    }

    private void OnClickClose()
    {
        if (!CanClick)
            return;
        target?.Click();
        if (SimpleClick)
            ClientEntry.Guide.StepOver();
        else
            ClientEntry.Guide.NextGuild(table.Id);
    }

    private void After(float seconds, Action then) => Stage.Tweens.Pause(seconds).InRealTime().OwnedBy(this).OnDone(then);

    /// <summary>What is still to come is there but unseen, so that no word jumps to another line.</summary>
    private void Type(string text)
    {
        int[] letters = [.. StringInfo.ParseCombiningCharacters(text), text.Length];
        var seconds = letters.Length * Const.GetTableFloatConst(TableDefine.ConstType.GuideLetterTime);
        Show(0);
        Stage.Tweens.Value(0, letters.Length - 1, seconds, Show).Ease(Ease.Linear).InRealTime().OwnedBy(this);

        void Show(float count) => descLabel.Text = text.Insert(letters[(int)count], "<color=#00000000>") + "</color>";
    }
}
