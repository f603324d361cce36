/*
 * On pick-up, plays a sound and passes the battle its item row's Value, not the drop's Param.
 */
using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Battles.Drops;

/// <summary>Food.</summary>
public sealed class BottleHp : DropBase
{
    protected override void ProcessEvent()
    {
        Utils.Sound.PlaySound(AudioIDType.RestoreHP);
        Battle.Instance.PickBottleHp(table.Value);
    }
}
