/*
 * Walks through DisplayData.giftlist with a single card. The index only moves forward, and
 * InitInfo closes the window once it passes the end, which also covers an empty list. A purchase
 * or a countdown that runs out goes to Finish, which tells the opener and closes without showing
 * the gifts that remain.
 */
namespace Gloamfield.Client.Screens.Shop;

/// <summary>The window of limited offers. Its cross goes on to the next; Escape leaves them all.</summary>
public sealed class UILimitedGiftBag : UIDisplay<Utils.UIParameter.UILimitedGiftBag>
{
    public UILimiteaGiftInfo info = null!;

    private int curindex;

    /// <summary>
    /// The order carries meaning: UILimiteaGiftInfo treats each style above Normal as reduced.
    /// </summary>
    public enum GiftUIType { Normal = 1, Purple, Orange }

    public void OnClickClostBtn()
    {
        curindex++;
        InitInfo();
    }

    protected override void OnInitDisplay()
    {
        close!.Clicked -= OnClickBackGround;
        close.Clicked += OnClickClostBtn;
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.LimitedGifts);
        InitInfo();
    }

    private void InitInfo()
    {
        if (curindex < DisplayData.giftlist.Count)
            info.InitInfo(DisplayData.giftlist[curindex], Finish);
        else
            CloseSelf();
    }

    private void Finish()
    {
        DisplayData.UpdataPage?.Invoke();
        CloseSelf();
    }
}
