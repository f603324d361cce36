namespace Gloamfield.Balance;

/// <summary>What several battles of one level have in common.</summary>
internal sealed class Tally(Outcome[] all)
{
    public Outcome[] All => all;

    public Outcome[] Won { get; } = Array.FindAll(all, static outcome => outcome.Won);

    public Outcome[] Lost { get; } = Array.FindAll(all, static outcome => !outcome.Won);

    public double WonShare => Won.Length / (double)all.Length;

    /// <summary>Monsters in view in a usual second.</summary>
    public double Crowd => Quantile(InView, 0.5);

    /// <summary>Every tenth second shows at least as many.</summary>
    public double Flood => Quantile(InView, 0.9);

    private IEnumerable<double> InView => all.SelectMany(static outcome => outcome.InView, static (_, count) => (double)count);

    /// <returns>Not a number where there is no battle.</returns>
    public static double Median(Outcome[] outcomes, Func<Outcome, double> figure) => Quantile(outcomes.Select(figure), 0.5);

    public static double Quantile(IEnumerable<double> figures, double share) =>
        figures.Order().ToList() is { Count: > 0 } sorted ? sorted[(int)(sorted.Count * share)] : double.NaN;
}
