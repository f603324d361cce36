/*
 * Holds the event names that callers pass to ChannelLogic, and the kind of gear change that
 * equipment and charm reports quote. Some names go with a record from the other half of this
 * class, others with plain pairs of text or with nothing. The kind is shared state kept on
 * ClientEntry.Run: a caller sets it before a change is reported, and the reporting methods read it
 * without clearing it.
 */
namespace Gloamfield.Client.Platform;

/// <summary>Events of the primary channel: their names, and the records of those that tell more than a few texts.</summary>
public static partial class AnalyticsEvent
{
    /// <summary>
    /// In this list each value repeats its constant's name letter for letter. The value is what
    /// gets reported, so changing it starts a different event. This one is sent without details,
    /// for a new player only.
    /// </summary>
    public const string register = "register";
    public const string first_gameloads = "first_gameloads";
    public const string loginPage_enter = "loginPage_enter";
    public const string login_click = "login_click";
    public const string login_Backstory_Start = "login_Backstory_Start";
    /// <summary>
    /// Goes out at each reported login, with "is_first_login" telling new players from returning
    /// ones.
    /// </summary>
    public const string login = "login";
    public const string login_error = "login_error";
    public const string userLevel_up = "userLevel_up";
    public const string guide_completed = "guide_completed";
    public const string Game_Level_enter = "Game_Level_enter";
    /// <summary>
    /// Sent only in main levels.
    /// </summary>
    public const string Game_expLevel_UP = "Game_expLevel_UP";
    /// <summary>
    /// Takes a full record, AnalyticsGameLevelfinishData, with weapons and pets.
    /// </summary>
    public const string Game_Level_Finish = "Game_Level_Finish";
    public const string page_enter = "page_enter";
    public const string Challenge_level_enter = "Challenge_level_enter";
    /// <summary>
    /// Takes Challenge_level_finishData; the daily modes send pairs of text instead.
    /// </summary>
    public const string Challenge_level_finish = "Challenge_level_finish";
    public const string DailyChallenge_level_enter = "DailyChallenge_level_enter";
    public const string DailyChallenge_level_finish = "DailyChallenge_level_finish";
    public const string DailyActivity_level_enter = "DailyActivity_level_enter";
    public const string DailyActivity_level_finish = "DailyActivity_level_finish";
    public const string talent = "talent";
    /// <summary>
    /// Takes EquipmentData, whose reason comes from equipEventType.
    /// </summary>
    public const string equipment = "equipment";
    /// <summary>
    /// Takes HolyRelicData and shares equipEventType with gear.
    /// </summary>
    public const string holyRelic = "holyRelic";
    /// <summary>
    /// Takes Get_email_rewardData, with gifts and sending time only.
    /// </summary>
    public const string get_email_reward = "get_email_reward";
    public const string In_appPurchases_show = "In_appPurchases_show";
    public const string In_appPurchases_BuyClick = "In_appPurchases_BuyClick";
    public const string In_appPurchases_BuySuccess = "In_appPurchases_BuySuccess";
    public const string In_appPurchases_BuyFailed = "In_appPurchases_BuyFailed";
    public const string GamePpropsPurchases_show = "GamePpropsPurchases_show";
    public const string GamePpropsPurchases_BuyClick = "GamePpropsPurchases_BuyClick";
    public const string GamePpropsPurchases_BuySuccess = "GamePpropsPurchases_BuySuccess";
    public const string GamePpropsPurchases_BuyFailed = "GamePpropsPurchases_BuyFailed";
    /// <summary>
    /// Takes draw_CardData, for single and multiple openings alike.
    /// </summary>
    public const string draw_card = "draw_card";
    public const string resource_change = "resource_change";
    /// <summary>
    /// Takes item_changeData, for gains and costs alike.
    /// </summary>
    public const string item_change = "item_change";
    public const string adReward_show = "adReward_show";
    public const string adReward_click = "adReward_click";
    public const string repetition_work = "repetition_work";
    public const string achievement_unlock = "achievement_unlock";
    public const string Chapterchests = "Chapterchests";
    public const string patrol = "patrol";
    public const string MonthlyPass = "MonthlyPass";
    public const string Seven_dayChallenge = "Seven_dayChallenge";
    public const string goldPig = "goldPig";
    public const string signin = "signin";
    public const string GrowthFunds = "GrowthFunds";
    public const string first_recharge_gift = "first_recharge_gift";
    public const string followUs_click = "followUs_click";
    public const string first_recharge_gift2 = "first_recharge_gift2";
    public const string set_community_click = "set_community_click";
    public const string load_initialize_res = "load_initialize_res";
    public const string load_language = "load_language";
    public const string load_menu = "load_menu";
    public const string load_request_url = "load_request_url";
    public const string load_request_url_result = "load_request_url_result";
    public const string login_click_result = "login_click_result";
    public const string DailyPetIsland_level_enter = "DailyPetIsland_level_enter";
    /// <summary>
    /// Its keys are "PetIsland_id" and "PetIsland_name", where the other daily modes use
    /// "challenge_levelid".
    /// </summary>
    public const string DailyPetIsland_level_finish = "DailyPetIsland_level_finish";
    public const string PetActive = "PetActive";
    /// <summary>
    /// Inside a method with a parameter called pet, this has to be written AnalyticsEvent.pet, or
    /// the parameter hides it.
    /// </summary>
    public const string pet = "pet";
    public const string cdk = "cdk";
    public const string PetSkin = "PetSkin";
    public const string ReturnFight = "ReturnFight";
    public const string ServerBreak = "ServerBreak";
    public const string Fight_illegal = "Fight_illegal";
    public const string RoleSelect = "RoleSelect";
    public const string ServerReconnect = "ServerReconnect";
    public const string Version_illegal = "Version_illegal";
    public const string Version_illegal_result = "Version_illegal_result";
    public const string Ad_cd = "Ad_cd";
    public const string Offerwall_Click = "Offerwall_Click";
    public const string Offerwall_request = "Offerwall_request";
    public const string Offerwall_get = "Offerwall_get";

    /// <summary>What happened to a piece. The names are reported as they stand.</summary>
    public enum EquipUpdateType
    {
        /// <summary>
        /// Has the value 0, so it is also what an unset field of this type holds. Renaming a member
        /// changes the reported text, since the reports format the member by its name.
        /// </summary>
        未定义, // undefined
        获得装备, // obtained
        升级, // levelled up
        合成, // merged
        穿戴装备, // worn
        降级, // level lowered
        降品, // grade lowered
    }

    /// <summary>The kind of the next change of gear or charms.</summary>
    public static EquipUpdateType equipEventType
    {
        // Kept on the running client's state rather than in a static field of this class.
        get => ClientEntry.Run.EquipEventType;
        // Private, so that changes go through SetEquipEventType and ClearEquipEventType.
        private set => ClientEntry.Run.EquipEventType = value;
    }

    /// <summary>
    /// Call it before the change is reported. The kind then holds for each following report of gear
    /// or charms until it is set again or cleared.
    /// </summary>
    public static void SetEquipEventType(EquipUpdateType kind) => equipEventType = kind;

    /// <summary>
    /// Call it once the change has been reported, or a later, unrelated one would carry the old
    /// kind.
    /// </summary>
    public static void ClearEquipEventType() => equipEventType = EquipUpdateType.未定义;
}
