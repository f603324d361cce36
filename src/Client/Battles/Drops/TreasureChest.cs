using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Battles.Drops;

/// <summary>A chest that opens a turntable: for weapons, gold or diamonds.</summary>
public class TreasureChest : DropBase
{
    protected override void Init() => picktype = PickType.Animation;

    protected override void ProcessEvent()
    {
        Utils.Sound.PlaySound(AudioIDType.PickTreasureChest);
        switch ((ItemType)table.Type)
        {
            case ItemType.BoxGold:
                Battle.Instance.PickTurnTableBox(MarqueeType.Gold, dropType);
                break;
            case ItemType.BoxWeapon:
                Battle.Instance.PickTurnTableBox(MarqueeType.Skill, dropType);
                break;
            case ItemType.BoxDiamond:
                Battle.Instance.PickTurnTableBox(MarqueeType.Diamond, dropType);
                break;
            case ItemType.BoxItem:
                Utils.Debugger.LogWarning($"宝箱类型错误 {Object} (no kind of chest)");
                break;
        }
    }
}
