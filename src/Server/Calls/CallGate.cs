using System.Security.Cryptography;
using System.Text;
using Gloamfield.Server.Accounts;
using Gloamfield.Server.Pushes;
using Gloamfield.Server.Storage;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;

namespace Gloamfield.Server.Calls;

/// <summary>
/// The one way to the game's rules. It checks who asks, gives a call that is sent again its first answer, turns the
/// calendar, saves what the call changed, and sends the news of it along with the reply.
/// </summary>
public sealed class CallGate(
    ServerOptions options, GameDatabase database, Sessions sessions, CallTable calls, PushHub pushes, PlayerBook players,
    ILogger<CallGate> log)
{
    public async Task<Answer> AnswerAsync(SessionToken session, long callId, string name, string payload)
    {
        if (calls.Find(name) is not { Call: var call, Answer: var rule })
        {
            if (typeof(CallNames).GetField(name) != null) // else it only comes from another version of the game
                log.LogError("No Handler answers {Call}: write a class with the base Handler<...>(CallNames.{Name})", name, name);
            return Answer.Refuse(err.NotOpen, nameof(err.NotOpen));
        }

        if (call.ForTesters && !options.Testers)
            return Answer.Refuse(err.NotAllowed, nameof(err.NotAllowed));

        var digest = call.OnlyReads ? [] : SHA256.HashData(Encoding.UTF8.GetBytes($"{name} {payload}"));
        try
        {
            var (answer, news) = await database.Run(db =>
            {
                sessions.Require(db, session);
                if (call.OnlyReads)
                    return Do(db);

                if (LastCall.FindAnswer(db, session, callId, digest) is { } known)
                    return (known, []);

                var done = Do(db);
                LastCall.Remember(db, session, callId, digest, done.Answer);
                return done;
            }).ConfigureAwait(false);

            pushes.SendToOthers(session, news); // the player's other devices; this one has them in the reply
            return answer;
        }
        catch (Exception e) when (e is not (SessionOver or CallRefused))
        {
            log.LogError(e, "{Call} failed for player {Player}", name, session.User);
            // A rule that fails will fail again; a disk that is full may have room tomorrow.
            return Answer.Refuse(err.SystemError, e is SqliteException ? ServerProtocol.NotStored : nameof(err.SystemError), status: 500);
        }

        (Answer Answer, List<Push> News) Do(Transaction db)
        {
            var player = players.OpenToday(db, session.User);
            try
            {
                var reply = call.OnlyReads
                    ? player.Objects.OnlyRead(() => rule(player, payload))
                    : rule(player, payload);
                var news = player.Save();
                return (Answer.Of(new CallReply(reply, news.Count > 0 ? news : null)), news);
            }
            catch (CallRefused refusal) // nothing has been saved yet
            {
                log.LogInformation("{Call} refused for player {Player}: {Code}", name, session.User, refusal.Code);
                return (Answer.Refuse(refusal.Code, refusal.Message), []);
            }
        }
    }
}
