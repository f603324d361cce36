using Gloamfield.Engine.Time;

namespace Gloamfield.Engine.Graphics;

/// <summary>Tells when the steps of a game are due that has to keep up with real time.</summary>
internal sealed class Pace
{
    private const int MostAtOnce = 12; // a machine that needs more than 0.2 s for a picture plays slower instead of showing less
    private const double Early = 0.002; // a screen that refreshes at the same rate is now a little ahead, now a little behind

    private double _nextAt = double.NegativeInfinity;
    private double _pictureAt = double.NegativeInfinity;

    /// <summary>How many steps to take now. After a long stall the game goes on where it was.</summary>
    /// <param name="now">Seconds since whenever.</param>
    /// <param name="frameRate">Below the rate of steps, some of them wait to be taken together with the next.</param>
    public int Take(double now, int frameRate = 60)
    {
        var steps = (now - _nextAt + Early) / Clock.Step + 1;
        if (steps < 1 || now < _pictureAt)
            return 0;
        if (frameRate < MathF.Round(1 / Clock.Step))
            _pictureAt = Math.Max(_pictureAt, now - Clock.Step) + 1.0 / frameRate;
        if (steps >= MostAtOnce + 1)
        {
            _nextAt = now + Clock.Step;
            return double.IsInfinity(steps) ? 1 : MostAtOnce;
        }

        _nextAt += (int)steps * (double)Clock.Step;
        return (int)steps;
    }

    /// <summary>Seconds until the next step is due.</summary>
    public double TimeLeft(double now) => Math.Max(0, Math.Max(_nextAt, _pictureAt) - now);
}
