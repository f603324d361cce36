/*
 * Holds the contract between client and server as one shared Call object for each operation. The
 * type arguments fix the payloads, which Payload turns into text and back. The compiler fills in
 * the name from the field, and that name follows ServerProtocol.Call in the path, so renaming a
 * field changes what travels and both sides must change together. Calls with OnlyReads can simply
 * be done again; the others rely on the id in ServerProtocol.CallIdHeader to be done only once.
 */
namespace Gloamfield.Shared.Schema.Protocol;

/// <summary>
/// All calls: each is named as its field, and says what the client sends and what the server answers. The client makes one with
/// <c>Ask</c> or <c>Tell</c>; on the server a <c>Handler</c> answers it.
/// </summary>
public abstract class CallNames
{
    // The connection

    public static readonly Call<string, ServerInfo> rpc_server_info = new() { OnlyReads = true };

    // What every part of the game needs

    public static readonly Call<Nothing, FunctionList> RpcGetFunctionList = new() { OnlyReads = true };
    public static readonly Call<ReqItemAction, Nothing> RpcUsingItem = new();
    public static readonly Call<string, UserEnergeInfo> rpc_buy_energe = new();
    /// <summary>
    /// Not marked OnlyReads in spite of its name, so a repeat is held to its call id. With the flag
    /// set, the call would fail whenever it changes something.
    /// </summary>
    public static readonly Call<Nothing, UserEnergeInfo> rpc_get_energe_info = new();

    // Levels, equipment, pets and heroes

    public static readonly Call<int, LevelRevive> RpcLevelStart = new();
    public static readonly Call<ArgLevelSettle, RetLevelSettle> RpcLevelSettle = new();
    /// <summary>
    /// A whole number travels as bare digits: 12 becomes "12". Payload refuses "1,200" or " 12"
    /// with a FormatException but reads "-3", so a range is not part of this contract.
    /// </summary>
    public static readonly Call<int, LevelRevive> RpcLevelRevive = new();
    /// <summary>
    /// A text travels as it is, without JSON quotes, and Payload accepts any content, even an empty
    /// one.
    /// </summary>
    public static readonly Call<string, Nothing> RpcLevelADReward = new();
    public static readonly Call<int, Nothing> RpcLevelDiamondTurntable = new();
    public static readonly Call<Nothing, LevelInfo> RpcLevelInfo = new() { OnlyReads = true };
    public static readonly Call<int, LevelInfo> RpcLevelBox = new();
    public static readonly Call<int, LevelInfo> RpcPatrolGain = new();
    public static readonly Call<ChallengeDoneArgs, BankInfoWrap> RpcChallengeDone = new();
    public static readonly Call<ChallengeGainArgs, ChallengeInfo> RpcChallengeGain = new();
    /// <summary>
    /// Takes the same ArgLevelSettle as RpcLevelSettle but answers with a BankInfoWrap. A call has
    /// just one reply type, so the two cannot be merged.
    /// </summary>
    public static readonly Call<ArgLevelSettle, BankInfoWrap> RpcDayActivityDone = new();
    public static readonly Call<ArgLevelSettle, BankInfoWrap> RpcDayChallengeDone = new();
    public static readonly Call<ChallengeGainArgs, DailyInfo> RpcDayChallengeGain = new();
    /// <summary>
    /// Nothing is written as an empty text, and reading any other text as Nothing throws a
    /// FormatException.
    /// </summary>
    public static readonly Call<Nothing, DailyInfo> RpcDayChallengeGems = new();
    public static readonly Call<Nothing, DailyInfo> RpcDayChallengeInfo = new() { OnlyReads = true };
    public static readonly Call<ReqPetAction, RspPetAction> RpcPetAction = new();
    public static readonly Call<ReqRoleAction, RoleList> RpcRoleAction = new();
    public static readonly Call<WearRequest, Nothing> rpc_use_equip = new();
    /// <summary>
    /// Travels as a JSON object whose keys keep their case, since the web defaults rename
    /// properties but not dictionary keys: an entry "Ab" with 2 becomes {"Ab":2}.
    /// </summary>
    public static readonly Call<Dictionary<string, int>, Nothing> rpc_use_accessory = new();
    /// <summary>
    /// Travels as a JSON array. Payload refuses null and an array with a null in it, but an empty
    /// array passes.
    /// </summary>
    public static readonly Call<string[], InventoryEquip> rpc_up_level_equip = new();
    public static readonly Call<string, InventoryEquip> rpc_down_level_equip = new();
    public static readonly Call<string, InventoryEquip> rpc_down_grade_equip = new();
    public static readonly Call<string[], RetOnekeyMergeEquip> rpc_merge_equip = new();
    public static readonly Call<int, RetOnekeyMergeEquip> rpc_onekey_merge_equip = new();
    public static readonly Call<string[], InventoryEquip> rpc_merge_accessory = new();
    public static readonly Call<Nothing, EvolveData> rpc_get_evolve = new() { OnlyReads = true };
    /// <summary>
    /// The answer carries Commons and Special, from which TalentTree.IsNext finds the next step:
    /// with Commons at 4, the plain row 5 comes next.
    /// </summary>
    public static readonly Call<TalentClaim, EvolveData> rpc_up_evolve = new();

    // Shops, offers, events, tasks and mail

    public static readonly Call<string, Nothing> RpcActiveRedeemCode = new();
    /// <summary>
    /// This call and the three after it share ActivityArgs, so the call's name and reply type tell
    /// them apart, not the type of the request.
    /// </summary>
    public static readonly Call<ActivityArgs, ActivitySingInAward> RpcActivitySignIn = new();
    public static readonly Call<ActivityArgs, ActivityTaskAward> RpcActivityTask = new();
    public static readonly Call<ActivityArgs, ActivityRechargeAward> RpcActivityRecharge = new();
    public static readonly Call<ActivityArgs, ActivityDiamondCostAward> RpcActivityDiamondCost = new();
    public static readonly Call<ClientReward, Nothing> RpcAdvertisementClientReward = new();
    public static readonly Call<ReqAdvertisementTotal, RspAdvertisementTotal> RpcAdvertisementTotal = new();
    public static readonly Call<ReqBattlePass, RspBattlePass> RpcBattlePass = new();
    public static readonly Call<ReqCoiledRecharge, RspCoiledRecharge> RpcCoiledRecharge = new();
    public static readonly Call<Nothing, Dictionary<string, long>> RpcOfferwallChange = new();
    public static readonly Call<int, UserBank> rpc_bank_buy = new();
    public static readonly Call<Nothing, LimitGifts> rpc_create_limit_gift = new();
    public static readonly Call<int, DailyShop> rpc_daily_shop_buy = new();
    public static readonly Call<Nothing, DailyShop> rpc_daily_shop_info = new() { OnlyReads = true };
    /// <summary>
    /// Has the same types as rpc_daily_shop_info but no OnlyReads, so the two are not
    /// interchangeable: this one may change the shop and must not be done twice for one id.
    /// </summary>
    public static readonly Call<Nothing, DailyShop> rpc_daily_shop_refresh = new();
    public static readonly Call<Nothing, UserInfo> rpc_first_purchase_award = new();
    public static readonly Call<int, UserInfo> rpc_recharge_award = new();
    public static readonly Call<GetFrund, UserFrund> rpc_frund_award = new();
    public static readonly Call<int, UserFrund> rpc_frund_buy = new();
    public static readonly Call<int, GiftBags> rpc_gift_bag_buy = new();
    public static readonly Call<int, GiftBags> rpc_top_up_accumulate = new();
    public static readonly Call<int, Nothing> rpc_shop_buy = new();
    public static readonly Call<int, ShopDailyGold> rpc_shop_daily_gold = new();
    public static readonly Call<int, Nothing> rpc_shop_level_buy = new();
    public static readonly Call<ReqNormalGacha, RetNormalGacha> rpc_shop_normal_gacha = new();
    public static readonly Call<ReqSuperGacha, RetSuperGacha> rpc_shop_super_gacha = new();
    /// <summary>
    /// Shares its request type with rpc_shop_super_gacha; the different reply is what calls for a
    /// field of its own.
    /// </summary>
    public static readonly Call<ReqSuperGacha, RetSuperGachaActivity> rpc_super_gacha_activity = new();
    public static readonly Call<Nothing, SignInAward> rpc_sign_in_award = new();
    public static readonly Call<Nothing, SignInAward> rpc_sign_in_seven = new();
    public static readonly Call<int, NoviceSign> rpc_novice_sign_award = new();
    public static readonly Call<int, MonthCards> rpc_month_card_award = new();
    public static readonly Call<Nothing, TaskInfo> rpc_get_task_info = new() { OnlyReads = true };
    public static readonly Call<int, RetGetTask> rpc_get_task_award = new();
    /// <summary>
    /// MedalClaim writes its numbers as texts, so Id 3 with Double 1 travels as
    /// {"id":"3","double":"1"}. Reading takes plain numbers as well.
    /// </summary>
    public static readonly Call<MedalClaim, RetGetTaskMedal> rpc_get_task_medal_award = new();
    public static readonly Call<Nothing, SevenDays> rpc_get_seven_day_info = new() { OnlyReads = true };
    public static readonly Call<int, RetGetTask> rpc_get_seven_day_award = new();
    /// <summary>
    /// Takes a bare number where rpc_get_task_medal_award takes a MedalClaim, so there is no place
    /// here to ask for a doubled reward.
    /// </summary>
    public static readonly Call<int, RetGetTaskMedal> rpc_get_seven_day_medal_award = new();
    public static readonly Call<int, RetMails> rpc_get_mail_info = new() { OnlyReads = true };
    /// <summary>
    /// Unlike rpc_get_mail_info it is not marked OnlyReads, so looking at a mail is allowed to
    /// change what is stored.
    /// </summary>
    public static readonly Call<string, mail> rpc_look_mail = new();
    public static readonly Call<string, mail> rpc_get_mail_award = new();
    public static readonly Call<string, Nothing> rpc_del_mail = new();
    public static readonly Call<OrderRequest, OrderReply> rpc_order = new();
    /// <summary>
    /// Both texts are empty, so a successful answer says only that the call was done.
    /// </summary>
    public static readonly Call<Nothing, Nothing> rpc_offerwall_task = new();
    public static readonly Call<Nothing, EvaluationStateRsp> rpc_up_evaluate = new();
    public static readonly Call<Nothing, EvaluationRewardRsp> rpc_get_evaluate_reward = new();

    // Testers

    public static readonly Call<Dictionary<int, long>, Nothing> rpc_add_equip = new() { ForTesters = true };
    /// <summary>
    /// JSON keys are always texts, so an entry 7 with 500 travels as {"7":500} and is read back
    /// into an int key. The amounts are long and may pass the range of int.
    /// </summary>
    public static readonly Call<Dictionary<int, long>, Nothing> rpc_add_money = new() { ForTesters = true };
    public static readonly Call<Nothing, Nothing> rpc_del_equip = new() { ForTesters = true };
    public static readonly Call<int, Nothing> rpc_gift_show = new() { ForTesters = true };
    public static readonly Call<string, Nothing> rpc_level_cheating = new() { ForTesters = true };
    /// <summary>
    /// ForTesters says nothing about repeating: OnlyReads stays false, so these calls follow the
    /// same rule of call ids as the players' own.
    /// </summary>
    public static readonly Call<Nothing, Nothing> rpc_open_levels = new() { ForTesters = true };
}
