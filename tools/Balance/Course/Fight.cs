namespace Gloamfield.Balance.Course;

/// <summary>One battle of a day.</summary>
/// <param name="IsBarelyDared">The hero had just the power at which a patient player tries this level of the main road.</param>
/// <param name="Early">The weapons that he took first, besides his own.</param>
internal sealed record Fight(int Level, bool Won, int Seconds, bool IsBarelyDared, string Early = "")
{
    /// <summary>"12+" for a victory, "12-340s" for a defeat.</summary>
    public override string ToString() => Won ? $"{Level}+" : $"{Level}-{Seconds}s";
}
