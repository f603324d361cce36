namespace Gloamfield.Client.Ui;

/// <summary>Where the player stands with a reward: not yet earned, waiting for him, or his.</summary>
public enum RewardState { ToCome, Due, Claimed }
