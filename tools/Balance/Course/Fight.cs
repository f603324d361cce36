namespace Gloamfield.Balance.Course;

/// <summary>One battle of a day.</summary>
internal sealed record Fight(int Level, bool Won, int Seconds)
{
    /// <summary>"12+" for a victory, "12-340s" for a defeat.</summary>
    public override string ToString() => Won ? $"{Level}+" : $"{Level}-{Seconds}s";
}
