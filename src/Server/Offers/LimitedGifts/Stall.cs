using Gloamfield.Server.Pets;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Offers.LimitedGifts;

/// <summary>
/// The limited offers that a player has before him. Those that help to raise something always stand. The others come once to an
/// account, one group at a time, and last for a while.
/// </summary>
public sealed class Stall(Player player)
{
    private readonly OfferLedger _ledger = player.Get<OfferLedger>();
    private readonly Kennel _kennel = new(player);

    public LimitGifts Offers { get; } = player.Get<LimitGifts>();

    private IEnumerable<DRLimitGift> Rows => player.Tables.All<DRLimitGift>();

    /// <summary>Clears away what is over, and puts out what is due.</summary>
    public void Restock()
    {
        foreach (var gift in Offers.LimitGifts_.Values.ToList())
        {
            if (player.Tables.Find<DRLimitGift>(gift.GiftId) is not { } row || IsOver(gift, row))
                Offers.LimitGifts_.Remove(gift.GiftId);
            else // a clock that was set back makes no offer longer
                gift.EndTime = Math.Min(gift.EndTime, player.Now + row.LastTime);
        }

        var open = Rows.Where(row => IsOpen(row) && IsOfUse(row)).ToList();
        foreach (var row in open.Where(row => row.IsStanding() && Find(row) == null))
            PutOut(row.Group);
        if (Offers.LimitGifts_.Values.All(gift => gift.EndTime == 0) && NextGroup(open) is { } next)
            PutOut(next);
    }

    /// <summary>The offers of a group stand from now on, due or not.</summary>
    public void PutOut(int group)
    {
        var fresh = Rows.Where(row => row.Group == group).Select(row => new LimitGift
        {
            GiftId = row.Id,
            GiftType = row.Type,
            Priority = row.Priority,
            EndTime = row.IsStanding() ? 0 : player.Now + row.LastTime,
        });
        var all = fresh.UnionBy(Offers.LimitGifts_.Values, gift => gift.GiftId).OrderBy(gift => (gift.Priority, gift.GiftId)).ToList();
        Offers.LimitGifts_.Clear();
        all.ForEach(gift => Offers.LimitGifts_[gift.GiftId] = gift);
        _ledger.Made.Add(group);
        _ledger.Due.Remove(group);
    }

    public LimitGift? Find(DRLimitGift row) => Offers.LimitGifts_.GetValueOrDefault(row.Id);

    /// <summary>The player has come far enough for it.</summary>
    public bool IsOpen(DRLimitGift row) => player.Passed >= row.UnlockLevel && player.IsOpen(Function.LimitGift);

    /// <summary>Nobody is offered things for a pet that he lacks, or that has them all.</summary>
    public bool IsOfUse(DRLimitGift row)
    {
        if (row.Kind() == LimitGiftsType.PetOptional)
            return !player.Tables.All<DRPet>().Any(pet => pet.Special && _kennel.Has(pet));
        if (row.Kind() is not (LimitGiftsType.PetSkin or LimitGiftsType.PetUpStar))
            return true;

        var kind = player.Tables.Row<DRPet>(row.EquipType);
        if (!_kennel.Has(kind))
            return false;
        var pet = _kennel.Owned(kind);
        return row.Kind() == LimitGiftsType.PetSkin
            ? row.Contents().All(thing => player.Keepsakes.Spare(thing.Key, thing.Value) == 0)
            : pet.Star < PetGrowth.TopStar;
    }

    /// <summary>Counts a purchase. Of a choice of three, the other two go with it.</summary>
    public void Sell(DRLimitGift row)
    {
        foreach (var gift in Rows.Where(other => other.Group == row.Group).Select(Find).OfType<LimitGift>())
            (gift.BuyTimes, gift.BuyTime) = (gift.BuyTimes + 1, player.Now);
        if (row.Kind() is LimitGiftsType.Fail or LimitGiftsType.Equip)
            Offers.LimitGifts_.Remove(row.Id);
        _ledger.Made.Add(row.Group);
        _ledger.Bought.Add(row.Group);
    }

    private bool IsOver(LimitGift gift, DRLimitGift row) =>
        !IsOfUse(row) || (!row.IsStanding() && !LimitedOffers.IsLive(gift, row, player.Now));

    /// <summary>What a battle has called for comes first, then what nothing calls for.</summary>
    private int? NextGroup(List<DRLimitGift> open)
    {
        var named = player.Tables.All<DRLevel>().SelectMany(level => level.WinGift.Concat(level.LossGift))
            .Concat(player.Tables.All<DREquipment>().Select(gear => gear.WeaponLimitGiftId)).ToHashSet();
        var unnamed = Rows.GroupBy(row => row.Group).Where(group => !group.Any(row => named.Contains(row.Id))).Select(group => group.Key);
        var fresh = open.Where(row => !row.IsStanding()).Select(row => row.Group).Except(_ledger.Made);
        return _ledger.Due.Concat(unnamed).Intersect(fresh).Cast<int?>().FirstOrDefault();
    }
}
