/*
 * Trades one box for the single thing named in the request. The choice is looked up among the
 * yields of the box's own drop, so the client picks the thing but not its count.
 */
using System.Globalization;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Items;

/// <summary>Opens a box from which the player chooses one thing.</summary>
public sealed class UseItem() : Handler<ReqItemAction, Nothing>(CallNames.RpcUsingItem)
{
    public override Nothing Handle(Player player, ReqItemAction request)
    {
        Refuse.Unless(request is { Action: InventoryAction.ItemUsing, Item.Num: 1 }, err.BadInput);
        var box = player.Tables.Row<DRItem>(request.Item.ItemId);
        var chosen = player.Drops.Yields(box.DropId).Find(thing => thing.type.ToString(CultureInfo.InvariantCulture) == request.Extra);
        // Find gives a default with count 0 when nothing matches Extra, so this refuses an unknown
        // choice, too.
        Refuse.Unless(box.Type == (int)ItemType.OptionalBox && chosen.count > 0, err.BadInput);

        player.Goods.Take(box.Id, 1);
        player.Goods.Grant(chosen.type, chosen.count);
        return Nothing.Here;
    }
}
