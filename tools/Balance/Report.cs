using System.Globalization;

namespace Gloamfield.Balance;

/// <summary>Sums up the battles of a level.</summary>
internal static class Report
{
    public static void Print(int level, List<Outcome> all)
    {
        var lost = all.FindAll(static outcome => !outcome.Won);
        var won = all.FindAll(static outcome => outcome.Won);
        Say("won", won.Count / (double)all.Count);
        Say("reached_boss", all.Count(static outcome => outcome.Boss) / (double)all.Count);
        SayMiddle("seconds.won", won, static outcome => outcome.Seconds);
        SayMiddle("seconds.lost", lost, static outcome => outcome.Seconds);
        if (lost.Count > 0)
        {
            foreach (var minute in lost.GroupBy(static outcome => (int)outcome.Seconds / 60).OrderBy(static minute => minute.Key))
                Say($"died.minute{minute.Key}", minute.Count());
        }

        SayMiddle("hero_level.won", won, static outcome => outcome.Level);
        SayMiddle("hero_level.lost", lost, static outcome => outcome.Level);
        Say("evolved", all.Average(static outcome => outcome.Evolved));
        SayMiddle("kills", all, static outcome => outcome.Kills);
        var total = all.Sum(static outcome => outcome.Damage.Values.Sum());
        foreach (var weapon in all.SelectMany(static outcome => outcome.Damage).GroupBy(static pair => pair.Key).OrderByDescending(Share))
            Say($"damage.{weapon.Key}", Share(weapon));
        for (var period = 0; period < all.Max(static outcome => outcome.Alive.Count); period++)
        {
            var there = all.Where(outcome => outcome.Alive.Count > period).ToList();
            Say($"alive.{period * 30}s", there.Average(outcome => outcome.Alive[period]));
        }

        Say("real_seconds", all.Average(static outcome => outcome.RealSeconds));

        double Share(IEnumerable<KeyValuePair<string, double>> weapon) => weapon.Sum(static pair => pair.Value) / total;

        void Say(string name, double value) =>
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"level{level}.{name}: {value:0.##}"));

        void SayMiddle(string name, List<Outcome> outcomes, Func<Outcome, double> figure)
        {
            if (outcomes.Count > 0)
                Say(name, outcomes.Select(figure).Order().ElementAt(outcomes.Count / 2));
        }
    }
}
