namespace Gloamfield.Server.Activities;

/// <summary>The days on which the player has signed in. A day that he misses costs him nothing.</summary>
public sealed class SignInState : State<SignInAward>
{
    protected override void NewDay(Player player, SignInAward record, Turn turn) =>
        record.SignTime = Math.Min(record.SignTime, player.Now); // the clock may have gone back
}
