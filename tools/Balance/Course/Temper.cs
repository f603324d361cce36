namespace Gloamfield.Balance.Course;

/// <summary>How a player goes on: with what he hasn't won yet, or with what he surely wins.</summary>
internal abstract class Temper
{
    public static Temper Of(bool isPatient) => isPatient ? new Patient() : new Eager();

    /// <summary>Whether he tries a main level or a trial that he hasn't won.</summary>
    /// <param name="today">The day's battles so far.</param>
    public abstract bool Dares(int level, List<Fight> today);
}
