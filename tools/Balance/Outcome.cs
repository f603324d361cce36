namespace Gloamfield.Balance;

/// <summary>How one battle went.</summary>
/// <param name="Seconds">Game time to the end, with the fights against bosses.</param>
/// <param name="BossSeconds">Game time of the last fight; 0 for who never got there.</param>
/// <param name="Level">The hero's at the end.</param>
/// <param name="Evolved">Weapons that have evolved.</param>
/// <param name="Gold">Picked up and drawn from chests.</param>
/// <param name="Damage">By the weapon's name.</param>
/// <param name="Pace">What common weapons did each second, beside the mean of all that he had: 1 is usual.</param>
/// <param name="Early">Names of the weapons that he took first, besides his own.</param>
/// <param name="Waits">Seconds from the beginning to the first choice, and from each to the next.</param>
/// <param name="Alive">Monsters on the field, every half minute.</param>
/// <param name="InView">Monsters in view, every second from the second minute on, but for the fights against bosses.</param>
/// <param name="RealSeconds">How long it took to play.</param>
internal sealed record Outcome(
    bool Won, float Seconds, float BossSeconds, int Level, int Evolved, int Kills, int Gold, Dictionary<string, double> Damage,
    Dictionary<string, double> Pace, string Early, List<float> Waits, List<int> Alive, List<int> InView, double RealSeconds);
