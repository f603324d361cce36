/*
 * Checks the purchase counters of the spare shop and the hiding of an entry's countdown.
 */
using Gloamfield.Reserve.Shop;

namespace Gloamfield.Client.Tests.Reserve;

public sealed class SpareShopTests : TrialStage
{
    [Fact]
    public void An_offer_counts_its_purchases_and_a_kept_promise_begins_anew()
    {
        var offer = new ShopModel(new DRShop());

        offer.PurchaseShop(10);
        // Both guarantees stand at 10 here; the small one falls to 0, so one more purchase gives 1
        // and 11.
        offer.RefreshGuaranteeNum(small: true, big: false);
        offer.PurchaseShop(1);

        Assert.Equal((11, 1, 11), (offer.CurPurchaseNum, offer.SmallGuaranteeNum, offer.BigGuaranteeNum));
    }

    [Fact]
    public void An_entry_can_keep_its_countdown_out_of_sight()
    {
        var entry = Make("<UiRect><UiRect><Label /><CountdownCommon /><LimitGiftCountDown /></UiRect></UiRect>");

        // The inner rect is hidden while the entry around it stays active.
        Assert.Equal((true, false), (entry.Active, entry.Children[0].Active));
    }
}
