namespace Gloamfield.Shared.Rules;

/// <summary>How it stands with a reward that comes once.</summary>
public enum OnceStateType { NotActive, ActiveUnclaimed, Received }
