using System.Globalization;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>How a step looks: a light on its control, a finger, and Wren, who says why. Only that control and Skip can be used.</summary>
public sealed class GuidePrefab : GameComponent
{
    private const float LowestUprightFinger = -470;
    private const float FurthestFinger = 286; // from the middle; beyond it the screen's edge would cut the hand
    private const float FingerLength = 128; // from the middle of what it points at

    // How much of a card Wren may hide at most: rather the head of a very high one than what it says

    private const float UpperRim = 100;
    private const float LowerRim = 110;

    private static readonly Area Screen = Area.Around(Vector2.Zero, Field.CanvasSize).Grown(-12);

    /// <summary>All that Wren takes up, seen from the middle of what she says.</summary>
    private static readonly Area Wren = new(-340, -100, 340, 158);

    /// <summary>All that is seen and clicked. Until it appears, the step only keeps clicks away.</summary>
    public SceneObject shown = null!;

    public CircleGuideController circleMask = null!;
    public GuideEventPenetrate spot = null!;
    public UiRect finger = null!;
    public UiRect RoleObject = null!;
    public Label descLabel = null!;
    public UILogicButton SkipBtn = null!;
    public UILogicButton SkipAllBtn = null!;

    /// <summary>Says that a click goes on, in a step that points at nothing.</summary>
    public UILogicButton SkipCloseTag = null!;

    private DRGuide table = null!;

    /// <summary>Seconds in which a click that was meant for something else does nothing.</summary>
    public float WaitClickTime { get; set; }

    /// <summary>Seconds for which the step stays after its click.</summary>
    public float DelayFinish { get; set; }

    /// <summary>The step only shows a way, and a click does not finish it.</summary>
    public bool SimpleClick { get; set; }

    /// <summary>It also ends when the game tells the guide that its control was used.</summary>
    public bool GuideCompClick { get; set; }

    public bool CanClick { get; private set; }

    /// <summary>It has had its click.</summary>
    public bool finish { get; private set; }

    public bool PointsAtNothing => !spot.Object.Active;

    private static GuideComponent Guide => ClientEntry.Guide;

    public void SetGuideInfo(DRGuide row, Touchable? control)
    {
        table = row;
        spot.Object.Active = finger.Object.Active = control != null;
        RoleObject.Offset = new Vector2(row.RolePosX, row.RolePosY);
        if (control != null)
            Follow(control);
        else
            circleMask.Close();
        shown.Active = false;
        After(row.FingerDelay, GuideStart);
    }

    /// <summary>The control may still be sliding in, or lie in a list.</summary>
    public void Follow(Touchable control)
    {
        control.Object.Parent!.GetAbove<Scroller>()?.Reveal(control.Rect);
        var area = control.Rect.WorldArea;
        circleMask.SetTarget(area, table.AnimationTime);
        spot.SetPenetrateTarget(control, table);
        finger.Offset = area.Center with { X = Math.Clamp(area.Center.X, -FurthestFinger, FurthestFinger) };
        finger.LocalRotation = area.Center.Y < LowestUprightFinger ? 180 : 0;
        RoleObject.Offset = new Vector2(table.RolePosX, PlaceBeside(control));
    }

    public void OnClickSkip()
    {
        if (!finish)
            Guide.NextGuild(table.Id);
    }

    /// <summary>The player has done what it asks.</summary>
    public void OnClickClose()
    {
        if (finish || !CanClick)
            return;
        (finish, CanClick) = (true, false);
        After(DelayFinish, NextGuide);
    }

    protected override void OnStarted()
    {
        SkipBtn.Clicked += OnClickSkip;
        SkipAllBtn.Clicked += Guide.SkipAllGuide;
        SkipCloseTag.Clicked += OnClickClose;
        After(WaitClickTime, () => (CanClick, SkipCloseTag.Object.Active) = (true, PointsAtNothing));
        if (GuideCompClick)
            this.Listen(() => Guide.ClickGuideTargetEvent += ExternalGuideClick, () => Guide.ClickGuideTargetEvent -= ExternalGuideClick);
    }

    private void GuideStart()
    {
        shown.Active = true;
        RoleObject.Object.Active = table.ShowRole;
        After(table.SkipBtnDelayTime, () => (table.SkipAllBtn ? SkipAllBtn : SkipBtn).Object.Active = true);
        Type(Utils.Text.GetLanguageText(table.Desc));
    }

    /// <summary>The height at which Wren hides least of what she explains: control, finger, and the cards on which it lies.</summary>
    private float PlaceBeside(Touchable control)
    {
        var spotlight = Area.Around(control.Rect.WorldArea.Center, new Vector2(2 * circleMask.radius));
        var fingertips = spotlight.Center + new Vector2(0, finger.LocalRotation == 0 ? -FingerLength : FingerLength);
        var light = new Area(Vector2.Min(spotlight.Min, fingertips), Vector2.Max(spotlight.Max, fingertips));
        var place = FindRoom(light, light) ?? 0;
        for (var around = control.Object; around != null; around = around.Parent)
        {
            if (around.Transform is not UiRect card || (around.Get<Touchable>() == null && around.Get<GuideTrigger>() == null))
                continue;
            place = FindRoom(card.WorldArea, light) ?? place;
        }

        return place;
    }

    /// <summary>The table's height, or the nearest below or above a card, of which she may hide the rim; none without room.</summary>
    private float? FindRoom(Area card, Area light)
    {
        var above = MathF.Min(MathF.Max(card.Max.Y, light.Max.Y) - Wren.Min.Y, Screen.Max.Y - Wren.Max.Y);
        var below = MathF.Max(MathF.Min(card.Min.Y, light.Min.Y) - Wren.Max.Y, Screen.Min.Y - Wren.Min.Y);
        var wanted = table.RolePosY;
        if (wanted >= above || wanted <= below)
            return wanted;
        if (below + Wren.Max.Y <= MathF.Min(card.Min.Y + LowerRim, light.Min.Y))
            return below; // a picture often breaks through a card's upper edge
        return above + Wren.Min.Y >= MathF.Max(card.Max.Y - UpperRim, light.Max.Y) ? above : null;
    }

    private void ExternalGuideClick(int id)
    {
        if (id == table.Id)
            OnClickClose();
    }

    private void NextGuide()
    {
        if (SimpleClick)
            Guide.StepOver();
        else
            Guide.NextGuild(table.Id);
    }

    /// <summary>What it waits for is dropped when the step has made way for another.</summary>
    private void After(float seconds, Action then)
    {
        if (seconds <= 0)
            then();
        else
            Stage.Tweens.Pause(seconds).InRealTime().OwnedBy(this).OnDone(WhileShown);

        void WhileShown()
        {
            if (Object.GetAbove<UIGuide>() is { IsClosed: false })
                then();
        }
    }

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
