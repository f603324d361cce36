using Gloamfield.Client.Util;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.State;

// The offers that stand for a while.
public sealed partial class GlobalComponent
{
    public LimitGifts LimitGiftInfo { get; private set; } = new();

    private bool HasLimitGift => LimitGiftInfo.LimitGifts_.Values.Any(IsListed);

    /// <summary>Whether the battle page's entry lists it; the others are offered where they belong.</summary>
    private bool IsListed(LimitGift gift) => gift.GiftType switch
    {
        2 or 3 or 6 or 7 or 10 => false,
        9 when IsSPet() => false,
        4 or 8 => Utils.TimeHelp.CurTime < gift.EndTime,
        _ => gift.BuyTimes < Utils.Table.Load<DRLimitGift>(gift.GiftId)?.Purchase_time && (gift.EndTime <= 0 || Utils.TimeHelp.CurTime < gift.EndTime),
    };
}
