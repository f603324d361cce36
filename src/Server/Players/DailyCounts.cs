namespace Gloamfield.Server.Players;

/// <summary>How often things were done that may be done only so often a day. The owner of such a state clears it.</summary>
public abstract class DailyCounts
{
    public Dictionary<string, int> Today { get; } = [];

    /// <summary>Counts one more, or refuses the call when the day's limit is used.</summary>
    public void Use(string place, int limit) => Refuse.Unless(TryUse(place, limit), err.TimesMaxLimit);

    public bool TryUse(string place, int limit)
    {
        var used = Today.GetValueOrDefault(place);
        if (used < limit)
            Today[place] = used + 1;
        return used < limit;
    }
}
