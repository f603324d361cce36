namespace Gloamfield.Balance.Course;

/// <summary>Simply plays on. After a defeat he gathers in the level before until he has won there, and tries again.</summary>
internal sealed class Eager : Temper
{
    public override bool Dares(int level, List<Fight> today) =>
        today.FindLast(fight => Needs.KindOf(fight.Level) == Needs.KindOf(level)) is not { Won: false };
}
