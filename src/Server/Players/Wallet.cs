using System.Globalization;
using Gloamfield.Server.Calls;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Server.Players;

/// <summary>
/// How much of each item a player has, currencies and experience included. Every change is told to the player: the new
/// totals, and for rewards what was given.
/// </summary>
public sealed class Wallet
{
    public const int Energy = 201001;
    public const int Diamonds = 203001;
    public const int Gold = 204001;

    private const string LevelKey = "level";

    private readonly Dictionary<string, long> _amounts;
    private readonly Dictionary<string, long> _changed = [];
    private readonly Dictionary<string, long> _rewards = [];

    /// <param name="json">The stored wallet; null for a player who starts.</param>
    public Wallet(string? json) => _amounts = json is null ? new() { [LevelKey] = 1 } : WireJson.Read<Dictionary<string, long>>(json);

    public long Level => _amounts[LevelKey];

    public long this[int item] => _amounts.GetValueOrDefault(Key(item));

    public void Add(int item, long count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        Set(item, checked(this[item] + count));
    }

    /// <summary>Adds items and shows them to the player as a reward.</summary>
    public void Reward(int item, long count)
    {
        Add(item, count);
        _rewards[Key(item)] = _rewards.GetValueOrDefault(Key(item)) + count;
    }

    /// <summary>Takes a price, or refuses the call when the player cannot pay it.</summary>
    public void Take(int item, long count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        if (this[item] < count)
        {
            throw new CallRefused(item switch
            {
                Gold => err.GoldNotEnough,
                Diamonds => err.GemNotEnough,
                _ => err.CostNotEnough,
            });
        }

        Set(item, this[item] - count);
    }

    /// <summary>What the player has to be told about the changes so far.</summary>
    public IEnumerable<Push> Pushes()
    {
        if (_changed.Count > 0)
            yield return new Push((int)GameNoticeCode.WalletUpdate, WireJson.WriteText(_changed));
        if (_rewards.Count > 0)
            yield return new Push((int)GameNoticeCode.RewardNotice, WireJson.WriteText(_rewards));
    }

    public override string ToString() => WireJson.WriteText(_amounts);

    private static string Key(int item) => item.ToString(CultureInfo.InvariantCulture);

    private void Set(int item, long amount) => _amounts[Key(item)] = _changed[Key(item)] = amount;
}
