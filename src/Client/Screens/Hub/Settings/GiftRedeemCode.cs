namespace Gloamfield.Client.Screens.Hub;

/// <summary>Where a gift code is typed. One that is refused stays, so that it can be corrected.</summary>
public sealed class GiftRedeemCode : ComponentBase
{
    public TextInput input = null!;
    public UILogicButton ok = null!;

    /// <summary>Its cross, and all around it.</summary>
    public Touchable Background = null!;

    public Touchable close = null!;

    public void Show()
    {
        Object.Active = true;
        input.Value = "";
        Stage.Ui.Focus.MoveTo(input);
    }

    public void OnClickOk()
    {
        if (string.IsNullOrWhiteSpace(input.Value))
            return;
        ClientEntry.Global.RpcActiveRedeemCode(input.Value, () =>
        {
            input.Value = "";
            Utils.Game.PopRewardUI(ClientEntry.Global.cacheNewItem);
        });
    }

    public void OnCancelBtn() => Object.Active = false;

    protected override void CpnAwake()
    {
        ok.Clicked += OnClickOk;
        input.Submitted += _ => OnClickOk();
        Background.Clicked += OnCancelBtn;
        close.Clicked += OnCancelBtn;
    }
}
