/*
 * Builds the reports on gear, charms, items, pets, mail and chests, and sends each through
 * SendAnalyticsEvent. The methods take the changed object, look up its table row where needed and
 * fill a record from AnalyticsEvent. The reasons are not parameters for gear, charms and items:
 * they are read from equipEventType and SDKDefine, so the caller has to set them first.
 */
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Platform.AnalyticsEvent;
using static Gloamfield.Client.Platform.AnalyticsEvent.draw_CardData;
using static Gloamfield.Client.Platform.ChannelLogic;

namespace Gloamfield.Client.State;

// Reports what becomes of the things that the player owns.
public sealed partial class GlobalComponent
{
    /// <summary>
    /// Call it after the change, since level, Hp and Atk are read from the piece as it is now.
    /// </summary>
    public void MDEvent_Equipment(EquipModel piece) => SendAnalyticsEvent(equipment, new EquipmentData(
        $"{equipEventType}", piece.Table.Id, piece.Table.Name, piece.Level, SDKDefine.CurEquipReason, piece.Table.QualityLevel,
        [new AttributeAddData(piece.Hp, piece.Atk)]));

    /// <summary>
    /// Works like the report on gear, without a level.
    /// </summary>
    public void MDEvent_holyRelic(AccessoryModel charm) => SendAnalyticsEvent(holyRelic, new HolyRelicData(
        $"{equipEventType}", charm.Table.Id, charm.Table.Name, SDKDefine.CurEquipReason, charm.Table.QualityLevel,
        [new AttributeAddData(charm.Hp, charm.Atk)]));

    /// <param name="item">After the change.</param>
    public void MDEvent_ItemChange(ItemModel item, int previousCount)
    {
        // The row may be missing; then the name is null and the quality 0, but the change is still
        // reported.
        var (row, change) = (Utils.Table.Load<DRItem>(item.TableId), item.Count - previousCount);
        // From 5 to 8 gives "Get" with 3, from 8 to 5 gives "Cost" with -3.
        SendAnalyticsEvent(item_change, new item_changeData(
            SDKDefine.CurItemReason, item.TableId, row?.Name, row?.QualityLevel ?? 0, change > 0 ? "Get" : "Cost", change, item.Count));
        // Comes last, because the record above reads the reason; it keeps the reason from sticking
        // to the next change.
        SDKDefine.ClearItemReason();
    }

    /// <summary>
    /// The parameter hides the event name pet, hence the class in front.
    /// </summary>
    public void MDEvent_Pet(string reason, Pet pet) => SendAnalyticsEvent(
        AnalyticsEvent.pet, new pet_data(reason, pet.PetId, Utils.Table.Load<DRPet>(pet.PetId)?.Name, pet.Level, pet.Star));

    /// <summary>A letter's gifts were claimed.</summary>
    public void MDEvent_Mail(mail letter) => SendAnalyticsEvent(get_email_reward, new Get_email_rewardData(
        [.. letter.Attachs.Select(static gift => new ItemData(int.TryParse(gift.Key, out var id) ? id : 0, gift.Value))],
        Utils.TimeHelp.TimeToUTCFullString(letter.SendTime)));

    /// <summary>A chest was opened.</summary>
    /// <param name="costItemId">The key that opens it.</param>
    public void MDEvent_DrawCard(int count, int costItemId, CardBoxType box, OpenBoxType paidWith, List<int> rewardIds)
    {
        // Gems are reported as the diamond item, other payments as the given key. Ten openings of
        // an S box with gems report 2680 diamonds, and one of a Silver box 80.
        var cost = new CostItemData(paidWith == OpenBoxType.Gem ? Const.DiamondID : costItemId, ReportedDrawCost(count, box, paidWith));
        // Any count but 1 is called "Ten". A cost of 0, such as one Silver box paid with neither
        // gems nor an item, leaves the list of costs empty.
        SendAnalyticsEvent(draw_card, new draw_CardData(
            count == 1 ? "OneOpen" : "Ten", LotteryId(count, box), rewardIds.ConvertAll(static id => new ItemData(id, 1)),
            getOpenBoxType(paidWith), cost.item_num > 0 ? [cost] : []));
    }

    /// <summary>
    /// The count matters only for LimitS; the other boxes have one id for both ways of opening.
    /// </summary>
    private static string? LotteryId(int count, CardBoxType box) => box switch
    {
        CardBoxType.Silver => "NormalBox",
        CardBoxType.Gold => "AdvancedBox",
        CardBoxType.S => "S_Box",
        CardBoxType.LimitS => count == 1 ? "Event_S_Box" : "XianShi_S_Baoxiang",
        _ => null,
    };

    /// <summary>Reports count in these fixed figures, whatever the tables ask.</summary>
    private static int ReportedDrawCost(int count, CardBoxType box, OpenBoxType paidWith) => (count, box, paidWith) switch
    {
        (1, CardBoxType.Gold, _) => 1,
        (1, CardBoxType.Silver, OpenBoxType.Gem) => 80,
        (1, CardBoxType.S or CardBoxType.LimitS, OpenBoxType.Gem) => 300,
        (_, CardBoxType.Silver or CardBoxType.Gold, OpenBoxType.Gem) => count,
        (_, CardBoxType.S or CardBoxType.LimitS, OpenBoxType.Gem) => 2680,
        _ => paidWith == OpenBoxType.Item ? 1 : 0,
    };
}
