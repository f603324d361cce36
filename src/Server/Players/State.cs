namespace Gloamfield.Server.Players;

/// <summary>
/// The one owner of a part of the player's state: it says how that part begins and what a new day does to it. No call
/// does either. A state that begins empty and outlasts the days needs no owner.
/// </summary>
public abstract class State<T> : IState
    where T : class, new()
{
    Type IState.Type => typeof(T);

    object IState.First(Player player) => First(player);

    void IState.NewDay(Player player, Turn turn) => NewDay(player, player.Get<T>(), turn);

    protected virtual T First(Player player) => new();

    /// <summary>Runs before the first call of a day, the very first day included; once, however many days have passed.</summary>
    protected virtual void NewDay(Player player, T state, Turn turn)
    {
    }
}
