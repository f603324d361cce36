using Gloamfield.Client.Framework;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Scenes;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>One step of the tutorial, above all screens. It never outlasts the control that it points at.</summary>
public sealed class UIGuide : UIDisplay<GuideInfo>
{
    public SceneObject root = null!;

    public GuidePrefab curGuidePerfab { get; private set; } = null!;

    public override bool IsEnableUpdateEveryFrame() => true;

    public override void OnUpdateEveryFrame(float elapseSeconds)
    {
        if (DisplayData.target is { } target)
            curGuidePerfab.Follow(target);
        else
            ClientEntry.Guide.Withdraw(DisplayData);
    }

    protected internal override void OnClickBackGround() => curGuidePerfab.OnClickSkip();

    protected override void PlayOpenSound() => Utils.Sound.PlaySound(Audio.AudioIDType.PopText);

    protected override void OnInitDisplay()
    {
        curGuidePerfab = Utils.Actor.LoadGuidePrefab(DisplayData.table.GuidePrefab, root).Get<GuidePrefab>()!;
        curGuidePerfab.SetGuideInfo(DisplayData.table, DisplayData.target);
    }

    protected override void OnDestoryDisplay() => ClientEntry.Guide.StepOver();
}
