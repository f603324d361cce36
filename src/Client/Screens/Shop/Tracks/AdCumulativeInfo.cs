namespace Gloamfield.Client.Screens.Shop;

/// <summary>Says what a privilege of the film track does, and offers to unlock one that has been reached.</summary>
public sealed class AdCumulativeInfo : Component
{
    public Label talentName = null!;
    public Label talentEffect = null!;
    public Label talentDesc = null!;
    public UILogicButton bgBtn = null!;

    public Action<DRAdCumulative>? OnClickUnlock { get; set; }

    /// <summary>None while it is hidden.</summary>
    public DRAdCumulative? Step { get; private set; }

    public void InitInfo(DRAdCumulative step, Transform icon)
    {
        Step = step;
        var privilege = Utils.Table.Load<DRKeyEvolved>(step.Privilege)!;
        talentName.SetText(privilege.Name);
        talentEffect.SetText(privilege.Effect);
        talentDesc.SetText(privilege.Desc);
        bgBtn.Object.Active = ClientEntry.Global.AdTotalInfo.CanUnlock(step);
        Get<Bubble>()!.PointAt(icon);
        if (bgBtn.Object.Active)
            Stage.Ui.Focus.MoveTo(bgBtn);
    }

    public void Hide()
    {
        Step = null;
        Get<Bubble>()!.Hide();
    }

    protected override void OnWoken() => bgBtn.Clicked += () => OnClickUnlock?.Invoke(Step!);
}
