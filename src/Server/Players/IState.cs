namespace Gloamfield.Server.Players;

/// <summary>A <see cref="State{T}"/> of any type.</summary>
public interface IState
{
    Type Type { get; }

    object First(Player player);

    void NewDay(Player player, Turn turn);
}
