namespace Gloamfield.Client.Screens.Events;

/// <summary>Shows a player who came by an invitation what an invitation is worth, once. It hands over nothing.</summary>
public sealed class UIActivityReward : UIDisplay<Utils.UIParameter.UIActivityReward>
{
    public Label titleLabel = null!;
    public RewardStrip rewards = null!;

    protected override void OnInitDisplay()
    {
        StandaloneGame.recommendReward = false;
        if (Utils.Table.Load<DRActivityReward>(DisplayData.tableID) is not { } row)
            return;
        titleLabel.SetText(row.Tittle);
        rewards.Show(row.Content);
    }
}
