using System.Text.Json;
using Gloamfield.Client.Framework;
using Gloamfield.Client.Net;
using Gloamfield.Client.Util;
using Gloamfield.Shared.Schema.Protocol;
using Google.Protobuf;

namespace Gloamfield.Client.State;

/// <summary>The one way of every operation to the server, and of every refusal to the player.</summary>
public sealed partial class GlobalComponent
{
    private const long RefreshBefore = 600; // seconds before its end a session is renewed
    private const float SignDelay = 1;

    private readonly ProcessErrCode normalErrCode = new();

    /// <summary>The words for gift codes.</summary>
    public RedeemErrCode reddomErrorCode { get; } = new();

    /// <summary>Something went wrong that the player should know: a code and the text, mostly a key.</summary>
    public static event Action<string, string>? ErrorMessage;

    public GameConnection? _connection { get; private set; }

    public override void OnInitComponent()
    {
        saveData = ClientEntry.Saver.Load<SaveData>(fileName);
        ErrorMessage -= ServerErrorMessage;
        ErrorMessage += ServerErrorMessage;
    }

    /// <summary>Makes a call and gives its reply, or nothing when nobody is logged in. Errors reach the caller.</summary>
    /// <param name="id">One of <see cref="C_SMsg"/>.</param>
    /// <param name="_msg">Gets the reply, unless it is empty, before the caller goes on.</param>
    /// <param name="_lock">The player waits for it.</param>
    public async Task<RpcReply?> RpcServerAsync<T>(string id, string payload, MessageParser<T> _Parser, Action<T> _msg, bool _lock)
        where T : IMessage<T>
    {
        if (_lock)
            StandaloneGame.Instance!.Lock(SignDelay);
        try
        {
            var reply = await RpcServerAsync(id, payload);
            if (reply is { Payload.Length: > 0 })
                _msg(_Parser.ParseJson(reply.Payload));
            return reply;
        }
        finally
        {
            if (_lock)
                StandaloneGame.Instance!.UnLock();
        }
    }

    /// <summary>A call whose reply is read by the caller, without a lock.</summary>
    public async Task<RpcReply?> RpcServerAsync(string id, string payload)
    {
        if (_connection is not { Client: { } client, Session: { } session })
        {
            Utils.Debugger.LogWarning("Error Session is Null!");
            ClientEntry.initController.Reconnect("Session is Null");
            return null;
        }

        var now = Utils.TimeHelp.CurTime;
        if (now > 0 && session.ExpireTime - now < RefreshBefore)
            await ClientEntry.initController.CustomSesstionRefresh();

        return new RpcReply(id, await client.CallAsync(session, id, payload));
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
            case null when _ex.Message.Contains(ServerProtocol.SessionOver):
                Utils.Debugger.LogWarning("Server Refresh token invalid or expired");
                ClientEntry.initController.Reconnect("Token invalid");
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
        var words = _codeProcess ?? normalErrCode;
        var isSilent = _code == 0 || (_code == -1 && _messge.Contains("SystemError"));
        if (!isSilent)
            ErrorMessage?.Invoke("", _code == -1 ? words.GetMsgErrString(_messge) : words.GetErrString(_code));
        Utils.Debugger.LogWarning($"{_code}-{_messge}");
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
