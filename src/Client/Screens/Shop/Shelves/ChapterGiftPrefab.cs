/*
 * Fills one card from a ChapterGiftPrefabModel, which brings both the row and the action that buys
 * it; the button passes that same row back.
 */
namespace Gloamfield.Client.Screens.Shop;

/// <summary>The card of a pack of supplies for the road.</summary>
public sealed class ChapterGiftPrefab : RecyclerBaseItem
{
    public Image Bg = null!;
    public Image picture = null!;
    public Label GiftName = null!;
    public Label Numn = null!;

    /// <summary>What it is worth, in percent of its price.</summary>
    public Label Discount = null!;

    public RewardStrip Itemlist = null!;
    public PriceButton Price = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        var data = (ChapterGiftPrefabModel)model;
        var row = data.table;
        Bg.Picture = Stage.Pictures.Find("ui/card-" + QualityFrame.ColourOf(row.Quality));
        picture.Picture = Stage.Pictures.Find(row.Icon);
        GiftName.SetText(row.Name);
        // LevelLimit may be empty, in which case the text gets the default value. The tip is added
        // only for packs with a Num of 1 or less.
        Numn.Text = Utils.Text.GetLanguageText("MissionBox_Item_Mission", row.LevelLimit.FirstOrDefault())
            + (row.Num <= 1 ? " · " + Utils.Text.GetLanguageText("ShopChapterBox_Tip") : "");
        Itemlist.Show(row.Content2);
        Price.ShowMoney(Utils.Game.GetGoodsPrice(row));
        Price.OnClick = () => data.OnClickCost(row);

        // A Discount that reads as 1 and 300 gives 300%, and a price of 4.99 then gets an old
        // price of 14.97. Empty text or any other form gives 0, which clears both.
        var percent = row.Discount.Length > 0 && EntryText.Read(row.Discount, '_') is [1, var worth] ? worth : 0;
        Discount.ShowWithin(percent > 0 ? $"{percent}%" : null);
        Price.SetOldPrice(percent > 0 ? Extension.FormatCurrency(row.Price * percent / 100.0, "USD") : null);
    }
}
