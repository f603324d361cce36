namespace Gloamfield.Server.Films;

/// <summary>One kind of thing that is earned where the server can't see it, and asked for with <see cref="ClaimEarnedReward"/>.</summary>
public interface IEarnedReward
{
    /// <summary>What stands before the colon of its reason.</summary>
    string Kind { get; }

    /// <summary>Grants what the tables say, within its limit, or refuses.</summary>
    /// <param name="id">What stands after the colon.</param>
    void Grant(Player player, int id);
}
