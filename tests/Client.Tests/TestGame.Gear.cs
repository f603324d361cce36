namespace Gloamfield.Client.Tests;

internal sealed partial class TestGame
{
    /// <summary>Gives gear or a charm and has the server put it on, for journeys that are about something else.</summary>
    /// <param name="slot">For a charm.</param>
    public void Wear(int id, int slot = 1)
    {
        Give(id);
        var call = ItemIds.IsAccessory(id)
            ? Global.RpcUseAccessory(new() { [Global.AccessoryList[^1].uid] = slot })
            : Global.RpcUseEquip(Global.EquipList[^1].uid, "");
        Assert.True(Wait(call), $"{id} was not put on. {Situation()}");
    }
}
