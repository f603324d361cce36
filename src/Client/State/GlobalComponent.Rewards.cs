using Gloamfield.Client.Util;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.State;

public sealed partial class GlobalComponent
{
    /// <summary>The player's currencies may have changed: whoever shows them looks again.</summary>
    public static event Action? _WalletUpdate;

    /// <summary>Item id to count of what the server has last given, until it is shown.</summary>
    public Dictionary<int, int> cacheNewItem { get; } = [];

    public TaskInfo TaskInfo { get; } = new();

    /// <summary>What month cards and the like add, mostly in percent.</summary>
    public float GetPrivilege(TableDefine.PrivilegeType type) => 0;

    /// <summary>Rewards have arrived at their counters.</summary>
    public void RefreshWalle() => _WalletUpdate?.Invoke();

    /// <summary>The gold of some hours on patrol, as far as the player has come.</summary>
    public int PatrolGold(int hours = 1)
    {
        var hourly = (float)(Utils.Table.Load<DRPatrol>(Math.Max(LastPassLevelID - 1, 1))?.Display1 ?? 0);
        return (int)((hourly + hourly * GetPrivilege(TableDefine.PrivilegeType.PatrolIncome) * 0.01f) * hours);
    }
}
