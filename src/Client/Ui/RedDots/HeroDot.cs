namespace Gloamfield.Client.Ui;

/// <summary>Marks a way to the heroes while one of them could come along.</summary>
public sealed class HeroDot : ComponentBase
{
    public SceneObject redDot = null!;

    public override bool IsEnableUpdate1S() => true;

    public override void OnUpdate1S(float elapseSeconds) => redDot.Active = ClientEntry.Global.HasHeroToUnlock;

    protected override void CpnEnable() => OnUpdate1S(0);
}
