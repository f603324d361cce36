using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Ui;

/// <summary>A few rewards side by side; more than its columns go on in the next line.</summary>
public sealed class RewardStrip : UiPart
{
    private const float PopInterval = 0.05f;
    private const int PictureQuality = 4; // purple

    public Template cell = null!;

    private readonly Copies<ItemCommonPrefab> _cells = new();

    /// <summary>The cells pop up one by one, after the panel that they lie on.</summary>
    public bool Pops { get; set; }

    public int Count => _cells.Count;

    public ItemCommonPrefab this[int index] => _cells[index];

    public void Show(IEnumerable<DropInfo> rewards) =>
        Show(rewards.Select(static reward => KeyValuePair.Create(reward.type, reward.count)));

    /// <summary>One reward that is no item.</summary>
    public void ShowPicture(string picture, RewardState state, Action clicked) => _cells.Show(cell, Object, [picture], (icon, name, _) =>
    {
        icon.ShowPicture(name, PictureQuality);
        icon.IsReceive(state == RewardState.Due, state == RewardState.Claimed);
        icon.OnClick = clicked;
    });

    /// <param name="rewards">Amounts by id.</param>
    /// <param name="state">Lights or ticks all of them.</param>
    /// <param name="clicked">What a click on any of them does, in place of telling more.</param>
    public void Show(IEnumerable<KeyValuePair<int, int>> rewards, RewardState state = RewardState.ToCome, Action? clicked = null) =>
        _cells.Show(cell, Object, rewards, (icon, reward, index) =>
        {
            icon.UpdateData(reward.Key, reward.Value);
            if (reward.Value > 1)
                icon.SetCount(ItemCommonPrefab.CountText(reward.Value)); // of equipment, too
            icon.IsReceive(state == RewardState.Due, state == RewardState.Claimed);
            icon.OnClick = clicked;
            if (Pops && icon.Get<UIOpenAnim>() == null)
                icon.Object.Add(new UIOpenAnim { From = 0.5f, Seconds = 0.18f, Delay = (index + 3) * PopInterval });
        });
}
