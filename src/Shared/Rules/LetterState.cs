namespace Gloamfield.Shared.Rules;

/// <summary>What the state of a mail stands for.</summary>
public enum LetterState
{
    HasGifts = 1,
    Unread = 2,
    Read = 3,
    Claimed = 4,
}
