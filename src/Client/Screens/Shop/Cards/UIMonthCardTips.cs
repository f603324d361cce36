namespace Gloamfield.Client.Screens.Shop;

/// <summary>Offers the super card, which skips films: before the day's first one, or to a player who asks.</summary>
public sealed class UIMonthCardTips : UIDisplay<Utils.UIParameter.UIMonthCardTips>
{
    public UIMonthInfo info = null!;
    public UILogicButton continueBtn = null!;

    public void OnClickContinueBtn()
    {
        if (IsClosed)
            return;
        CloseSelf();
        DisplayData._callBack?.Invoke();
    }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.MonthCardOffer);
        continueBtn.Clicked += OnClickContinueBtn;
        info.callback = OnClickContinueBtn;
    }

    protected internal override void OnRefreshView()
    {
        info.InitInfo(GlobalComponent.SuperCardRow!, iscardTips: true, isSkipMC: DisplayData.IsMonthCard);
        continueBtn.IsDefault = continueBtn.Object.Active = !DisplayData.IsMonthCard;
        info.price.button.IsDefault = DisplayData.IsMonthCard; // Enter goes on with what the player came for
    }
}
