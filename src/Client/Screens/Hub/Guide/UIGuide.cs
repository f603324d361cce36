namespace Gloamfield.Client.Screens.Hub;

/// <summary>One step of the tutorial, above all screens. It never outlasts the control that it points at.</summary>
public sealed class UIGuide : UIDisplay<Utils.UIParameter.UIGuide>
{
    public SceneObject root = null!;

    public GuidePrefab curGuidePerfab { get; private set; } = null!;

    public override bool IsEnableUpdateEveryFrame() => true;

    public override void OnUpdateEveryFrame(float elapseSeconds)
    {
        var step = DisplayData.step;
        if (step.target is { } target)
            curGuidePerfab.Follow(target);
        else if (!curGuidePerfab.finish && !(curGuidePerfab.PointsAtNothing && step.CanBeShown))
            ClientEntry.Guide.Withdraw(step);
    }

    /// <summary>Escape leaves only this lesson, and only for now: whoever strikes it once too often has not meant them all.</summary>
    protected internal override void OnClickBackGround() => ClientEntry.Guide.StepOver();

    protected internal override void OnRefreshView()
    {
        UpdateGuide(DisplayData.step);
        DisplayData.OpenCompleteEvent?.Invoke();
    }

    protected override void PlayOpenSound() => Utils.Sound.PlaySound(Audio.AudioIDType.PopText);

    protected override void OnDestoryDisplay() => ClientEntry.Guide.StepOver();

    private void UpdateGuide(GuideInfo step)
    {
        curGuidePerfab?.Object.Destroy();
        curGuidePerfab = Utils.Actor.LoadGuidePrefab(step.table.GuidePrefab, root).Get<GuidePrefab>()!;
        curGuidePerfab.SetGuideInfo(step.table, step.target);
    }
}
