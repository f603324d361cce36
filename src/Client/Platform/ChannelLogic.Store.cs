namespace Gloamfield.Client.Platform;

// The store and its products.
public static partial class ChannelLogic
{
    private const int PetForMoney = 1; // the way to unlock a pet whose amount is a shop row

    /// <summary>When the prices were asked for, in seconds of game time; 0 once they are answered.</summary>
    public static float QueryGoogleProductTime
    {
        get => ClientEntry.Run.QueryGoogleProductTime;
        internal set => ClientEntry.Run.QueryGoogleProductTime = value;
    }

    public static void JumpStore() => sdk?.JumpStore();

    public static void RequestReview() => sdk?.RequestReview();

    /// <summary>Asks the store what every product costs.</summary>
    public static void QueryGoogleProduct()
    {
        if (sdk == null)
            return;
        var ids = Utils.Table.LoadAll<DRShop>().Select(static row => row.GoogleId)
            .Concat(Utils.Table.LoadAll<DRMonth>().Select(static row => row.GoolePayID));
        QueryGoogleProductTime = (float)ClientEntry.Stage!.Clock.GameTime;
        sdk.QueryGoogleProduct(string.Join(',', ids.Where(static id => id.Length > 0)));
    }

    /// <summary>The store's id of an offer; empty when it is not sold for money.</summary>
    public static string GetGoogleIDByTable(GameDataRowBase offer) =>
        offer is DRMonth card ? card.GoolePayID : ShopRowOf(offer)?.GoogleId ?? "";

    /// <summary>The id of the row that prices an offer, and that price; 0 when there is none.</summary>
    public static int GetIDByTable(GameDataRowBase offer, out float price)
    {
        (var id, price) = offer is DRMonth card ? (card.Id, card.Price) : ShopRowOf(offer) is { } row ? (row.Id, row.Price) : default;
        return id;
    }

    private static DRShop? ShopRowOf(GameDataRowBase offer)
    {
        switch (offer)
        {
            case DRShop row: return row;
            case DRLimitGift gift: return Utils.Table.Load<DRShop>(gift.ShopID);
            case DRGiftBag bag: return Utils.Table.Load<DRShop>(bag.Price);
            case DRBank bank: return Utils.Table.Load<DRShop>(bank.ShopID);
            case DRPet pet: return Utils.Table.Load<DRShop>(pet.ActivateExpend.GetValueOrDefault(PetForMoney));
            default:
                Utils.Debugger.LogWarning($"类型错误 {offer} (no kind of offer)");
                return null;
        }
    }
}
