namespace Gloamfield.Client.Screens.Events;

/// <summary>A sum of money that orders have to add up to, in the festival or in a lucky round.</summary>
/// <param name="whyNot">A key, while no order would count towards it.</param>
public sealed class ActivityAcmuRechargePrefab(Goal sum, Action<Goal> clicked, string? whyNot = null) : ActivityGoalModel(sum, clicked)
{
    private const int Cents = 100;

    protected override void Show(GoalRow row)
    {
        var text = Utils.Text.GetLanguageText("Recharge_Money", Utils.FormatNumber(Goal.Need));
        row.Show(text, (long)(Goal.Done * Cents), (long)(Goal.Need * Cents), Goal.Reward, Goal.State());
        row.progress.Text = Goal.IsReached
            ? "$" + Utils.FormatNumber(Goal.Need)
            : Utils.Text.GetLanguageText("TopUp_Need", Utils.FormatNumber(Goal.Need - Goal.Done));
        if (!Goal.IsReached && whyNot != null)
            row.claim.ShowWord(Utils.Text.GetLanguageText(whyNot));
    }
}
