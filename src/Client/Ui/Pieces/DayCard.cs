namespace Gloamfield.Client.Ui;

/// <summary>A day of a calendar with its rewards. The day that is due is lit and is one button.</summary>
public sealed class DayCard : UiPart
{
    public UILogicButton button = null!;
    public Image face = null!;
    public Label day = null!;
    public RewardStrip rewards = null!;
    public SceneObject lit = null!;
    public SceneObject redDot = null!;

    /// <summary>A day with something special.</summary>
    public bool IsGolden { get; set; }

    /// <summary>Called while it is due.</summary>
    public Action? OnClick { get; set; }

    /// <param name="number">From 1.</param>
    public void Show(int number, IEnumerable<KeyValuePair<int, int>> reward, RewardState state)
    {
        var isDue = state == RewardState.Due;
        var colour = state == RewardState.Claimed ? "white" : isDue ? "green" : IsGolden ? "golden" : "blue";
        face.Picture = Stage.Pictures.Find("ui/card-" + colour);
        day.SetText("Piece_Day", number);
        reward = ClientEntry.Global.Keepsakes.Exchange(reward, isClaimed: state == RewardState.Claimed);
        rewards.Show(reward, isDue ? RewardState.ToCome : state, isDue ? button.Click : null);
        lit.Active = redDot.Active = button.Interactable = button.IsDefault = isDue;
    }

    protected override void OnWoken() => button.Clicked += () => OnClick?.Invoke();
}
