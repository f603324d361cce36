using Gloamfield.Server.Tasks;
using Google.Protobuf;

namespace Gloamfield.Server.Activities;

/// <summary>
/// One of the festival's four activities. Each is always on, round after round of the <see cref="Calendar"/>, and has one call
/// that reads it or claims a goal. A new round mails what was left and starts from nothing.
/// </summary>
/// <param name="code">Of its push; none if it changes only with the day, when the client asks anyway.</param>
public abstract class FestivalActivity<T>(Call<ActivityArgs, T> call, TableDefine.Function function, GameNoticeCode? code)
    : State<T>, IHandler<ActivityArgs, T>
    where T : class, IMessage, new()
{
    public Call<ActivityArgs, T> Call => call;

    public T Handle(Player player, ActivityArgs request)
    {
        var round = player.Get<T>();
        if (request.OnlyGet)
            return round;

        player.Claim(GoalsOf(round, player.Tables), request.AwardId);
        Gained(round)[request.AwardId] = true;
        return round;
    }

    protected abstract IEnumerable<Goal> GoalsOf(T round, GameTables tables);

    protected abstract IDictionary<int, bool> Gained(T round);

    /// <summary>Another day of the round begins.</summary>
    protected abstract void BeginDay(Player player, T round, ActivityTime window);

    protected sealed override void NewDay(Player player, T round, Turn turn)
    {
        if (turn.NewRound)
        {
            player.MailWhatIsDue(function, GoalsOf(round, player.Tables));
            player.Set(round = new T());
            Tell(player);
        }

        var calendar = player.Calendar;
        BeginDay(player, round, new ActivityTime { IsOpen = true, BgnTime = calendar.RoundStart, EndTime = calendar.RoundEnd });
    }

    protected void Tell(Player player)
    {
        if (code is { } push)
            player.Push(push, player.Get<T>());
    }
}
