using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Shop.Chests;

/// <summary>In the second week of each round the Festival Chest stands in the shop. What it owes is kept for the next time.</summary>
public sealed class ChestFestival : State<SuperGachaActivityList>
{
    private const int FirstDay = Calendar.DaysOfRound / 2;
    private const float FirstTenShare = 0.75f;

    public static DRShop RowIn(GameTables tables) => tables.All<DRShop>().Last(row => row.Type == (int)StoreType.TimelessSupplyBox);

    protected override void NewDay(Player player, SuperGachaActivityList festivals, Turn turn)
    {
        var id = RowIn(player.Tables).Id;
        festivals.List.TryAdd(id, new SuperGachaActivity { ShopId = id });
        var festival = festivals.List[id];
        (festival.ResetTime, festival.DailyCount) = (player.Now, 0);

        var end = player.Calendar.DayOfRound >= FirstDay ? player.Calendar.RoundEnd : 0;
        if (end == festival.EndTime)
            return;
        (festival.EndTime, festival.FirstTenBox) = (end, true);
        festival.FirstPrice = (int)(player.Tables.Constant(consts.TenBoxDiscountedPrice) * FirstTenShare);
        player.Push(GameNoticeCode.SuperGachaActivityUpdate, festivals);
    }
}
