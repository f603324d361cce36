/*
 * Applies one action to a Kennel built over the player's stored pets and answers with the whole
 * list; PetGet returns before a pet row is looked up. Extra is the payment kind for an unlock and
 * the skin id for the skin actions. A refusal throws, and since nothing is then saved, a
 * half-taken price is not lost.
 */
namespace Gloamfield.Server.Pets;

/// <summary>Everything a player does with pets. Each action answers with all of them.</summary>
public sealed class PetAction() : Handler<ReqPetAction, RspPetAction>(CallNames.RpcPetAction)
{
    public override RspPetAction Handle(Player player, ReqPetAction request)
    {
        var kennel = new Kennel(player);
        if (request.Action == InventoryAction.PetGet)
            return kennel.All;

        var row = player.Tables.Row<DRPet>(request.PetId);
        switch (request.Action)
        {
            case InventoryAction.PetActive:
                Refuse.If(kennel.Has(row), err.AlreadyRecieved);
                PayForUnlock(player, row, request.Extra);
                kennel.Welcome(row);
                break;
            case InventoryAction.PetUpgrade:
                RaiseLevel(player, row, kennel.Owned(row));
                break;
            case InventoryAction.PetEvolution:
                RaiseStar(player, row, kennel.Owned(row));
                break;
            case InventoryAction.PetBattle:
                kennel.SendOut(row);
                break;
            case InventoryAction.PetRest:
                kennel.Owned(row).Battle = false;
                break;
            case InventoryAction.PetSkinActive:
                UnlockSkin(player, row, kennel.Owned(row), request.Extra);
                break;
            case InventoryAction.PetSkinWear:
                WearSkin(kennel.Owned(row), request.Extra);
                break;
            default:
                throw new CallRefused(err.BadInput);
        }

        return kennel.All;
    }

    private static void PayForUnlock(Player player, DRPet row, int payment)
    {
        // A payment kind counts only if the pet's row offers it: an empty ActivateItem list, which
        // Take would accept as free, and a null diamond price both end in BadInput.
        if (payment == PetGrowth.WithFragments && row.ActivateItem.Count > 0)
            player.Goods.Take(row.ActivateItem);
        else if (payment == PetGrowth.WithDiamonds && PetGrowth.DiamondPrice(row) is { } diamonds)
            player.Goods.Take(ItemIds.Diamonds, diamonds);
        else
            throw new CallRefused(err.BadInput);
    }

    private static void RaiseLevel(Player player, DRPet row, Pet pet)
    {
        // The cap comes from the pet's present star, the price from its present level: with MaxLv
        // 10, level 9 pays row 9 and becomes 10, where the next try is refused.
        Refuse.If(pet.Level >= player.Tables.Row<DRPetStarAttr>(PetGrowth.StarRowId(row, pet)).MaxLv, err.TimesMaxLimit);
        player.Goods.Take(PetGrowth.LevelPrice(player.Tables.Row<DRPetUpgrade>(pet.Level)));
        pet.Level++;
    }

    private static void RaiseStar(Player player, DRPet row, Pet pet)
    {
        Refuse.If(pet.Star >= PetGrowth.TopStar, err.TimesMaxLimit);
        // Read before the star rises, so going from 1 to 2 pays by the row for star 1.
        player.Goods.Take(player.Tables.Row<DRPetStarAttr>(PetGrowth.StarRowId(row, pet)).FragmentNum);
        pet.Star++;
    }

    private static void UnlockSkin(Player player, DRPet row, Pet pet, int skin)
    {
        // Welcome has already listed the first of these skins, so asking to unlock that one is
        // refused below.
        Refuse.Unless(row.GuiseId.Contains(skin), err.BadInput);
        Refuse.If(pet.SkinList.Contains(skin), err.AlreadyRecieved);
        player.Goods.Take(player.Tables.Row<DRPetGuise>(skin).ActivateItem);
        pet.SkinList.Add(skin);
    }

    private static void WearSkin(Pet pet, int skin)
    {
        Refuse.Unless(pet.SkinList.Contains(skin), err.NotAllowed);
        pet.WearSkin = skin;
    }
}
