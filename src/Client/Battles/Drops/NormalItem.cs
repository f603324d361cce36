/*
 * Shows an item's picture and, on pickup, hands its whole table row to the battle.
 */
using Gloamfield.Engine.Graphics;
using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Battles.Drops;

/// <summary>Anything else that the player takes home.</summary>
public sealed class NormalItem : DropBase
{
    public Sprite icon = null!;

    /// <summary>
    /// Worked out from the row at each read; it only reports, while ProcessEvent hands the item
    /// over.
    /// </summary>
    public override (int Item, int Count) Harvest => (Battle.CountedAs(table), table.Value);

    protected override void Init()
    {
        if (table.ResImg != "")
            icon.Picture = Stage.Pictures.Find(table.ResImg);
    }

    protected override void ProcessEvent()
    {
        Utils.Sound.PlaySound(AudioIDType.PickItem);
        Battle.Instance.AddItem(table);
    }
}
