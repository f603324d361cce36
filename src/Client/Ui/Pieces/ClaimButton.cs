namespace Gloamfield.Client.Ui;

/// <summary>The way to a reward: "Go" until it is earned, then "Claim", then a tick. Enter finds the one that waits.</summary>
public sealed class ClaimButton : UiPart
{
    public UILogicButton button = null!;
    public SceneObject claimed = null!;
    public SceneObject redDot = null!;

    /// <summary>What stands before the name of its faces: "small-" or nothing.</summary>
    public string Faces { get; set; } = "";

    /// <summary>Called in every state but the last.</summary>
    public Action? OnClick { get; set; }

    public void Show(RewardState state)
    {
        var isDue = state == RewardState.Due;
        Show(isDue ? "claim" : "secondary", Utils.Text.GetLanguageText(isDue ? "Btn_Task_Take" : "Btn_Task_Go"));
        button.IsDefault = redDot.Active = isDue;
        claimed.Active = state == RewardState.Claimed;
        button.Object.Active = !claimed.Active;
    }

    /// <summary>Grey, with the reason why there is nothing to do: locked, over, a time.</summary>
    public void ShowWord(string text) => Show("disabled", text);

    protected override void OnWoken() => button.Clicked += () => OnClick?.Invoke();

    private void Show(string face, string text)
    {
        button.face!.Picture = Stage.Pictures.Find($"ui/button-{Faces}{face}");
        button.SetText(text, replace: false);
        button.IsDefault = redDot.Active = claimed.Active = false;
        button.Object.Active = true;
    }
}
