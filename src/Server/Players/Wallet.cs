using System.Globalization;

namespace Gloamfield.Server.Players;

/// <summary>
/// The player's level and how much he has of each item, currencies and experience included. He is told every new total.
/// Calls read it; the rules of getting and paying are those of <see cref="Goods"/>.
/// </summary>
public sealed class Wallet(Dictionary<string, long> amounts)
{
    private const string LevelKey = "level";

    /// <summary>The new totals, as the client is told them.</summary>
    public Dictionary<string, long> Changed { get; } = [];

    public int Level
    {
        get => (int)amounts.GetValueOrDefault(LevelKey, 1);
        set => amounts[LevelKey] = Changed[LevelKey] = value;
    }

    public long this[int item] => amounts.GetValueOrDefault(Key(item));

    public static Dictionary<string, long> Empty() => new() { [LevelKey] = 1 };

    public static string Key(int item) => item.ToString(CultureInfo.InvariantCulture);

    public void Set(int item, long total) => amounts[Key(item)] = Changed[Key(item)] = total;

    /// <summary>Tells every total, to a client that may have missed some.</summary>
    public void TellAll()
    {
        foreach (var (key, total) in amounts)
            Changed[key] = total;
    }

    public override string ToString() => WireJson.WriteText(amounts);
}
