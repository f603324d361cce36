using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Battles.Drops;

/// <summary>Draws everything on the ground to the hero.</summary>
public sealed class Magnet : DropBase
{
    protected override void ProcessEvent()
    {
        Utils.Sound.PlaySound(AudioIDType.PickMagnet);
        Battle.Instance.PickMagnet();
    }
}
