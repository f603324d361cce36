/*
 * Holds the texts that say why a player's currency, items or gear changed, and the three current
 * reasons that are kept in ClientEntry.Run. SetReason writes one text to all three before an
 * operation, and the code that applies the changes reads them through the properties. The setters
 * are private, so code outside SDKDefine has to go through SetReason and the Clear methods. Those
 * put a reason back to CR_Game, for one kind of change or for all. Nothing is stacked: a new
 * reason replaces the one before it, even if that was not read yet.
 */
namespace Gloamfield.Client.Platform;

// Why the player gains or loses something. An operation names its reason before it calls the server; the changes that the reply
// brings read it. Reports rely on the exact texts, a blank at the end included.
public static partial class SDKDefine
{
    /// <summary>
    /// The neutral reason: every Clear method falls back to this text, so a change that no
    /// operation has named is reported as "InGame".
    /// </summary>
    public const string CR_Game = "InGame";
    /// <summary>
    /// The constant and its text differ here: reports show "RMB", so search them for that and not
    /// for the constant's name.
    /// </summary>
    public const string CR_RMG = "RMB";
    public const string CR_Mail = "Mail";
    public const string CR_FirstRecharge = "FirstRecharge";
    public const string CR_MonthCard = "MonthCard";
    public const string CR_SuperMonthCard = "SuperMonthCard";
    /// <summary>
    /// The blank at the end belongs to the value. Trimming it would make reports count "FreeFund"
    /// as a new reason beside "FreeFund ".
    /// </summary>
    public const string CR_FreeFund = "FreeFund ";
    public const string CR_Fund = "Fund";
    public const string CR_AdvanceFund = "AdvanceFund";
    public const string CR_FreeDailyDiscount = "FreeDailyDiscount";
    public const string CR_DailyDiscount = "DailyDiscount";
    public const string CR_FreeWeekDiscount = "FreeWeekDiscount";
    /// <summary>
    /// Ends in a blank too, unlike CR_FreeWeekDiscount above, so a comparison with "WeekDiscount"
    /// typed by hand fails.
    /// </summary>
    public const string CR_WeekDiscount = "WeekDiscount ";
    public const string CR_FreeMonthDiscount = "FreeMonthDiscount";
    public const string CR_MonthDiscount = "MonthDiscount";
    public const string CR_DailyDiscountTotal = "DailyDiscountTotal";
    public const string CR_GoldPig = "GoldPig";
    public const string CR_SevenDayChallenge = "SevenDayChallenge";
    public const string CR_SevenDayChallengeActive = "SevenDayChallengeActive";
    public const string CR_DayTask = "DayTask";
    public const string CR_WeekTask = "WeekTask";
    public const string CR_AchTask = "AchTask";
    public const string CR_TaskActive = "TaskActive";
    public const string CR_SignIn = "SignIn";
    /// <summary>
    /// Begins with the whole of CR_SignIn, as CR_DailyDiscountTotal does with CR_DailyDiscount.
    /// Compare reasons as whole texts, since a search by prefix would count both under the shorter
    /// one.
    /// </summary>
    public const string CR_SignInTotal = "SignInTotal";
    public const string CR_NewSignIn = "NewSignIn";
    public const string CR_LimitGifts = "LimitGifts";
    public const string CR_Revive = "Revive";
    public const string CR_ChallengeRevive = "ChallengeRevive";
    public const string CR_DayChallengeRevive = "DayChallengeRevive";
    public const string CR_ActivityRevive = "ActivityRevive";
    public const string CR_LevelPass = "LevelPass";
    public const string CR_DailyChallengePass = "DailyChallengePass";
    public const string CR_DailyGoldPass = "DailyGoldPass";
    public const string CR_EnterLevel = "EnterLevel";
    public const string CR_EnterDailyLevel = "EnterDailyLevel";
    public const string CR_BuyDailyChallenge = "BuyDailyChallenge";
    public const string CR_DailyChallengeBox = "DailyChallengeBox";
    public const string CR_ChallengeBox = "ChallengeBox";
    public const string CR_LevelBox = "LevelBox";
    public const string CR_Patrol = "Patrol";
    public const string CR_QuickPatrol = "QuickPatrol";
    public const string CR_DailyChallengeBuyCount = "DailyChallengeBuyCount";
    public const string CR_ShopLevelBox = "ShopLevelBox";
    public const string CR_ShopDaily = "ShopDaily";
    public const string CR_ShopEquipS = "ShopEquipS";
    public const string CR_ShopEquipD = "ShopEquipD";
    public const string CR_ShopEquipHigh = "ShopEquipHigh";
    public const string CR_ShopRecharge = "ShopRecharge";
    public const string CR_ShopBuyCold = "ShopBuyCold";
    public const string CR_Talent = "Talent";
    public const string CR_BuyEnergy = "BuyEnergy";
    public const string CR_EquipLevUp = "EquipLevUp";
    public const string CR_EquipCompose = "EquipCompose";
    public const string CR_EquipDownLv = "EquipDownLv";
    public const string CR_EquipDownQa = "EquipDownQa";
    public const string CR_AccCompose = "AccCompose";
    /// <summary>
    /// Reported as "Evaluate", which is not the spelling of the constant's name; renaming the
    /// constant is harmless, changing the text is not.
    /// </summary>
    public const string CR_Evalution = "Evaluate";
    public const string CR_FirstWeaponEvoGift = "FirstWeaponEvoGift";
    public const string CR_WeaponGift = "WeaponGift";
    /// <summary>
    /// The text is reported letter for letter as it is spelled here, so another spelling would
    /// split the counts of this gift in two.
    /// </summary>
    public const string CR_CustomWeaonGift = "CustomWeaonGift";
    public const string CR_EquLvUpGift = "EquLvUpGift";
    public const string CR_TalentGift = "TalentGift";
    public const string CR_FightFaildGift = "FightFaildGift";
    public const string CR_LimitRecharge = "LimitRecharge";
    public const string CR_LimitSign = "LimitSign";
    public const string CR_LimitTask = "LimitTask";
    public const string CR_LimitDiamondCost = "LimitDiamondCost";
    public const string CR_PetUnLock = "PetUnLock";
    public const string CR_PetLevUp = "PetLevUp";
    /// <summary>
    /// Has the same text as the product kind PetSkinGift but serves as a reason;
    /// ReportedName.OfProduct matches on the other constant, so the two can change independently.
    /// </summary>
    public const string CR_PetSkinGift = "PetSkinGift";
    public const string CR_PetUpStarGift = "PetUpStarGift";
    public const string CR_PetOptionalGift = "PetOptionalGift";
    public const string CR_TryEquipGift = "TryEquipGift";
    public const string CR_AdEquipGift = "AdEquipGift";
    public const string CR_BreakIceWeaponGift = "BreakIceWeaponGift";
    public const string CR_BreakIceKeyGift = "BreakIceKeyGift";
    public const string CR_OverflowPushGift = "OverflowPushGift";
    public const string CR_PetBattleResult = "PetBattleResult";
    public const string CR_CDK = "CDK";
    public const string CR_Turntable = "Turntable";
    public const string CR_FreeBattlePass = "FreeBattlePass";
    public const string CR_T1BattlePass = "T1BattlePass";
    public const string CR_T2BattlePass = "T2BattlePass";
    public const string CR_RoleAction = "RoleAction";
    public const string CR_RoleChange = "RoleChange";
    public const string CR_Offerwall = "Offerwall";
    /// <summary>
    /// This text and the next keep the prefix CR_ inside the value, which the other reasons do not.
    /// </summary>
    public const string CR_CostDiamond = "CR_CostDiamond";
    public const string CR_RechargeThreeDay = "CR_RechargeThreeDay";

    /// <summary>For the next change of a currency.</summary>
    public static string CurResReason { get => ClientEntry.Run.ResReason; private set => ClientEntry.Run.ResReason = value; }

    /// <summary>For the next change of an item.</summary>
    public static string CurItemReason { get => ClientEntry.Run.ItemReason; private set => ClientEntry.Run.ItemReason = value; }

    /// <summary>For changes of gear and charms, until another is named.</summary>
    public static string CurEquipReason { get => ClientEntry.Run.EquipReason; private set => ClientEntry.Run.EquipReason = value; }

    /// <summary>
    /// The assignments run from right to left and pass the same text along, so SetReason(CR_Mail)
    /// leaves "Mail" in all three. Call it before the request, since the reply's changes read
    /// whatever stands there when they are applied.
    /// </summary>
    public static void SetReason(string reason) => CurResReason = CurItemReason = CurEquipReason = reason;

    /// <summary>
    /// Resets the currency reason alone, despite its general name. After SetReason(CR_Mail) and
    /// this call, currency reads "InGame" while items and gear still read "Mail".
    /// </summary>
    public static void ClearReason() => CurResReason = CR_Game;

    /// <summary>
    /// Leaves currency and gear as they are, so an item change can use up its reason while the
    /// others still wait for theirs.
    /// </summary>
    public static void ClearItemReason() => CurItemReason = CR_Game;

    /// <summary>
    /// The gear reason holds over several changes, so it lasts until this call, ClearAllReason or
    /// the next SetReason.
    /// </summary>
    public static void ClearEquipReason() => CurEquipReason = CR_Game;

    /// <summary>
    /// Goes through SetReason, so a further kind of reason added there is reset here as well.
    /// </summary>
    public static void ClearAllReason() => SetReason(CR_Game);
}
