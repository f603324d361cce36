using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Battles.Drops;

/// <summary>
/// A chest that opens a turntable: for weapons, gold or diamonds. One that is still closed when the battle is won brings its treasure by
/// itself.
/// </summary>
public class TreasureChest : DropBase
{
    private (int Item, int Count)? _treasure;

    /// <summary>Drawn once, when the battle is won: what is reported is what comes.</summary>
    public override (int Item, int Count) Harvest =>
        Battle.Instance.IsVictory && Kind is { } kind ? _treasure ??= Battle.Instance.TreasureIn(kind) : default;

    private MarqueeType? Kind => (ItemType)table.Type switch
    {
        ItemType.BoxGold => MarqueeType.Gold,
        ItemType.BoxWeapon => MarqueeType.Skill,
        ItemType.BoxDiamond => MarqueeType.Diamond,
        _ => null,
    };

    protected override void Init() => (picktype, _treasure) = (PickType.Animation, null);

    protected override void ProcessEvent()
    {
        Utils.Sound.PlaySound(AudioIDType.PickTreasureChest);
        if (Battle.Instance.IsVictory)
            Battle.Instance.TakeHome(Harvest);
        else if (Kind is { } kind)
            Battle.Instance.PickTurnTableBox(kind, dropType);
        else
            Utils.Debugger.LogWarning($"宝箱类型错误 {Object} (no kind of chest)");
    }
}
