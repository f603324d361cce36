/*
 * Gives fixed texts to the purposes of films, the kinds of products and the points of progress, so
 * that callers and reports agree on them. A film's purpose is the sort of text that ISDK.PlayVideo
 * takes. The product kinds are matched by ReportedName.OfProduct, which swaps them for the names
 * that report readers know. As constants they can stand as patterns in such a switch, and they
 * must stay distinct there.
 */
namespace Gloamfield.Client.Platform;

/// <summary>The names under which films, products and the reasons for gains and losses are reported.</summary>
public static partial class SDKDefine
{
    // What a film is watched for

    public const string AdType_Energy = "AdType_Energy";
    public const string AdType_QuickPatrol = "AdType_QuickPatrol";
    public const string AdType_ShopFreeDiamand = "AdType_ShopFreeDiamand";
    public const string AdType_ShopFreeGold = "AdType_ShopFreeGold";
    public const string AdType_ShopFreeNormalBox = "AdType_ShopFreeNormalBox";
    public const string AdType_ShopFreeAdvancedBox = "AdType_ShopFreeAdvancedBox";
    public const string AdType_Resurrection = "AdType_Resurrection";
    public const string AdType_DayGift = "AdType_DayGift";
    public const string AdType_WeekGift = "AdType_WeekGift";
    public const string AdType_MonthGift = "AdType_MonthGift";
    public const string AdType_AchievementLevel = "AdType_AchievementLevel";
    public const string AdType_DailyShopRefresh = "AdType_DailyShopRefresh";
    /// <summary>
    /// Starts with "ADType", with a capital D, in both name and text; a case-sensitive search for
    /// the prefix "AdType_" passes it over.
    /// </summary>
    public const string ADType_GetAllSkill = "ADType_GetAllSkill";
    public const string AdType_TryPet = "AdType_TryPet";
    public const string AdType_LevelBoxDouble = "AdType_LevelBoxDouble";
    public const string AdType_LevelDoubleResult = "AdType_LevelDoubleResult";
    public const string AdType_EquipMat = "AdType_EquipMat";
    public const string AdType_SkillRefresh = "AdType_SkillRefresh";
    public const string AdType_SkillTurntable = "AdType_SkillTurntable";
    public const string AdType_ThreeTurntable = "AdType_ThreeTurntable";
    public const string AdType_TryOtherWeapon = "AdType_TryOtherWeapon";
    public const string AdType_OpenFire = "AdType_OpenFire";
    public const string AdType_DeadTryWeapon = "AdType_DeadTryWeapon";
    public const string AdType_UnlockTalent = "AdType_UnlockTalent";
    public const string AdType_ChallengeBoxDouble = "AdType_ChallengeBoxDouble";

    // Kinds of products

    public const string PetSkinGift = "PetSkinGift";
    /// <summary>
    /// Each product kind has an arm in ReportedName.OfProduct. A new kind without one is reported
    /// under its raw text, just like a shop row's name.
    /// </summary>
    public const string LimitGift = "LimitGift";
    public const string GoldPig = "GoldPig";
    public const string CustomGift = "CustomGift";
    /// <summary>
    /// OfProduct turns this into ReportedName.Baskets, so reports show that name and not
    /// "DailyGift".
    /// </summary>
    public const string DailyGift = "DailyGift";
    public const string UnLockPet = "UnLockPet";
    public const string MonthCard = "MonthCard";

    /// <summary>Points of a player's progress.</summary>
    public static class RecordPoint
    {
        /// <summary>
        /// Nested, so callers write SDKDefine.RecordPoint.GuideStep and these names cannot clash
        /// with the constants of the outer class.
        /// </summary>
        public const string GuideStep = "GuideStep";
        public const string LevelChallenge = "LevelChallenge";
        public const string PlayerLv = "PlayerLv";
    }
}
