/*
 * Defines the structured payloads of the primary channel's events. GlobalComponent fills a record
 * from game state and passes it on with an event name, and GetJson turns it into text. Member
 * names, their order and their types together form the reported format, so renaming a parameter
 * changes the report. Small records such as WeaponData and ItemData do not derive from the base,
 * because they only appear inside the lists of others.
 */
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Gloamfield.Client.Platform;

// A record is reported as it stands here: its members under their names, in their order.
public static partial class AnalyticsEvent
{
    /// <summary>Leaves every script readable.</summary>
    internal static readonly JsonSerializerOptions Json = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>
    /// Gives the top-level payloads their one way to JSON; derive from it when a record is to be
    /// sent as an event by itself.
    /// </summary>
    public abstract record BaseAnalyticsEventData
    {
        /// <summary>
        /// Passes the runtime type, because serializing as the base type would write only the
        /// base's members, and it has no properties.
        /// </summary>
        public string GetJson() => JsonSerializer.Serialize(this, GetType(), Json);
    }

    // Battles

    public sealed record WeaponData(int level_weapon_id, string level_weapon_name, int level_weapon_star);

    /// <param name="level_Artifact_dict">The evolved weapons.</param>
    public sealed record AnalyticsGameLevelfinishData(
        int level_id, string level_name, bool is_first_enter, bool if_clearance, bool if_initiative_leave, int skill_refresh, int level_exp,
        int level_revive_num, int level_revive_exp, int level_time, int level_double_time, List<WeaponData> level_weapon_dict,
        bool level_pet_type, List<int> level_pet_id, List<WeaponData> level_Artifact_dict) : BaseAnalyticsEventData;

    /// <summary>
    /// Unlike the main level's record, it does not tell whether the player left early, nor anything
    /// of weapons or pets.
    /// </summary>
    public sealed record Challenge_level_finishData(
        int level_id, string level_name, bool is_first_enter, bool if_clearance, int level_time, int level_double_time)
        : BaseAnalyticsEventData;

    // What the player owns

    public sealed record AttributeAddData(int hp, int atk);

    /// <summary>
    /// Carries no quality, so writing it needs no table lookup.
    /// </summary>
    public sealed record CostItemData(int item_id, int item_num);

    /// <summary>
    /// The computed item_ra is serialized along with the two parameters. It is looked up at each
    /// read, and a missing row or another kind of item gives 0.
    /// </summary>
    public sealed record ItemData(int item_id, int item_num)
    {
        /// <summary>Its level of quality.</summary>
        public int item_ra => Utils.Game.GetItemType(item_id) switch
        {
            TableDefine.TableType.Item => Utils.Table.Load<DRItem>(item_id)?.QualityLevel,
            TableDefine.TableType.Equip => Utils.Table.Load<DREquipment>(item_id)?.QualityLevel,
            TableDefine.TableType.Accessory => Utils.Table.Load<DRAccessory>(item_id)?.QualityLevel,
            _ => null,
        } ?? 0;
    }

    /// <summary>
    /// The reason is the name of the current EquipUpdateType, while equip_gian takes
    /// SDKDefine.CurEquipReason; the two must not be swapped.
    /// </summary>
    public sealed record EquipmentData(
        string reason, int equip_id, string equip_name, int equip_level, string equip_gian, int equip_quality,
        List<AttributeAddData> equip_add) : BaseAnalyticsEventData;

    /// <summary>
    /// Mirrors EquipmentData for charms, but has no level.
    /// </summary>
    public sealed record HolyRelicData(
        string reason, int holyRelic_id, string holyRelic_name, string holyRelic_gian, int holyRelic_quality,
        List<AttributeAddData> holyRelic_add) : BaseAnalyticsEventData;

    /// <summary>
    /// change_num keeps its sign: going from 20 to 12 gives "Cost", -8 and a change_after of 12.
    /// </summary>
    public sealed record item_changeData(
        string reason, int item_id, string? item_name, int item_ra, string change_type, int change_num, int change_after)
        : BaseAnalyticsEventData;

    /// <summary>
    /// A pet without a table row still gets reported, with a null name.
    /// </summary>
    public sealed record pet_data(string reason, int pet_id, string? pet_name, int pet_level, int pet_star) : BaseAnalyticsEventData;

    /// <summary>What a letter says is the player's business: only its gifts are told.</summary>
    public sealed record Get_email_rewardData(List<ItemData> item_gain, string send_time) : BaseAnalyticsEventData;

    /// <summary>
    /// Each reward is an entry of its own with a count of 1, and item_use is an empty list when the
    /// reported cost is 0.
    /// </summary>
    public sealed record draw_CardData(
        string reason, string? lottery_id, List<ItemData> items, string open_type, List<CostItemData> item_use) : BaseAnalyticsEventData
    {
        /// <summary>
        /// Not written to the JSON itself; it selects the lottery id and the reported cost.
        /// </summary>
        public enum CardBoxType { Silver, Gold, S, LimitS }
    }

    // Purchases

    public sealed record In_appPurchases_BuyClickData(
        string In_appPurchasesID, string In_appPurchasesName, bool is_first_pay, string currency_type, double pay_amount)
        : BaseAnalyticsEventData;

    /// <summary>
    /// Adds the reason and the order id to what the click tells.
    /// </summary>
    public sealed record In_appPurchases_BuyFailedData(
        string In_appPurchasesID, string In_appPurchasesName, bool is_first_pay, string BuyFailedReason, string order_id,
        string currency_type, double pay_amount) : BaseAnalyticsEventData;

    /// <summary>
    /// The product's id and name may be null here, and are then written as null.
    /// </summary>
    public sealed record In_appPurchases_BuySuccessData(
        string? In_appPurchasesID, string? In_appPurchasesName, bool is_first_pay, string order_id, string currency_type, double pay_amount,
        string googleShopID) : BaseAnalyticsEventData;
}
