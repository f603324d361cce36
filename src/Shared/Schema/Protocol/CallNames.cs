namespace Gloamfield.Shared.Schema.Protocol;

/// <summary>The names of all calls, as the client asks for them and the server answers to them.</summary>
public abstract class CallNames
{
    // The connection

    public const string rpc_server_info = nameof(rpc_server_info);

    // What every part of the game needs

    public const string RpcGetFunctionList = nameof(RpcGetFunctionList);
    public const string RpcUsingItem = nameof(RpcUsingItem);
    public const string rpc_buy_energe = nameof(rpc_buy_energe);
    public const string rpc_get_energe_info = nameof(rpc_get_energe_info);

    // Levels, equipment, pets and heroes

    public const string RpcLevelStart = nameof(RpcLevelStart);
    public const string RpcLevelSettle = nameof(RpcLevelSettle);
    public const string RpcLevelRevive = nameof(RpcLevelRevive);
    public const string RpcLevelADReward = nameof(RpcLevelADReward);
    public const string RpcLevelDiamondTurntable = nameof(RpcLevelDiamondTurntable);
    public const string RpcLevelInfo = nameof(RpcLevelInfo);
    public const string RpcLevelBox = nameof(RpcLevelBox);
    public const string RpcPatrolGain = nameof(RpcPatrolGain);
    public const string RpcChallengeDone = nameof(RpcChallengeDone);
    public const string RpcChallengeGain = nameof(RpcChallengeGain);
    public const string RpcDayActivityDone = nameof(RpcDayActivityDone);
    public const string RpcDayChallengeDone = nameof(RpcDayChallengeDone);
    public const string RpcDayChallengeGain = nameof(RpcDayChallengeGain);
    public const string RpcDayChallengeGems = nameof(RpcDayChallengeGems);
    public const string RpcDayChallengeInfo = nameof(RpcDayChallengeInfo);
    public const string RpcPetAction = nameof(RpcPetAction);
    public const string RpcRoleAction = nameof(RpcRoleAction);
    public const string rpc_use_equip = nameof(rpc_use_equip);
    public const string rpc_use_accessory = nameof(rpc_use_accessory);
    public const string rpc_up_level_equip = nameof(rpc_up_level_equip);
    public const string rpc_down_level_equip = nameof(rpc_down_level_equip);
    public const string rpc_down_grade_equip = nameof(rpc_down_grade_equip);
    public const string rpc_merge_equip = nameof(rpc_merge_equip);
    public const string rpc_onekey_merge_equip = nameof(rpc_onekey_merge_equip);
    public const string rpc_merge_accessory = nameof(rpc_merge_accessory);
    public const string rpc_get_evolve = nameof(rpc_get_evolve);
    public const string rpc_up_evolve = nameof(rpc_up_evolve);

    // Shops, offers, events, tasks and mail

    public const string RpcActiveRedeemCode = nameof(RpcActiveRedeemCode);
    public const string RpcActivitySignIn = nameof(RpcActivitySignIn);
    public const string RpcActivityTask = nameof(RpcActivityTask);
    public const string RpcActivityRecharge = nameof(RpcActivityRecharge);
    public const string RpcActivityDiamondCost = nameof(RpcActivityDiamondCost);
    public const string RpcAdvertisementClientReward = nameof(RpcAdvertisementClientReward);
    public const string RpcAdvertisementTotal = nameof(RpcAdvertisementTotal);
    public const string RpcBattlePass = nameof(RpcBattlePass);
    public const string RpcCoiledRecharge = nameof(RpcCoiledRecharge);
    public const string RpcOfferwallChange = nameof(RpcOfferwallChange);
    public const string rpc_bank_buy = nameof(rpc_bank_buy);
    public const string rpc_create_limit_gift = nameof(rpc_create_limit_gift);
    public const string rpc_daily_shop_buy = nameof(rpc_daily_shop_buy);
    public const string rpc_daily_shop_info = nameof(rpc_daily_shop_info);
    public const string rpc_daily_shop_refresh = nameof(rpc_daily_shop_refresh);
    public const string rpc_first_purchase_award = nameof(rpc_first_purchase_award);
    public const string rpc_recharge_award = nameof(rpc_recharge_award);
    public const string rpc_frund_award = nameof(rpc_frund_award);
    public const string rpc_frund_buy = nameof(rpc_frund_buy);
    public const string rpc_gift_bag_buy = nameof(rpc_gift_bag_buy);
    public const string rpc_top_up_accumulate = nameof(rpc_top_up_accumulate);
    public const string rpc_shop_buy = nameof(rpc_shop_buy);
    public const string rpc_shop_daily_gold = nameof(rpc_shop_daily_gold);
    public const string rpc_shop_level_buy = nameof(rpc_shop_level_buy);
    public const string rpc_shop_normal_gacha = nameof(rpc_shop_normal_gacha);
    public const string rpc_shop_super_gacha = nameof(rpc_shop_super_gacha);
    public const string rpc_super_gacha_activity = nameof(rpc_super_gacha_activity);
    public const string rpc_sign_in_award = nameof(rpc_sign_in_award);
    public const string rpc_sign_in_seven = nameof(rpc_sign_in_seven);
    public const string rpc_novice_sign_award = nameof(rpc_novice_sign_award);
    public const string rpc_month_card_award = nameof(rpc_month_card_award);
    public const string rpc_get_task_info = nameof(rpc_get_task_info);
    public const string rpc_get_task_award = nameof(rpc_get_task_award);
    public const string rpc_get_task_medal_award = nameof(rpc_get_task_medal_award);
    public const string rpc_get_seven_day_info = nameof(rpc_get_seven_day_info);
    public const string rpc_get_seven_day_award = nameof(rpc_get_seven_day_award);
    public const string rpc_get_seven_day_medal_award = nameof(rpc_get_seven_day_medal_award);
    public const string rpc_get_mail_info = nameof(rpc_get_mail_info);
    public const string rpc_look_mail = nameof(rpc_look_mail);
    public const string rpc_get_mail_award = nameof(rpc_get_mail_award);
    public const string rpc_del_mail = nameof(rpc_del_mail);
    public const string rpc_order = nameof(rpc_order);
    public const string rpc_offerwall_task = nameof(rpc_offerwall_task);
    public const string rpc_up_evaluate = nameof(rpc_up_evaluate);
    public const string rpc_get_evaluate_reward = nameof(rpc_get_evaluate_reward);

    // Testers

    public const string rpc_add_equip = nameof(rpc_add_equip);
    public const string rpc_add_money = nameof(rpc_add_money);
    public const string rpc_del_equip = nameof(rpc_del_equip);
    public const string rpc_gift_show = nameof(rpc_gift_show);
    public const string rpc_level_cheating = nameof(rpc_level_cheating);
    public const string rpc_open_levels = nameof(rpc_open_levels);
}
