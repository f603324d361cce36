namespace Gloamfield.Shared.Rules;

/// <summary>How energy comes back, and what more of it costs.</summary>
public static class Energy
{
    /// <summary>
    /// A point for each whole interval, up to the cap. A begun interval is kept; a full bar saves up no time.
    /// </summary>
    /// <param name="since">When the point that is due next began to recover.</param>
    public static (long Points, long Since) Recovered(long energy, long cap, long since, long now, int interval)
    {
        var missing = Math.Max(cap - energy, 0);
        var points = Math.Max(now - since, 0) / interval;
        return points >= missing ? (missing, now) : (points, Math.Min(since + points * interval, now));
    }

    /// <summary>In diamonds; every purchase of the day makes the next one dearer.</summary>
    public static int Price(int first, int step, int boughtToday) => first + step * boughtToday;
}
