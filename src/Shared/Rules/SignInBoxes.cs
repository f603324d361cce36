using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Shared.Rules;

/// <summary>The boxes for days signed in: one every second day, claimed in order. After the table's last they start over.</summary>
public static class SignInBoxes
{
    public const int DaysApart = 2;

    /// <summary>The row of the first box that has not been claimed.</summary>
    public static DRSignInCumulative Next(SignInAward record, IEnumerable<DRSignInCumulative> rows) =>
        rows.First(row => !GoalOf(row, record, rows).IsClaimed);

    /// <summary>A row's box in the lap that the player is in.</summary>
    public static Goal GoalOf(DRSignInCumulative row, SignInAward record, IEnumerable<DRSignInCumulative> rows)
    {
        var lap = rows.Last().Require;
        var need = record.AwardDay / lap * lap + row.Require;
        return new Goal(row.Id, record.CountDay, need, record.AwardDay >= need, row.Reward);
    }
}
