using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Ui;

/// <summary>In a lesson a reward collects itself: nobody has to be told to.</summary>
internal static class SelfCollecting
{
    /// <param name="countdown">Says how many seconds are left.</param>
    /// <param name="delay">Seconds until all of the reward can be seen.</param>
    public static void CollectItself(this LogicUIBase screen, Label countdown, float seconds, Action collect, float delay = 0)
    {
        Show(countdown, seconds);
        screen.AutoKillTweener(screen.Stage.Tweens.Value(countdown, seconds, 0, seconds, Show)
            .Ease(Ease.Linear).Delay(delay).InRealTime().OnDone(collect));
    }

    private static void Show(Label countdown, float left) => countdown.SetText("Award_Countdown", (int)MathF.Ceiling(left));
}
