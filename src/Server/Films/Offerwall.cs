namespace Gloamfield.Server.Films;

/// <summary>The diamonds of the offerwall: booked when a task is done, and collected later.</summary>
public sealed class Offerwall
{
    public int Booked { get; set; }

    /// <summary>Over all time.</summary>
    public long Collected { get; set; }
}
