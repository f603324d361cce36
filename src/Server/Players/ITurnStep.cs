namespace Gloamfield.Server.Players;

/// <summary>
/// Runs before every call, after the owners of the states have begun the day: the place to start what has newly opened
/// and to end what has run out. It may push and send mail, but not change the wallet: a login's first reply comes before
/// the client listens.
/// </summary>
public interface ITurnStep
{
    void Turn(Player player, Turn turn);
}
