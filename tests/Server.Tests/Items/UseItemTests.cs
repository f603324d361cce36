namespace Gloamfield.Server.Tests.Items;

public class UseItemTests
{
    private const int ChooseGear = 228001, ChooseDrawing = 228002, Bundle = 213007;

    [Theory]
    [InlineData(ChooseGear, 310204, 1)]
    [InlineData(ChooseDrawing, 213003, 10)]
    public async Task A_box_gives_what_is_chosen_once(int box, int chosen, int count)
    {
        await using var player = await TestPlayer.Start();
        await player.Give(box);

        await player.Call(CallNames.RpcUsingItem, Choice(box, 1, $"{chosen}"));

        Assert.Equal(new() { [chosen] = count }, player.Rewards);
        Assert.Equal((0, count), (await player.Owned(box), await player.Owned(chosen)));
        Assert.Equal(err.CostNotEnough, await player.Try(CallNames.RpcUsingItem, Choice(box, 1, $"{chosen}")));
    }

    [Theory]
    [InlineData(ChooseGear, 1, "310404")]
    [InlineData(ChooseGear, 1, "")]
    [InlineData(ChooseGear, -1, "310204")]
    [InlineData(Bundle, 1, "213003")]
    public async Task Nothing_else_can_be_chosen(int box, int boxes, string chosen)
    {
        await using var player = await TestPlayer.Start();
        await player.Set(box, 1);

        Assert.Equal(err.BadInput, await player.Try(CallNames.RpcUsingItem, Choice(box, boxes, chosen)));
    }

    private static ReqItemAction Choice(int box, int boxes, string chosen) =>
        new() { Action = InventoryAction.ItemUsing, Item = new Item { ItemId = box, Num = boxes }, Extra = chosen };
}
