using Gloamfield.Server.Storage;
using Microsoft.AspNetCore.Http;

namespace Gloamfield.Server.Calls;

/// <summary>
/// The calls of a session come one after another, each with a higher id. An answer can get lost on its way; when the
/// client then sends the call again, it gets the same answer and nothing is done twice.
/// </summary>
public static class LastCall
{
    /// <summary>The answer to give without doing the call; null for a call that is new.</summary>
    /// <param name="request">A digest of the whole request: the id alone does not make it the same call.</param>
    public static Answer? FindAnswer(Transaction db, SessionToken session, long id, byte[] request)
    {
        if (Id(db, session) < id)
            return null;

        var same = db.All("select status, reply from session where id = $1 and call = $2 and request = $3",
            row => new Answer(row.GetInt32(0), (byte[])row[1]), session.Session, id, request);
        return same.FirstOrDefault() ?? Answer.Refuse(err.BadInput, ServerProtocol.CallIdPassed, StatusCodes.Status409Conflict);
    }

    public static void Remember(Transaction db, SessionToken session, long id, byte[] request, Answer answer) =>
        db.Run("update session set call = $2, request = $3, status = $4, reply = $5 where id = $1",
            session.Session, id, request, answer.Status, answer.Body);

    /// <summary>The highest id that a session has used.</summary>
    public static long Id(Transaction db, SessionToken session) =>
        db.One<long>("select call from session where id = $1", session.Session);
}
