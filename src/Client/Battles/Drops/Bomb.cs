/*
 * On pick-up, plays its sound and has the battle set off the bomb with kill off and light on.
 */
using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Battles.Drops;

/// <summary>Hurts every enemy on the field.</summary>
public sealed class Bomb : DropBase
{
    protected override void ProcessEvent()
    {
        Utils.Sound.PlaySound(AudioIDType.PickBomb);
        Battle.Instance.PickBomb(kill: false, light: true);
    }
}
