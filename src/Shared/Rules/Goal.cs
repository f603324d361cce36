namespace Gloamfield.Shared.Rules;

/// <summary>A reward that is claimed once, when a number has come far enough: days, medals, deeds or dollars.</summary>
/// <param name="Id">That of its row.</param>
public sealed record Goal(int Id, double Done, double Need, bool IsClaimed, Dictionary<int, int> Reward)
{
    public bool IsReached => Done >= Need;

    public bool IsDue => IsReached && !IsClaimed;
}
