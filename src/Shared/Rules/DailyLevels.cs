using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Shared.Rules;

/// <summary>Which level the daily modes play.</summary>
public static class DailyLevels
{
    /// <summary>The last row of a mode whose day and progress fit, or none.</summary>
    /// <param name="highestLevel">The first main level not yet passed, or the last there is.</param>
    public static DRLevelSpecialTime? Today(IEnumerable<DRLevelSpecialTime> rows, LevelType mode, int highestLevel, int dayOfMonth) =>
        rows.LastOrDefault(row => row.Type == (int)mode && highestLevel >= row.Progress && (row.Time == 0 || row.Time == dayOfMonth));
}
