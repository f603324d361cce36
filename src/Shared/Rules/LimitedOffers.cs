using System.Globalization;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Shared.Rules;

/// <summary>What the limited offers hold, and how long they can be had.</summary>
public static class LimitedOffers
{
    private const int BeforeFirstPet = 700000;

    public static LimitGiftsType Kind(this DRLimitGift row) => (LimitGiftsType)row.Type;

    /// <summary>It waits where gear, talents or pets are raised, has no end, and can be had anew each day.</summary>
    public static bool IsStanding(this DRLimitGift row) => row.Kind()
        is LimitGiftsType.Material or LimitGiftsType.AdMaterial or LimitGiftsType.Talent
        or LimitGiftsType.PetSkin or LimitGiftsType.PetUpStar;

    /// <summary>It is one of three, of which the player takes one.</summary>
    public static bool IsChoice(this DRLimitGift row) => row.Kind() is LimitGiftsType.Optional or LimitGiftsType.PetOptional;

    /// <summary>Id to count, in the order in which they are shown. A pet may be among them.</summary>
    public static Dictionary<int, int> Contents(this DRLimitGift row) => row.Content
        .Select(static entry => Array.ConvertAll(entry.Split(','), static number => int.Parse(number, CultureInfo.InvariantCulture)))
        .ToDictionary(static pair => pair[0], static pair => pair[1]);

    public static bool IsPet(int id) => id > BeforeFirstPet;

    public static bool HasRunOut(LimitGift gift, long now) => gift.EndTime > 0 && now >= gift.EndTime;

    /// <summary>It can be bought now.</summary>
    public static bool IsLive(LimitGift gift, DRLimitGift row, long now) => !HasRunOut(gift, now) && gift.BuyTimes < row.Purchase_time;
}
