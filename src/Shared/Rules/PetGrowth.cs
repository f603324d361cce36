using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Shared.Rules;

/// <summary>How pets are won and raised. One without a star is not the player's yet.</summary>
public static class PetGrowth
{
    public const int TopStar = 6;

    // What a request to unlock pays with
    public const int WithFragments = 1;
    public const int WithDiamonds = 2;

    private const int SoldForMoney = 1; // among a pet's ways to be bought

    /// <summary>The id of its <see cref="DRPetStarAttr"/>; a pet that is not unlocked counts as one of a single star.</summary>
    public static int StarRowId(DRPet row, Pet? pet) => row.AttrId + Math.Max(1, pet?.Star ?? 0) - 1;

    /// <summary>The id of the <see cref="DRPetGuise"/> that it is seen in.</summary>
    public static int Skin(DRPet row, Pet? pet) => pet is { WearSkin: > 0 } ? pet.WearSkin : row.GuiseId[0];

    /// <summary>The id of the <see cref="DRShop"/> row that sells it for money, if one does.</summary>
    public static int? ShopRowId(DRPet row) => row.ActivateExpend.TryGetValue(SoldForMoney, out var id) ? id : null;

    public static int? DiamondPrice(DRPet row) =>
        row.ActivateExpend.Where(static way => way.Key != SoldForMoney).Select(static way => (int?)way.Value).FirstOrDefault();

    public static Dictionary<int, int> LevelPrice(DRPetUpgrade step) => new() { [ItemIds.Gold] = step.Gold, [ItemIds.PetFood] = step.Food };
}
