using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The offers that stand for a while.
public sealed partial class GlobalComponent
{
    public LimitGifts LimitGiftInfo { get; private set; } = new();

    /// <summary>The offers that have shown themselves unasked since the game started.</summary>
    public HashSet<int> LimitGiftsId => ClientEntry.Run.LimitGiftsId;

    /// <summary>How often their window has done so.</summary>
    public int OpenLimitGiftTimes { get => ClientEntry.Run.OpenLimitGiftTimes; set => ClientEntry.Run.OpenLimitGiftTimes = value; }

    /// <summary>All that can be bought now, in the server's order.</summary>
    public IEnumerable<LimitedOffer> LiveOffers => Offers.Where(static offer => offer.IsLive);

    /// <summary>Those behind the battle page's entry; the others are offered where they belong.</summary>
    public IEnumerable<LimitedOffer> ListedOffers =>
        LiveOffers.Where(offer => !offer.IsStanding && !(offer.Kind == LimitGiftsType.PetOptional && IsSPet()));

    /// <summary>How many more films bring drawings today.</summary>
    public int MaterialFilmsLeft => Const.GetTableConst(ConstType.MaterialFilm_Limit) - storageData.AdEquipLimitTimes;

    private bool HasLimitGift => ListedOffers.Any();

    /// <summary>One that this build has no row for is left out.</summary>
    private IEnumerable<LimitedOffer> Offers => LimitGiftInfo.LimitGifts_.Values
        .Where(static gift => Utils.Table.Load<DRLimitGift>(gift.GiftId) != null).Select(static gift => new LimitedOffer(gift));

    /// <summary>Has the server make the offers that are due.</summary>
    [InitialRequest(4)]
    public async Task<LimitGifts?> PrcCreateLimitedGift()
    {
        if (await Ask(C_SMsg.rpc_create_limit_gift) is not { } gifts)
            return null;
        LimitGiftInfo = gifts;
        RedDotManage.Instance.UpdateRedHot(RedDotType.LimitGift);
        return gifts;
    }

    /// <param name="callback">Not called when the server has not answered.</param>
    public async Task CreateLimitGift(Action? callback)
    {
        if (await PrcCreateLimitedGift() != null)
            callback?.Invoke();
    }

    /// <summary>The live offers of a kind.</summary>
    /// <param name="require">A part of gear or a pet that they are for; 0 for any.</param>
    public List<LimitGift> GetLimitGift(LimitGiftsType type, int require = 0) =>
        [.. from offer in LiveOffers where offer.Kind == type && (require < 1 || offer.Row.EquipType == require) select offer.Gift];

    /// <summary>Any of the live offers for a special pet of the player's.</summary>
    public LimitGift? GetSPetLimitGift() => Utils.RandomList(
        [.. LiveOffers.Where(offer => OwnedPets.Any(owned => owned.Row.Special && owned.Row.Id == offer.Row.EquipType))])?.Gift;
}
