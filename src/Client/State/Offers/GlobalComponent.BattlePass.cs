using Gloamfield.Client.Util;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.State;

// The passes.
public sealed partial class GlobalComponent
{
    private bool IsAnyBattlePassOpen => IsUnlockBattlePass(1) || IsUnlockBattlePass(2) || IsUnlockBattlePass(3);

    public bool IsUnlockBattlePass(int type) => LevelNow >= Utils.Table.LoadAll<DRBattlePass>().FirstOrDefault(row => row.Type == type)?.require;
}
