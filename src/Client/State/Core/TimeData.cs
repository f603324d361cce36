namespace Gloamfield.Client.State;

/// <summary>Which day the client takes it to be.</summary>
public sealed class TimeData
{
    /// <summary>Counted from 1970, so that the same day of another month is another day.</summary>
    public int NowDay { get; set; }
}
