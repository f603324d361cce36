/*
 * Scatters its contents at the first hit without counting, and otherwise leaves by a time and
 * distance read from the constants.
 */
namespace Gloamfield.Client.Battles.Drops;

/// <summary>A crate: the first hit breaks it.</summary>
public sealed class TreasureChestBroken : BreakableBox
{
    private float _destoryTime;
    private float _destoryDis;

    protected override void BeHit() => Scatter();

    protected override void Init()
    {
        base.Init();
        Stay(_destoryTime);
    }

    protected override void OnWoken()
    {
        base.OnWoken();
        // Init passes this time to Stay, so it must be read before Init runs.
        _destoryTime = Const.GetTableFloatConst(ConstType.ItemDestoryTime);
        _destoryDis = Const.GetTableFloatConst(ConstType.ItemDestoryDistance);
    }

    protected override void OnLateUpdated(float seconds) => LeaveWhenAlone(_destoryDis, _destoryTime);
}
