using System.Text.Json;
using Gloamfield.Client.Net;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

/// <summary>The one way of every operation to the server, and of every refusal to the player.</summary>
public sealed partial class GlobalComponent
{
    private const long RefreshBefore = 600; // seconds before its end a session is renewed
    private const float SignDelay = 1;
    private const string WrongRequest = "This call takes something else: its line in CallNames.cs says what.";

    private readonly ProcessErrCode normalErrCode = new();

    /// <summary>The words for gift codes.</summary>
    public RedeemErrCode reddomErrorCode { get; } = new();

    /// <summary>Something went wrong that the player should know: a code and the text, mostly a key.</summary>
    public static event Action<string, string>? ErrorMessage;

    public GameConnection? _connection { get; private set; }

    /// <summary>Requests whose answer has not reached their caller yet.</summary>
    public int RequestsUnderWay { get; private set; }

    /// <summary>The game is played without a server, and keeps nothing.</summary>
    public bool IsOffline => _connection == null;

    /// <summary>
    /// Makes a call and gives its reply; its pushes have been heard by then. Gives none when the server refused or could not be
    /// reached or understood, and the player has been told.
    /// </summary>
    /// <param name="call">One of <see cref="C_SMsg"/>.</param>
    /// <param name="locks">The player waits for it.</param>
    /// <param name="words">For its refusals, if it has its own.</param>
    /// <param name="failed">Hears of a failure before the player does.</param>
    public Task<TReply?> Ask<TRequest, TReply>(
        Call<TRequest, TReply> call, TRequest request, bool locks = true, BaseProcessErrCode? words = null,
        Action<Exception>? failed = null)
        where TReply : class => Send<TReply>(call, Payload.Write(request), locks, words, failed);

    /// <summary>As above, for a call that takes nothing.</summary>
    public Task<TReply?> Ask<TReply>(Call<Nothing, TReply> call, bool locks = true, Action<Exception>? failed = null)
        where TReply : class => Ask(call, Nothing.Here, locks, failed: failed);

    /// <summary>Makes a call and tells whether the server did it. Else as <c>Ask</c>.</summary>
    public async Task<bool> Tell<TRequest, TReply>(
        Call<TRequest, TReply> call, TRequest request, bool locks = true, BaseProcessErrCode? words = null,
        Action<Exception>? failed = null)
        where TReply : class => await Send<string>(call, Payload.Write(request), locks, words, failed) != null;

    /// <summary>As above, for a call that takes nothing.</summary>
    public Task<bool> Tell<TReply>(Call<Nothing, TReply> call)
        where TReply : class => Tell(call, Nothing.Here);

    // Never called: these only put a request of the wrong type into words, where the compiler would speak of conversions.

    [Obsolete(WrongRequest, error: true)]
    public Task<TReply?> Ask<TRequest, TReply>(
        Call<TRequest, TReply> call, object request, bool locks = true, BaseProcessErrCode? words = null, Action<Exception>? failed = null)
        where TReply : class => throw new NotSupportedException();

    [Obsolete(WrongRequest, error: true)]
    public Task<bool> Tell<TRequest, TReply>(
        Call<TRequest, TReply> call, object request, bool locks = true, BaseProcessErrCode? words = null, Action<Exception>? failed = null)
        where TReply : class => throw new NotSupportedException();

    /// <summary>The bare call: its failure reaches the caller, and without a session it gives none.</summary>
    /// <param name="_lock">The player waits for it.</param>
    public async Task<RpcReply?> RpcServerAsync(string id, string payload, bool _lock = false)
    {
        if (_connection is not { Client: { } client, Session: { } session })
        {
            Utils.Debugger.LogWarning("Error Session is Null!");
            if (!IsOffline) // else there is nobody to come back to
                Reconnect("Session is Null");
            return null;
        }

        using var wait = _lock && !_locksNothing ? StandaloneGame.Instance!.Hold(SignDelay) : null;
        var now = Utils.TimeHelp.CurTime - StandaloneGame.Instance!.HoursAhead * Days.Hour; // sessions go by the clock, not by the calendar
        if (now > 0 && session.ExpireTime - now < RefreshBefore)
            await ClientEntry.initController.CustomSesstionRefresh();
        var reply = await Await(client.CallAsync(session, id, payload));
        Utils.Debugger.Log($"Ret {id}:{payload} => {reply}");
        return new RpcReply(id, reply);
    }

    /// <summary>After a new login everything goes by the new connection.</summary>
    public void ReConnectBind(GameConnection connection)
    {
        _connection = connection;
        RegisterGameNotice();
    }

    /// <summary>Tells the player what became of a failed operation, or sees to the connection.</summary>
    /// <param name="_payload">What was sent.</param>
    /// <param name="_process">Words of the operation's own.</param>
    public void ProcessServerException(string _payload, Exception _ex, BaseProcessErrCode? _process = null)
    {
        switch (_ex.InnerException)
        {
            case ApiResponseException answer:
                Utils.Debugger.Log($"Err :{_payload} => {answer.Message}");
                ProcessRefusal(answer.Message, _process);
                break;
            case not null:
                Utils.Debugger.LogError("Unkown Err :" + _ex.Message, _ex);
                ErrorMessage?.Invoke("", "Tips_NetFail");
                break;
            case null when _ex is IOException: // the reply can't be read: what is wrong with it says nothing to a player
                ErrorMessage?.Invoke("", ApiResponseException.Unknown);
                break;
            case null when _ex.Message.Contains(ServerProtocol.SessionOver):
                Utils.Debugger.LogWarning("Server Refresh token invalid or expired");
                Reconnect("Token invalid");
                break;
            case null when _ex.Message == "OutDate":
                Utils.Debugger.Log("OutData..");
                break;
            default:
                PopServerErrorMsg(-1, _ex.Message, _process);
                break;
        }
    }

    /// <param name="_code">-1 when only the message is known.</param>
    public void PopServerErrorMsg(int _code, string _messge, BaseProcessErrCode? _codeProcess = null)
    {
        if (_messge.Contains(FirstWeek.OverMessage))
            return; // no failure: the game asks at every login, and this is the answer
        var words = _codeProcess ?? normalErrCode;
        var tip = _code == -1 ? words.GetMsgErrString(_messge) : words.GetErrString(_code);
        ErrorMessage?.Invoke("", _messge == ServerProtocol.NotStored && ClientEntry.LocalServer.IsInUse ? "Tips_CannotSave" : tip);
        Utils.Debugger.LogWarning($"{_code}-{_messge}");
    }

    /// <summary>As <c>Ask</c>, for a request that is a text already, as when it was kept on the disk.</summary>
    private async Task<TReply?> Send<TReply>(
        string id, string payload, bool locks = true, BaseProcessErrCode? words = null, Action<Exception>? failed = null)
        where TReply : class
    {
        try
        {
            var reply = await Film.Ask(id, () => RpcServerAsync(id, payload, locks));
            if (reply != null)
                return Payload.Read<TReply>(reply.Payload);
            failed?.Invoke(new GameClientException(ServerProtocol.SessionOver));
        }
        catch (GameClientException fault)
        {
            failed?.Invoke(fault);
            ProcessServerException(payload, fault, words);
        }
        catch (FormatException fault) // of another version, perhaps: one such reply must not keep the player at the title
        {
            Utils.Debugger.LogError($"The reply to {id} can't be read", fault);
            failed?.Invoke(fault);
            ErrorMessage?.Invoke("", ApiResponseException.Unknown);
        }

        return null;
    }

    /// <summary>As <c>Ask</c>, for a request that is no named call.</summary>
    private async Task<T?> Reach<T>(string subject, Func<GameClient, GameSession, Task<T>> request) where T : class
    {
        try
        {
            return _connection is { Client: { } client, Session: { } session } ? await Await(request(client, session)) : null;
        }
        catch (GameClientException fault)
        {
            ProcessServerException(subject, fault);
            return null;
        }
    }

    private async Task<T> Await<T>(Task<T> request)
    {
        RequestsUnderWay++;
        try
        {
            return await request;
        }
        finally
        {
            RequestsUnderWay--;
        }
    }

    /// <summary>Whoever has left his account is not brought back to it by a late answer.</summary>
    private void Reconnect(string reason)
    {
        if (!IsDestroyed)
            ClientEntry.initController.Reconnect(reason);
    }

    private void ProcessRefusal(string answer, BaseProcessErrCode? process)
    {
        if (answer is ApiResponseException.NoData or ApiResponseException.TimedOut or ApiResponseException.Unknown)
        {
            ErrorMessage?.Invoke("", answer);
            return;
        }

        try
        {
            var (code, message) = WireJson.Read<Refusal>(answer);
            PopServerErrorMsg(code, message, process);
        }
        catch (JsonException)
        {
            PopServerErrorMsg(-1, answer, process);
        }
    }

    private static void ServerErrorMessage(string _code, string _message) =>
        ClientEntry.initController.Front.ShowTip(_message, isKey: true);
}

/// <summary>The server's reply to a call.</summary>
public sealed record RpcReply(string Id, string Payload);
