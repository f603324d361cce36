using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>Three offers at one price; the player takes one. The cross goes on to the next three; Escape leaves them all.</summary>
public sealed class UIOptionalPacks : UIDisplay<Utils.UIParameter.UIOptionalPacks>
{
    public Image card = null!;
    public Image picture = null!;
    public Label titleLabel = null!;
    public Label lineLabel = null!;
    public CardFan fan = null!;
    public OptionalPacksPrafab[] prefablist = [];
    public CountdownCommon countdown = null!;
    public UILogicButton check = null!;
    public PriceButton price = null!;

    /// <summary>The groups that are still to be shown.</summary>
    private Queue<List<LimitedOffer>> giftDic = [];

    private List<LimitedOffer> giftlist = [];

    public void OnCostBtn()
    {
        var picked = giftlist[fan.Picked];
        ClientEntry.Global.BuyOffer(picked.Gift, SDKDefine.CustomGift, () => PurChaseFinish(picked));
    }

    public void OnClickCloseBtn()
    {
        if (giftDic.TryDequeue(out var next))
            InitInfo(next);
        else
            OnClickBackGround();
    }

    protected internal override void OnClickBackGround()
    {
        if (IsClosed)
            return;
        CloseSelf();
        DisplayData._callBack?.Invoke();
    }

    protected override void OnInitDisplay()
    {
        close!.Clicked -= OnClickBackGround;
        close.Clicked += OnClickCloseBtn;
        price.OnClick = OnCostBtn;
        fan.Changed += UpdateAllBtn;
        check.Clicked += () => prefablist[fan.Picked].OnCheckBtn();
        giftDic = new(DisplayData.giftlist.Select(static gift => new LimitedOffer(gift)).GroupBy(static offer => offer.Row.Group)
            .Select(static group => group.ToList()).Where(group => group.Count == prefablist.Length));
        OnClickCloseBtn();
    }

    private void InitInfo(List<LimitedOffer> group)
    {
        giftlist = group;
        var first = group[0];
        card.Picture = Stage.Pictures.Find(first.Kind == LimitGiftsType.PetOptional ? "ui/card-golden" : "ui/card-green");
        picture.Picture = Stage.Pictures.Find(first.Row.Icon);
        titleLabel.SetText(first.Row.Name);
        lineLabel.SetText(first.Row.Desc);
        price.ShowMoney(first.Price);
        countdown.Follow(first.Gift, OnClickBackGround);
        foreach (var (cell, offer) in prefablist.Zip(group))
            cell.SetData(offer);
        UpdateAllBtn(1);
    }

    private void UpdateAllBtn(int index) => (fan.Picked, check.Object.Active) = (index, prefablist[index].HasDetails);

    /// <summary>A new pet is met at home. One that he had has come as fragments, which are shown as any reward is.</summary>
    private void PurChaseFinish(LimitedOffer bought)
    {
        if (!IsClosed && Utils.UI.FindUI(Const.Path.PrefabUI.UIAward) is { } reward)
        {
            CloseSelf();
            reward.Closed += DisplayData._callBack; // it may open the next offer, which must not cover what he has bought
            return;
        }

        OnClickBackGround();
        if (!bought.Contents.Keys.Any(LimitedOffers.IsPet) || Utils.UI.IsOpen(Const.Path.PrefabUI.UIAward))
            return;
        Stage.Begin(ClientEntry.Global.PrcCreateLimitedGift); // for its stars and skins
        UIMain.Jump(UIMain.PageType.Equip);
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIPetInfo);
    }
}
