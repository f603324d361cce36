namespace Gloamfield.Client.Ui;

/// <summary>Something to do for a reward: what, how far the player has come, what it brings, and the button.</summary>
public sealed class GoalRow : UiPart
{
    private const float Sliver = 0.04f; // a start is always seen

    public Image card = null!;
    public Label desc = null!;
    public Bar bar = null!;
    public Label progress = null!;
    public RewardStrip rewards = null!;
    public ClaimButton claim = null!;

    /// <summary>The medals that it brings.</summary>
    public Label points = null!;

    /// <param name="goal">0 for a row without a bar.</param>
    /// <param name="medals">0 for none.</param>
    public void Show(string text, long value, long goal, IEnumerable<KeyValuePair<int, int>> reward, RewardState state, int medals = 0)
    {
        value = state == RewardState.ToCome ? Math.Min(value, goal) : goal;
        card.Picture = Stage.Pictures.Find(state == RewardState.Due ? "ui/card-lit" : "ui/card");
        desc.Text = text;
        desc.Alpha = state == RewardState.Claimed ? 0.55f : 1;
        bar.Object.Active = goal > 0;
        bar.Amount = value > 0 ? MathF.Max(Sliver, (float)value / goal) : 0;
        progress.Text = $"{Utils.FormatCount(value)}/{Utils.FormatCount(goal)}";
        points.ShowWithin(medals > 0 ? $"{medals}" : null);
        rewards.Show(ClientEntry.Global.Keepsakes.Exchange(reward, isClaimed: state == RewardState.Claimed));
        rewards.Object.Active = rewards.Count > 0;
        claim.Show(state);
    }
}
