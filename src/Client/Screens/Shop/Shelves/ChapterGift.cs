/*
 * Keeps a sorted list of the packs on offer and shows the one at curindex on a single card, with
 * arrows to move through them. UpdateChapterGiftList must run first, since it fills the list and
 * decides whether the object is active. A purchase ends by calling it again, which filters the
 * packs anew against ShopLevelBuys.
 */
using Gloamfield.Engine.Motion;
using Gloamfield.Shared.Schema.Protocol;
using static Gloamfield.Client.Platform.SDKDefine;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The supplies for the road that the player has reached and not bought, one at a time. Without any it is not there.</summary>
public sealed class ChapterGift : ComponentBase
{
    private const float SlideWay = 160;
    private const float SlideTime = 0.2f;

    public ChapterGiftPrefab pack = null!;
    public UILogicButton LeftBtn = null!;
    public UILogicButton RighrBtn = null!;

    private List<DRShop> giftlist = [];
    private int curindex;

    private static GlobalComponent Global => ClientEntry.Global;

    public void UpdateChapterGiftList()
    {
        giftlist = [.. Utils.Table.LoadAll<DRShop>().Where(IsShow).OrderBy(static row => row.Sort)];
        Object.Active = giftlist.Count > 0 && Global.FuncUnLock(Function.ChapterGift);
        // Keeps the place when the list shrinks. With three packs and curindex 2, losing one
        // leaves Min(2, 1), so the new last pack is shown.
        if (Object.Active)
            ShowPack(Math.Min(curindex, giftlist.Count - 1));
    }

    public void OnClickLeftBtn() => Turn(-1);

    public void OnClickRightBtn() => Turn(1);

    public void OnClickCost(DRShop row) => Global.BuyWithMoney(OrderType.ChaptersGift, row, row.Name, SDKDefine.CR_ShopLevelBox, rewards =>
    {
        Utils.Game.PopRewardUI(rewards);
        UpdateChapterGiftList();
    });

    protected override void CpnAwake()
    {
        LeftBtn.Clicked += OnClickLeftBtn;
        RighrBtn.Clicked += OnClickRightBtn;
    }

    private static bool IsShow(DRShop row) =>
        Shelves.IsSupplyOnOffer(row, Global.LastPassLevelID) && !Global.ShopInfo.ShopLevelBuys.Contains(row.Id);

    private void ShowPack(int index)
    {
        curindex = index;
        pack.UpdateViews(new ChapterGiftPrefabModel(giftlist[index], OnClickCost));
        // Hiding the arrows at both ends is what keeps Turn in range, as it does not check the
        // index itself.
        LeftBtn.Object.Active = index > 0;
        RighrBtn.Object.Active = index + 1 < giftlist.Count;
    }

    private void Turn(int step)
    {
        ShowPack(curindex + step);
        var card = (UiRect)pack.Transform;
        // The card already holds the new pack and starts 160 to one side, positive for a step
        // forward and negative for a step back, then settles at 0.
        Stage.Tweens.Value(step * SlideWay, 0, SlideTime, x => card.Offset = new Vector2(x, 0)).Ease(Ease.OutCubic).OwnedBy(this);
        if (curindex > 0)
            UpdateGift(giftlist[curindex]);
    }

    private static void UpdateGift(DRShop row)
    {
        ChannelLogic.ReportGoods(GoogleRecordPoint.InappPurchases_show, row.Id, row.Name);
        ChannelLogic.ReportOfferShown($"{row.Id}", row.Name);
    }
}
