namespace Gloamfield.Client.Screens.Hub;

/// <summary>The Special of the Day, as the battle page knows it: the component in the template Ui/Main/DailyChallenge.</summary>
public interface IDailyChallengePanel
{
    /// <summary>It has come into view, in place of the level.</summary>
    /// <param name="back">Brings the level back.</param>
    void InitInfo(Action back);
}
