namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    /// <summary>A running card has not paid yet today.</summary>
    public bool IsMonthCard() => Global.MonthCardsInfo.MonthCardList.Any(static card => card.IsDue(Utils.TimeHelp.CurTime));

    public bool IsBank() => Global.CanBreakBank;
}
