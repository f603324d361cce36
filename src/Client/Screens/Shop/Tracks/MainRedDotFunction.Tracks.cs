using Gloamfield.Client.Screens.Shop;

namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    /// <param name="type">One fund, or less than 1 for any.</param>
    public bool IsFund(int type) => StepsOf<DRFund>(type).Any(GetFundResult);

    /// <summary>The step is reached, and a tier that the player owns has not paid.</summary>
    public bool GetFundResult(DRFund step) => new FundPrefabItem(step).IsDue;

    /// <param name="type">One pass, or less than 1 for any.</param>
    public bool BattlePassRedDot(int type) =>
        Global.FuncUnLock(Function.BattlePass) && StepsOf<DRBattlePass>(type).Any(IsReveiveBattlePass);

    /// <inheritdoc cref="GetFundResult"/>
    public bool IsReveiveBattlePass(DRBattlePass step) => new BattlePassPrefabItem(step).IsDue;

    /// <summary>Enough films were watched for a reward or a privilege that has not been taken.</summary>
    public bool AdCumulativeRedDot() => Utils.Table.LoadAll<DRAdCumulative>().Any(Global.AdTotalInfo.IsDue);

    private static IEnumerable<T> StepsOf<T>(int type) where T : GameDataRowBase, ITieredStep, new() =>
        Utils.Table.LoadAll<T>().Where(step => type < 1 || step.Type == type);
}
