using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Shared.Rules;

/// <summary>The items that rules know by name, and what the range of an id says of a thing.</summary>
public static class ItemIds
{
    public const int Energy = 201001;
    public const int Experience = 202001;
    public const int Diamonds = 203001;
    public const int Gold = 204001;
    public const int Crystals = 209001;
    public const int PetFood = 209002;
    public const int GoldKey = 210001;
    public const int SilverKey = 210002;
    public const int DiamondKey = 210003;
    public const int ReviveCoin = 211001;
    public const int Offerwall = 227001;

    /// <summary>Gear and charms are owned piece by piece; everything else is only counted.</summary>
    public static bool IsPiece(int id) => id >= (int)TableType.Equip;

    public static bool IsEquipment(int id) => id is >= (int)TableType.Equip and < (int)TableType.Accessory;

    public static bool IsAccessory(int id) => id >= (int)TableType.Accessory;
}
