using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Shared.Rules;

/// <summary>When the functions of the game open.</summary>
public static class Unlocks
{
    /// <param name="overruled">What the server says in place of the row, if anything.</param>
    public static bool IsOpen(DRFunctionCfg row, in Standing player, FunctionInfo? overruled = null) => overruled is null
        ? row.State && IsMet((OpenFuncCondition)row.ConditionsType, row.ConditionsValue, row.Level, player)
        : overruled.State != 0 && IsMet((OpenFuncCondition)overruled.ConditionType, overruled.ConditionValue, overruled.Level, player);

    /// <param name="level">The level whose waves count.</param>
    public static bool IsMet(OpenFuncCondition condition, int value, int level, in Standing player) => condition switch
    {
        OpenFuncCondition.PassLevel => player.HighestLevel > value,
        OpenFuncCondition.Challenge => player.HighestLevel > value || player.EnteredLevels?.Contains(value) == true,
        OpenFuncCondition.WavesTime => player.Levels.LevelNow > level || player.Wave >= value || player.Levels.LevelTurn >= value,
        OpenFuncCondition.GetEquipment => player.HasEquipment,
        OpenFuncCondition.GetAccessory => player.HasAccessory,
        OpenFuncCondition.Level => player.PlayerLevel >= value,
        _ => false,
    };
}
