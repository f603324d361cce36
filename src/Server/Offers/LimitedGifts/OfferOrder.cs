/*
 * Delivers a limited gift in three stages: the checks, Stall.Sell, which counts the purchase, and
 * the grant of the contents. An offer on the stall is checked for its purchase count and its time.
 * One that is not there needs an open row and an unsettled run.
 */
using Gloamfield.Server.Levels;
using Gloamfield.Server.Pets;
using Gloamfield.Server.Shop;

namespace Gloamfield.Server.Offers.LimitedGifts;

/// <summary>A limited offer that stands. That of a weapon on trial can also be had in the middle of a battle, before it does.</summary>
public sealed class OfferOrder : IOrder
{
    public OrderType Type => OrderType.LimitedGift;

    public Sale Deliver(Player player, int id)
    {
        var row = player.Tables.Row<DRLimitGift>(id);
        var stall = new Stall(player);
        Refuse.If(row.ShopID == 0, err.IllegalShop);
        if (stall.Find(row) is { } gift)
        {
            Refuse.If(gift.BuyTimes >= row.Purchase_time, err.AlreadyBought);
            // Running out does not matter while IsOnTrial holds.
            Refuse.If(LimitedOffers.HasRunOut(gift, player.Now) && !IsOnTrial(player, row), err.OutDate);
        }
        else
        {
            // Sell takes gifts of the kinds Fail and Equip off the stall, so the ledger has to
            // remember that their group was bought.
            Refuse.If(player.Get<OfferLedger>().Bought.Contains(row.Group), err.AlreadyBought);
            Refuse.Unless(stall.IsOpen(row) && IsOnTrial(player, row), err.IllegalShop);
        }

        stall.Sell(row);
        foreach (var (thing, count) in row.Contents())
        {
            // The contents mix pets and goods under one kind of id; a pet has to go through
            // GivePet to join the kennel.
            if (LimitedOffers.IsPet(thing))
                GivePet(player, player.Tables.Row<DRPet>(thing));
            else
                player.Goods.Grant(thing, count);
        }

        return new Sale(player.Tables.Row<DRShop>(row.ShopID).Price, stall.Offers);
    }

    /// <summary>
    /// Holds while a run that has a seed is not settled and some gear names this row as its weapon
    /// gift.
    /// </summary>
    private static bool IsOnTrial(Player player, DRLimitGift row) =>
        player.Get<Run>() is { Seed.Length: > 0, Settled: false }
            && player.Tables.All<DREquipment>().Any(gear => gear.WeaponLimitGiftId == row.Id);

    /// <summary>One that he has already comes as its fragments.</summary>
    private static void GivePet(Player player, DRPet pet)
    {
        var kennel = new Kennel(player);
        if (kennel.Has(pet))
        {
            player.Goods.Grant(pet.ActivateItem);
            return;
        }

        kennel.Welcome(pet);
        player.Push(GameNoticeCode.PetUpdate, kennel.All);
    }
}
