using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Shared.Rules;

/// <summary>The order in which the two tracks of the talent tree are climbed, and what a step costs.</summary>
public static class TalentTree
{
    public static bool IsLearned(DREvolved row, bool isKey, EvolveData progress) => row.Id <= (isKey ? progress.Special : progress.Commons);

    /// <summary>A key talent comes after the one below it, and after the plain talent beside it.</summary>
    public static bool IsNext(DREvolved row, bool isKey, EvolveData progress) => isKey
        ? row.KeyEVO > 0 && row.Id <= progress.Commons && row.KeyEVOCondition == progress.Special
        : row.Id == progress.Commons + 1;

    public static (int Item, int Count) Price(DREvolved row, bool isKey) =>
        isKey ? (row.KeyEVOPoint[0], row.KeyEVOPoint[1]) : (ItemIds.Gold, row.Gold);
}
