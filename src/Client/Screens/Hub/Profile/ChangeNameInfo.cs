namespace Gloamfield.Client.Screens.Hub;

/// <summary>The panel in which a new name is typed. Nothing keeps that name.</summary>
public sealed class ChangeNameInfo : ComponentBase
{
    public UILogicButton closeBtn = null!;

    public void OnClickCloseBtn() => Object.Active = false;

    protected override void CpnAwake() => closeBtn.Clicked += OnClickCloseBtn;
}
