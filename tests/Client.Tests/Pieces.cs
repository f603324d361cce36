using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Tests;

/// <summary>Gear and charms for a game without a server: they come as the server's news would. Each goes by its row's id.</summary>
internal static class Pieces
{
    public static void Wear(int id, int slot = 1) => Push(new InventoryEquip { Uid = $"{id}", Cid = id, Lvl = 1, Use = slot });

    public static void TakeOff(int id) => Wear(id, slot: 0);

    public static void Push(params object[] records) =>
        ClientEntry.Global.updateEquip($"{{{string.Join(',', records.Select((record, i) => $"\"{i}\":{record}"))}}}");
}
