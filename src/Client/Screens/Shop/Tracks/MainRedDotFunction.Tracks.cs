using Gloamfield.Client.Screens.Shop;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    /// <param name="type">One fund, or less than 1 for any.</param>
    public bool IsFund(int type) => IsAnyDue(FundPrefabItem.All, type);

    /// <param name="type">One pass, or less than 1 for any.</param>
    public bool BattlePassRedDot(int type) => Global.FuncUnLock(Function.BattlePass) && IsAnyDue(BattlePassPrefabItem.All, type);

    private static bool IsAnyDue(IEnumerable<TierStep> steps, int type) =>
        steps.Any(step => (type < 1 || step.table.Type == type) && step.IsDue);
}
